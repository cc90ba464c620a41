/*
 * Holds the permissions a role can be given, grouped for display, and the rule for who may give
 * them. The groups are plain data: `RolePermissionsTab` searches them, draws a switch for each
 * definition and puts its `key` into the role's list. `mayGrant` ties such a key to the current
 * user's rights by looking through `rightKeys`, where only the first key of each right counts.
 * `fieldsOf` lowercases the keys of a role, so a key written here with capitals would not match
 * and its switch would look off.
 */
import type { OwnRights } from '@/core/ownRights'
import { type Right, rightKeys } from '@/core/rights'
import type { PermissionDefinition } from '../../permissions/channelPermissions'
import type { PermissionGroup } from '../../permissions/permissionGroups'
import '../texts'

/** What a role can give in the whole colony. Keys without a switch here stay in a role as they are. */
export const rolePermissionGroups: PermissionGroup[] = [
  {
    title: 'Izin Umum Colony',
    definitions: [
      {
        key: 'view_channels',
        name: 'View Channels',
        description: 'Allows members to view channels by default (excluding private channels).',
      },
      { key: 'manage_channels', name: 'Manage Channels', description: 'Allows members to create, edit, or delete channels.' },
      {
        key: 'manage_roles',
        name: 'Manage Roles',
        description: 'Allows members to create, edit and delete roles, but only with permissions they have themselves.',
      },
      {
        key: 'create_expressions',
        name: 'Create Expressions',
        description: 'Anggota bisa menambahkan emoji, stiker, dan suara di colony ini.',
      },
      {
        key: 'manage_expressions',
        name: 'Manage Expressions',
        description: 'Anggota bisa menghapus emoji, stiker, dan suara di colony ini.',
      },
      {
        key: 'view_audit_log',
        name: 'View Audit Log',
        description: 'Anggota bisa melihat catatan siapa mengubah apa di colony ini.',
      },
      {
        key: 'view_server_insights',
        name: 'View Server Insights',
        description: 'Anggota bisa melihat data pertumbuhan, keterlibatan, dan lainnya di colony ini.',
      },
      {
        key: 'manage_webhooks',
        name: 'Manage Webhooks',
        description: 'Anggota bisa membuat, mengubah, atau menghapus webhook.',
      },
      {
        key: 'manage_server',
        name: 'Kelola Colony',
        description: 'Anggota bisa mengubah pengaturan colony, serta melihat dan menjeda semua undangan.',
      },
    ],
  },
  {
    title: 'Membership Permissions',
    definitions: [
      { key: 'create_invite', name: 'Create Invite', description: 'Anggota bisa mengundang orang baru ke colony ini.' },
      {
        key: 'change_nickname',
        name: 'Change Nickname',
        description: 'Anggota bisa mengganti nama panggilannya sendiri, yang hanya berlaku di colony ini.',
      },
      { key: 'manage_nicknames', name: 'Manage Nicknames', description: 'Allows members to change the nicknames of other members.' },
      {
        key: 'kick_members',
        name: 'Kick, Approve, and Reject Members',
        description: 'Anggota yang dikeluarkan bisa kembali jika punya undangan.',
      },
      {
        key: 'ban_members',
        name: 'Ban Members',
        description: 'Anggota bisa memblokir anggota lain selamanya dari colony ini.',
      },
      {
        key: 'timeout_members',
        name: 'Timeout Members',
        description:
          'When you put a user in timeout they will not be able to send messages in chat, reply within threads, react to messages, or speak in voice or Stage channels.',
      },
    ],
  },
  {
    title: 'Text Channel Permissions',
    definitions: [
      {
        key: 'send_messages',
        name: 'Send Messages and Create Posts',
        description: 'Allow members to send messages in text channels and create posts in forum channels.',
      },
      {
        key: 'send_messages_in_threads',
        name: 'Send Messages in Threads and Posts',
        description: 'Allow members to send messages in threads and in posts on forum channels.',
      },
      {
        key: 'create_public_threads',
        name: 'Create Public Threads',
        description: 'Allow members to create threads that everyone in a channel can view.',
      },
      {
        key: 'embed_links',
        name: 'Embed Links',
        description: 'Allows links that members share to show embedded content in text channels.',
      },
      { key: 'attach_files', name: 'Attach Files', description: 'Allows members to upload files or media in text channels.' },
      { key: 'add_reactions', name: 'Add Reactions', description: 'Allows members to add new emoji reactions to a message.' },
      {
        key: 'manage_messages',
        name: 'Manage Messages',
        description: 'Allows members to delete messages by other members.',
      },
      { key: 'pin_messages', name: 'Pin Messages', description: 'Allows members to pin or unpin any message.' },
    ],
  },
]

export const administrator: PermissionDefinition = {
  key: 'administrator',
  name: 'Administrator',
  description:
    'Members with this permission will have every permission and will also bypass all channel specific permissions or restrictions. This is a dangerous permission to grant.',
}

/** Nobody gives a role what they lack themselves. Keys that the service doesn't enforce are free. */
export const mayGrant = (may: OwnRights, key: string): boolean =>
  (Object.keys(rightKeys) as Right[]).every((right) => rightKeys[right][0] !== key || may(right))

/**
 * Whether the user may hand out a whole set at once, as when giving somebody a role that has these
 * permissions. One key they may not grant is enough for false. Take `['view_channels',
 * 'ban_members']`: if `ban_members` is the first key of a right that the user lacks, `mayGrant` is
 * false for it and so is the whole. For an empty list the answer is true, because there is nothing
 * to grant.
 */
export const mayGrantAll = (may: OwnRights, keys: string[]): boolean => keys.every((key) => mayGrant(may, key))
