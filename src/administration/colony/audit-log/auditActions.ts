/*
 * Maps the many possible action names of audit entries onto a fixed set of types, and gives each
 * type its icon, tone and filter group. Callers normalize a raw action first; looks are then found
 * by the type, and filter patterns are tested against it. A raw name would fit neither, as types
 * are in lower case and shortened.
 */
import { Ban, Hash, Link2, type LucideIcon, Settings, Shield, ShieldUser, Smile, Trash2, UserCheck, UserX, Volume2 } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { Tone } from '../EntryRow'
import '../texts'

/**
 * A new type needs a look, which the compiler demands, but also a mark and a fitting filter
 * pattern, which it doesn't check.
 */
export type AuditActionType =
  | 'role_create'
  | 'role_delete'
  | 'role_update'
  | 'member_role'
  | 'member_ban'
  | 'member_unban'
  | 'member_kick'
  | 'member_application'
  | 'member_words'
  | 'channel_create'
  | 'channel_update'
  | 'channel_delete'
  | 'invite_revoke'
  | 'invite_create'
  | 'sound_delete'
  | 'sound_create'
  | 'emoji_delete'
  | 'emoji_create'
  | 'sticker_delete'
  | 'sticker_create'
  | 'server_update'

/** What an action's name holds; the first that fits counts. */
const marks: [mark: string, type: AuditActionType][] = [
  ['ROLE_CREATE', 'role_create'],
  ['ROLE_DELETE', 'role_delete'],
  ['MEMBER_ROLE', 'member_role'],
  ['ROLE', 'role_update'],
  ['UNBAN', 'member_unban'],
  ['BAN', 'member_ban'],
  ['KICK', 'member_kick'],
  ['CHANNEL_CREATE', 'channel_create'],
  ['CHANNEL_DELETE', 'channel_delete'],
  ['CHANNEL_UPDATE', 'channel_update'],
  ['APPLICATION', 'member_application'],
  ['MESSAGE_DELETE', 'member_words'],
  ['THREAD_DELETE', 'member_words'],
  ['INVITE_REVOKE', 'invite_revoke'],
  ['INVITE', 'invite_create'],
  ['SOUND_DELETE', 'sound_delete'],
  ['SOUND', 'sound_create'],
  ['EMOJI_DELETE', 'emoji_delete'],
  ['EMOJI', 'emoji_create'],
  ['STICKER_DELETE', 'sticker_delete'],
  ['STICKER', 'sticker_create'],
]

/**
 * Takes the first mark contained in the upper-cased name, so longer marks must stand before those
 * they contain: 'MEMBER_UNBAN' also holds 'BAN' and would become a ban if that came first.
 * Likewise 'INVITE_REVOKE' stands before 'INVITE', which catches the other invite actions.
 * 'ROLE_UPDATE' fits no earlier mark and falls to 'ROLE'. A missing action, or one without a mark,
 * counts as 'server_update'.
 */
export const normalizeAuditAction = (action = ''): AuditActionType =>
  marks.find(([mark]) => action.toUpperCase().includes(mark))?.[1] ?? 'server_update'

export const auditLooks: Record<AuditActionType, { icon: LucideIcon; tone?: Tone }> = {
  role_create: { icon: Shield },
  role_update: { icon: Shield },
  role_delete: { icon: Trash2, tone: 'bad' },
  member_role: { icon: ShieldUser },
  member_ban: { icon: Ban, tone: 'bad' },
  member_unban: { icon: UserCheck, tone: 'good' },
  member_kick: { icon: UserX, tone: 'bad' },
  member_application: { icon: UserCheck },
  member_words: { icon: Trash2, tone: 'bad' },
  channel_create: { icon: Hash },
  channel_update: { icon: Hash },
  channel_delete: { icon: Trash2, tone: 'bad' },
  invite_create: { icon: Link2 },
  invite_revoke: { icon: Link2 },
  sound_create: { icon: Volume2 },
  sound_delete: { icon: Volume2 },
  emoji_create: { icon: Smile },
  emoji_delete: { icon: Smile },
  sticker_create: { icon: Smile },
  sticker_delete: { icon: Smile },
  server_update: { icon: Settings },
}

/**
 * Patterns are meant for normalized types. Apart from 'all', whose pattern fits anything, the
 * groups don't overlap: 'member_role' starts like the moderation types, but the lookahead keeps it
 * out there and /role/ takes it in. None has the g flag, so test keeps no position between calls.
 */
export const auditFilters = [
  { value: 'all', label: 'All Actions', pattern: /^/ },
  { value: 'server', label: 'Server Settings', pattern: /^server/ },
  { value: 'roles', label: 'Roles', pattern: /role/ },
  { value: 'moderation', label: 'Bans & Moderation', pattern: /^member_(?!role)/ },
  { value: 'channels', label: 'Channels', pattern: /^channel/ },
  { value: 'expressions', label: 'Expressions & Sounds', pattern: /^(sound|emoji|sticker)/ },
  { value: 'invites', label: 'Invites', pattern: /^invite/ },
] as const satisfies { value: string; label: KnownText; pattern: RegExp }[]

/**
 * Derived from the list, so a new filter there widens this type by itself; as const is what keeps
 * the values from becoming plain string.
 */
export type AuditFilter = (typeof auditFilters)[number]['value']
