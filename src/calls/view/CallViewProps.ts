import type { Channel } from '@/core/records'

export type CallViewProps = {
  channel: Channel
  /** The name of the other person in a direct conversation. */
  title?: string
  isChatOpen: boolean
  onToggleChat(): void
  onOpenMobileChannels(): void
}
