import type { Channel, Unsent } from '../records'
import { readItem } from '../storage'

export const listName = 'quorvane_unsent_groups'

/** The group conversation with this id, if the service has not taken it. */
export const unsentGroup = (groupId: string): (Channel & Unsent) | undefined => readItem(listName).find(({ id }) => id === groupId)
