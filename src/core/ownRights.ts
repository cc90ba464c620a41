import { createContext, useContext } from 'react'
import { colonyOf } from './channelLists'
import { homeColonyId } from './localCache'
import type { Channel, Colony, CurrentUser, Person } from './records'
import { conversationRights, memberMay, type Right, type Standing, startingPermissions } from './rights'

/** Whether the signed-in person may do this in the open colony, or in a channel of it. */
export type OwnRights = {
  (right: Right, channel?: Channel): boolean
  /** Their record as a member, or their role, is still on its way: until then these are a plain member's rights. */
  isAwaited?: boolean | undefined
}

type Own = {
  colony: Colony | undefined
  currentUser: CurrentUser | null
  /** Their record among the colony's members. */
  member?: Person
  /** Of the custom role that they hold. */
  rolePermissions?: string[]
  isAwaited?: boolean
}

function standingOf({ colony, currentUser, member, rolePermissions }: Own): Standing {
  const userId = currentUser?.id ?? ''
  const isOwner = colony?.role === 'owner' || (Boolean(colony?.ownerId) && colony?.ownerId === userId)
  const isBuiltIn = member?.role === 'admin' || member?.role === 'moderator'
  const role = isOwner ? 'owner' : colony?.role === 'admin' ? 'admin' : isBuiltIn ? (member.role ?? '') : 'member'
  return { userId, role, roleId: role === 'member' ? (member?.roleId ?? null) : null, rolePermissions }
}

/** It grants nothing: it tells what the page offers. What is allowed, the service decides in the same order. */
export function ownRightsIn(own: Own): OwnRights {
  const standing = standingOf(own)
  const { defaultPermissions = startingPermissions } = own.colony ?? {}
  const may = (right: Right, channel?: Channel): boolean => {
    if (!own.currentUser) return false
    const isConversation = channel ? colonyOf(channel) === homeColonyId : own.colony?.id === homeColonyId
    if (isConversation) return conversationRights.includes(right)
    if (own.colony?.delivery === 'refused') return false // it stays only for the words in it
    return memberMay(standing, right, { defaultPermissions, overwrites: channel && (channel.permissionOverwrites ?? []) })
  }
  return Object.assign(may, { isAwaited: own.isAwaited })
}

/** Whether a channel has settings for them: each of its pages asks for a right of its own. */
export const maySetChannel = (may: OwnRights, channel: Channel): boolean =>
  may('manageChannels', channel) || may('manageRoles', channel) || may('manageWebhooks', channel)

export const OwnRightsContext = createContext<OwnRights>(() => false)

/** It changes only with the colony, one's standing there, or its permissions. */
export const useOwnRights = (): OwnRights => useContext(OwnRightsContext)
