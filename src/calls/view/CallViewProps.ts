import type { Channel } from '@/core/records'

export type CallViewProps = {
  channel: Channel
  /** The channel's name, or that of the other person. */
  title: string
  isChatOpen: boolean
  onToggleChat(): void
  onOpenMobileChannels(): void
}
