/*
 * Sorts a channel into one of three kinds by flags, id prefixes, user ids and texts; what matches
 * neither check is a colony's.
 */
import { homeColonyId } from '@/core/localCache'
import type { Channel } from '@/core/records'

export type ConversationKind = 'group' | 'direct' | 'colony'

const isGroup = ({ id, isGroupDm, dmUserIds }: Channel) => isGroupDm || id.startsWith('gdm-') || (dmUserIds?.length ?? 0) > 1

const isDirect = ({ id, isDirectMessage, dmUserId, category, description, colonyId }: Channel) =>
  isDirectMessage ||
  id.startsWith('dm-') ||
  dmUserId ||
  category?.toLowerCase().includes('direct') ||
  description?.toLowerCase().includes('percakapan langsung') ||
  colonyId === homeColonyId ||
  colonyId === 'direct_messages'

/**
 * Group goes first: a channel with two `dmUserIds` and the colony `direct_messages` passes both
 * checks.
 */
export function conversationKind(channel: Channel): ConversationKind {
  if (isGroup(channel)) return 'group'
  return isDirect(channel) ? 'direct' : 'colony'
}
