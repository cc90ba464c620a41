import type { Channel, Unsent } from '../records'
import { unsentRecords } from './unsentRecords'

export const unsentGroupRecords = unsentRecords('quorvane_unsent_groups')

/** The group conversation with this id, if the service has not taken it. */
export const unsentGroup = (groupId: string): (Channel & Unsent) | undefined => unsentGroupRecords.read().find(({ id }) => id === groupId)
