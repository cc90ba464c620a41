import type { Colony } from '@/core/records'
import type { MessageActions } from '../sending/createMessageActions'
import type { MediaModals } from './useMediaModals'

export type MediaPickerProps = {
  media: MediaModals
  /** May refuse to open. */
  onOpenChange(isOpen: boolean): void
  activeColony?: Colony
  onSelectEmoji: MessageActions['handleSelectEmoji']
  onSendSticker: MessageActions['handleSendSticker']
  onSendGif: MessageActions['handleSendGif']
  /** Missing where nobody can add any. */
  onOpenQuickAddEmoji?(): void
  onOpenQuickAddSticker?(): void
  /** Only emoji, for example on a stage. */
  hideGifsAndStickers?: boolean
  /** Where the focus goes when the panel has closed. */
  onClosed(): void
  className?: string
}
