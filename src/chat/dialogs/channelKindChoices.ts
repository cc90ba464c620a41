/*
 * Pairs each kind of channel on offer with the title and description that present it.
 */
import type { KnownText } from '@/core/KnownText'
import type { ChannelKind } from '@/core/services/resolveChannelKind'

/**
 * Titles and descriptions are translation keys, not finished text. Each description is also a key
 * in ./texts, so rewording one here needs the same change there.
 */
export const channelKindChoices: { kind: ChannelKind; title: KnownText; description: KnownText }[] = [
  { kind: 'text', title: 'Text', description: 'Send messages, images, GIFs, emoji, opinions, and puns' },
  { kind: 'voice', title: 'Voice', description: 'Hang out together with voice, video, and screen share' },
  { kind: 'forum', title: 'Forum', description: 'Create a space for organized discussions' },
  { kind: 'kanban', title: 'Kanban', description: 'Manage tasks, workflows, and project progress together' },
  { kind: 'announcement', title: 'Announcement', description: 'Kabar penting untuk semua anggota' },
  { kind: 'stage', title: 'Stage', description: 'Host events, panels, and Q&As for an audience' },
]
