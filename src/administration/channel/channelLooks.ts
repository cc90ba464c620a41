/*
 * Derives kind, label and title from the stored channel alone.
 */
import type { KnownText } from '@/core/KnownText'
import type { Channel } from '@/core/records'
import type { ChannelKind } from '@/core/services/resolveChannelKind'
import { isAnnouncing } from '../permissions/permissionGroups'

/**
 * Record makes the compiler demand a label for each kind.
 */
const kindLabels: Record<ChannelKind, KnownText> = {
  voice: 'Voice channels',
  forum: 'Forum channels',
  kanban: 'Kanban boards',
  announcement: 'Announcement channels',
  stage: 'Stage channels',
  text: 'Text channels',
}

/** How the dialog's frame names the channel: by what is stored, whatever is being chosen. */
export function channelLooks(channel: Channel): { kind: ChannelKind; label: KnownText; title: string } {
  const { type = 'text', name } = channel
  const isOfItsOwn = type === 'voice' || type === 'forum' || type === 'kanban'
  // An announcing stage or text channel becomes 'announcement'; voice, forum and kanban keep their
  // kind.
  const kind = !isOfItsOwn && isAnnouncing(channel) ? 'announcement' : type
  // An empty name gives an empty title instead of a lone sign, so the dialog's fallback applies.
  return { kind, label: kindLabels[kind], title: name && `${isAnnouncing(channel) ? '📢' : '#'} ${name}` }
}
