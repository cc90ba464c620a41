/*
 * Lists the permissions that can be set in a channel, in five groups, together with the names and
 * descriptions shown for them. `permissionGroupsOf` puts four of these groups together for a given
 * channel: general, membership and apps in every kind, and either text or voice in between. The
 * key is what overwrites store, while name and description are texts that go through the
 * translator. The type of all valid keys is derived from the lists, so a new entry extends it by
 * itself. The side-effect import of the texts loads the wordings for them.
 */
import type { KnownText } from '@/core/KnownText'
import '../texts'

/** A right that overwrites or roles can give. */
export type PermissionDefinition<K extends string = string> = {
  /**
   * Compared as an exact string with the `allow` and `deny` lists of an overwrite and with the
   * enforced rights. Renaming one leaves stored overwrites with a key that no row here matches, so
   * the row would read as inherited. The parameter K lets a caller narrow the keys to a vocabulary
   * of its own.
   */
  key: K
  /**
   * Both name and description are source texts that the translator looks up, and not necessarily
   * English: some descriptions are written in Indonesian and have an English translation instead.
   * A changed wording here has to be changed as a key in the texts too. The search reads the
   * source text as well as the translated one, so the wording also decides what is found.
   */
  name: KnownText
  description: KnownText
  /** Nothing heeds it in this kind of channel, unlike in others. */
  isKept?: boolean
}

/**
 * Offered first in every kind of channel. `as const` keeps each key as a literal type, which
 * `ChannelPermissionKey` is built from; `satisfies` checks the entries without widening them. With
 * a plain type annotation the keys would become `string`, and a misspelt key would no longer be
 * caught.
 */
export const generalChannelPermissions = [
  {
    key: 'VIEW_CHANNEL',
    name: 'View Channel',
    description: 'Allows members to view this channel by default. Disabling this for @everyone will make this channel private.',
  },
  {
    key: 'MANAGE_CHANNELS',
    name: 'Manage Channel',
    description: "Allows members to change this channel's name, description, and text settings. They can also delete the channel.",
  },
  { key: 'MANAGE_PERMISSIONS', name: 'Manage Permissions', description: "Allows members to change this channel's permissions." },
  {
    key: 'MANAGE_WEBHOOKS',
    name: 'Manage Webhooks',
    description: 'Allows members to create, edit, or delete webhooks in this channel, which can post messages from other apps or sites.',
  },
] as const satisfies PermissionDefinition[]

/**
 * A group of its own although it has one entry, as it appears under its own heading in every kind
 * of channel. The tests expect this entry to count as kept, so the whole section is marked as
 * protecting nothing yet.
 */
export const membershipChannelPermissions = [
  {
    key: 'CREATE_INSTANT_INVITE',
    name: 'Create Invite',
    description: 'Anggota bisa mengundang orang baru ke colony ini lewat tautan langsung ke channel ini.',
  },
] as const satisfies PermissionDefinition[]

/**
 * Used for each kind that is neither voice nor stage: text, announcement, forum and kanban. The
 * order here is the order of the rows and of the search hits, and the tests compare hits in order.
 * With these 18 entries such a channel offers 4 + 1 + 18 + 3 = 26 permissions, a number the tests
 * hold fast, so a new entry changes it for all four kinds.
 */
export const textChannelPermissions = [
  { key: 'SEND_MESSAGES', name: 'Send Messages', description: 'Allows members to send messages in this channel.' },
  {
    key: 'SEND_MESSAGES_IN_THREADS',
    name: 'Send Messages in Threads',
    description: 'Allow members to send messages in threads under this channel.',
  },
  {
    key: 'CREATE_PUBLIC_THREADS',
    name: 'Create Public Threads',
    description: 'Allow members to create threads that everyone in this channel can view.',
  },
  {
    key: 'CREATE_PRIVATE_THREADS',
    name: 'Create Private Threads',
    description: 'Allow members to create invite only threads in this channel.',
  },
  { key: 'EMBED_LINKS', name: 'Embed Links', description: 'Allows links that members share to show embedded content in this channel.' },
  { key: 'ATTACH_FILES', name: 'Attach Files', description: 'Allows members to upload files or media in this channel.' },
  {
    key: 'ADD_REACTIONS',
    name: 'Add Reactions',
    description: 'Allows members to add new emoji reactions to a message in this channel.',
  },
  {
    key: 'USE_EXTERNAL_EMOJIS',
    name: 'Use External Emoji',
    description: 'Anggota bisa memakai emoji dari colony lain di channel ini.',
  },
  {
    key: 'USE_EXTERNAL_STICKERS',
    name: 'Use External Stickers',
    description: 'Anggota bisa memakai stiker dari colony lain di channel ini.',
  },
  {
    key: 'MENTION_EVERYONE',
    name: 'Mention @everyone and @here',
    description: 'Allows members to call everybody with @everyone, or those online with @here. Anybody can mention roles.',
  },
  {
    key: 'MANAGE_MESSAGES',
    name: 'Manage Messages',
    description: 'Allows members to delete messages by other members in this channel.',
  },
  { key: 'PIN_MESSAGES', name: 'Pin Messages', description: 'Allows members to pin or unpin any message in this channel.' },
  {
    key: 'BYPASS_SLOWMODE',
    name: 'Bypass Slowmode',
    description: 'Allows members to send messages in this channel without being affected by slowmode.',
  },
  {
    key: 'MANAGE_THREADS',
    name: 'Manage Threads',
    description:
      'Allows members to rename, delete, close, and turn on slow mode for threads in this channel. They can also view private threads.',
  },
  {
    key: 'READ_MESSAGE_HISTORY',
    name: 'Read Message History',
    description:
      'Allows members to read previous messages sent in this channel. If this permission is disabled, members only see messages sent when they are online.',
  },
  {
    key: 'SEND_TTS_MESSAGES',
    name: 'Send Text-to-Speech Messages',
    description:
      'Allows members to send text-to-speech messages in this channel by starting a message with /tts. These messages can be heard by anyone focused on this channel.',
  },
  {
    key: 'SEND_VOICE_MESSAGES',
    name: 'Send Voice Messages',
    description: 'Allows members to send voice messages in this channel. Requires the "Attach Files" permission as well.',
  },
  { key: 'CREATE_POLLS', name: 'Create Polls', description: 'Allows members to create polls in this channel.' },
] as const satisfies PermissionDefinition[]

/**
 * Shared by voice and stage channels, and adapted in `groupOfKind`. REQUEST_TO_SPEAK is dropped
 * for voice, which leaves 8 of the 9 entries. MUTE_MEMBERS gets another description in a stage and
 * is marked as kept in a voice channel. Both changes are made on copies, so this list stays the
 * same for the next channel. Both cases look for the key by its literal, so a renamed key has to
 * be renamed there as well.
 */
export const voiceChannelPermissions = [
  { key: 'CONNECT', name: 'Connect', description: 'Allows members to join this voice channel and hear others.' },
  { key: 'SPEAK', name: 'Speak', description: 'Allows members to speak in this voice channel.' },
  { key: 'STREAM', name: 'Video', description: 'Allows members to share their video or screen in this voice channel.' },
  { key: 'USE_VAD', name: 'Use Voice Activity', description: 'Allows members to speak without using Push-to-Talk.' },
  {
    key: 'PRIORITY_SPEAKER',
    name: 'Priority Speaker',
    description: 'Allows members to be heard more easily in this voice channel when speaking.',
  },
  { key: 'MUTE_MEMBERS', name: 'Mute Members', description: 'Allows members to mute other members in this voice channel.' },
  { key: 'DEAFEN_MEMBERS', name: 'Deafen Members', description: 'Allows members to deafen other members in this voice channel.' },
  { key: 'MOVE_MEMBERS', name: 'Move Members', description: 'Allows members to move other members between voice channels.' },
  { key: 'REQUEST_TO_SPEAK', name: 'Request to Speak', description: 'Allows members to request to speak in this Stage channel.' },
] as const satisfies PermissionDefinition[]

/**
 * Comes last in every kind of channel. The tests expect all three entries to count as kept, so an
 * entry the service starts to enforce changes both the note above this section and the expected
 * numbers.
 */
export const appChannelPermissions = [
  {
    key: 'USE_APPLICATION_COMMANDS',
    name: 'Use Application Commands',
    description: 'Allows members to use commands from applications in this channel, including slash commands and context menu commands.',
  },
  { key: 'USE_ACTIVITIES', name: 'Use Activities', description: 'Allows members to use Activities in this channel.' },
  {
    key: 'USE_EXTERNAL_APPS',
    name: 'Use External Apps',
    description:
      'Allows apps that members have added to their account to post messages in this channel. When disabled, the messages will be private.',
  },
] as const satisfies PermissionDefinition[]

/** A vocabulary of its own: the keys of a role are others, even where a word is the same. */
export type ChannelPermissionKey = (
  | typeof generalChannelPermissions
  | typeof membershipChannelPermissions
  | typeof textChannelPermissions
  | typeof voiceChannelPermissions
  | typeof appChannelPermissions
)[number]['key']
