import type { Channel } from './records'
import { memberMay, startingPermissions } from './rights'

const anybody = { userId: '', role: 'member', roleId: null }

/** Whether every member of its colony sees this channel. */
export const isOpenToAll = (
  { permissionOverwrites: overwrites = [] }: Pick<Channel, 'permissionOverwrites'>,
  defaultPermissions = startingPermissions,
): boolean => memberMay(anybody, 'see', { defaultPermissions, overwrites })
