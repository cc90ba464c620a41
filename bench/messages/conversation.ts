/*
 * Holds what both benchmark pages share, so that they draw the same rows for the same reader.
 */
import type { MessageListProps } from '@/chat/messages/MessageList'
import type { Channel, CurrentUser } from '@/core/records'
import { translatorFor } from '@/ui/translation/translate'

declare global {
  interface Window {
    addMessage(): void
  }
}

/**
 * The address `?count=50` gives 50, and no parameter gives 5000. Text that isn't a number becomes
 * NaN, which makes a list without messages.
 */
export const count = Number(new URLSearchParams(location.search).get('count') ?? 5000)
export const channel: Channel = { id: 'bench', name: 'umum', colonyId: 'hub' }
export const currentUser: CurrentUser = { id: 'reader', email: '', name: 'Lintang Wulan', avatar: null }
export const t = translatorFor('id')

const nothing = () => {}
export const actions = {
  onToggleReaction: nothing,
  onTogglePin: nothing,
  onReply: nothing,
  onStartThread: nothing,
  onDeleteMessage: nothing,
  onJoinActivity: nothing,
  onJumpToMessage: nothing,
} satisfies Partial<MessageListProps>
