import type { Overwrite } from './records'
import type { MediaState } from './socketEvents'

/** What may be done in a colony: the colony-wide key and the one that a channel's overwrites can name. */
export const rightKeys = {
  see: ['view_channels', 'VIEW_CHANNEL'],
  write: ['send_messages', 'SEND_MESSAGES'],
  /** Whoever may write there or delete others' messages has this one, unless the channel says otherwise. */
  pin: ['send_messages', 'PIN_MESSAGES'],
  attachFiles: ['attach_files', 'ATTACH_FILES'],
  react: ['add_reactions', 'ADD_REACTIONS'],
  connect: ['connect', 'CONNECT'],
  /** Whoever may connect has these two, unless the channel denies them. */
  speak: ['connect', 'SPEAK'],
  stream: ['connect', 'STREAM'],
  manageMessages: ['manage_messages', 'MANAGE_MESSAGES'],
  mentionEveryone: ['(moderators)', 'MENTION_EVERYONE'],
  manageChannels: ['manage_channels', 'MANAGE_CHANNELS'],
  manageRoles: ['manage_roles', 'MANAGE_PERMISSIONS'],
  manageWebhooks: ['manage_webhooks', 'MANAGE_WEBHOOKS'],
  invite: ['create_invite', ''],
  addExpressions: ['create_expressions', ''],
  deleteExpressions: ['manage_expressions', ''],
  kick: ['kick_members', ''],
  ban: ['ban_members', ''],
  manageColony: ['manage_server', ''],
  /** In a channel: running its stage. */
  moderate: ['(moderators)', 'MUTE_MEMBERS'],
  administer: ['administrator', ''],
  /** Deleting the colony and handing it over. */
  own: ['(owner)', ''],
} as const
export type Right = keyof typeof rightKeys

/** What everybody may do in a new colony. */
export const startingPermissions = [
  'view_channels',
  'send_messages',
  'embed_links',
  'attach_files',
  'add_reactions',
  'connect',
  'speak',
  'use_voice_activity',
  'read_message_history',
  'create_invite',
  'change_nickname',
]

/** What people do in a conversation: nobody runs it. */
export const conversationRights: Right[] = ['see', 'write', 'pin', 'attachFiles', 'react', 'connect', 'speak', 'stream', 'mentionEveryone']

/** `role` is the built-in standing; somebody with a custom role is a `member` with its id. */
export type Standing = { userId: string; role: string; roleId: string | null /** Of the custom role. */; rolePermissions?: string[] }

const builtInPermissions: Partial<Record<string, string[]>> = {
  admin: ['administrator'],
  moderator: ['kick_members', 'ban_members', 'manage_messages', '(moderators)'],
}

/** What somebody may do beyond what everybody in the colony may. */
export const permissionsOf = ({ role, roleId, rolePermissions = [] }: Standing): string[] =>
  roleId ? rolePermissions : (builtInPermissions[role] ?? [])

export const isAdmin = (member: Standing): boolean => member.role === 'owner' || permissionsOf(member).includes('administrator')

/** Nobody acts on a person of the same or a higher rank. */
export function rankOf(member: Standing): number {
  if (member.role === 'owner') return 4
  if (isAdmin(member)) return 3
  if (member.role === 'moderator') return 2
  return member.roleId ? 1 : 0
}

/** What a place says of it: the colony's permissions for everybody, and a channel's own rules. */
type Rules = { defaultPermissions: string[]; overwrites?: Overwrite[] }

/** Whether somebody may do this in a colony or, with its overwrites, in one of its channels. */
export function memberMay(member: Standing, right: Right, rules: Rules): boolean {
  if (right === 'own') return member.role === 'owner'
  if (isAdmin(member)) return true
  const { defaultPermissions, overwrites } = rules
  if (overwrites && right !== 'see' && !memberMay(member, 'see', rules)) return false
  const [colonyKey, channelKey] = rightKeys[right]
  const decided = overwrites && channelKey !== '' ? decidedByOverwrites(overwrites, member, channelKey) : undefined
  if (right === 'pin') return decided ?? (memberMay(member, 'write', rules) || memberMay(member, 'manageMessages', rules))
  if (right === 'speak' || right === 'stream') return decided !== false && memberMay(member, 'connect', rules)
  return decided ?? [...defaultPermissions, ...permissionsOf(member)].includes(colonyKey)
}

/** What somebody with these rights may show and say in a call. Whoever speaks on a stage has been given the word there. */
export function mediaAllowed<May extends boolean | undefined>(
  may: (right: Right) => May,
  isSpeaker: boolean,
): Record<keyof MediaState, May | true> {
  const hasVideo = may('stream')
  return { hasVideo, hasAudio: isSpeaker || may('speak'), isScreenSharing: hasVideo, isDeafened: true }
}

/** Whoever begins a stage speaks on it: a channel that denies them that has them wait for somebody else. */
export const mayBeginStage = (may: (right: Right) => boolean): boolean => may('speak') || may('moderate')

/** The member's own overwrite comes first, then the role's, then everybody's: the first that names the key decides. */
function decidedByOverwrites(overwrites: Overwrite[], member: Standing, key: string): boolean | undefined {
  for (const id of [member.userId, member.roleId ?? member.role, '@everyone']) {
    const overwrite = overwrites.find((entry) => entry.id === id)
    if (overwrite?.allow.includes(key)) return true
    if (overwrite?.deny.includes(key)) return false
  }
  return undefined
}
