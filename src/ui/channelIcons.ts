/*
 * Gives each kind of channel its icon; through `Record`, a new kind without one fails the type
 * check.
 */
import { Hash, type LucideIcon, Megaphone, MessagesSquare, Radio, SquareKanban, Volume2 } from 'lucide-react'
import type { ChannelKind } from '@/core/services/resolveChannelKind'

export const channelIcons: Record<ChannelKind, LucideIcon> = {
  text: Hash,
  voice: Volume2,
  forum: MessagesSquare,
  kanban: SquareKanban,
  announcement: Megaphone,
  stage: Radio,
}
