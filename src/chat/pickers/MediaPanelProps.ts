/*
 * The picker's props without those it handles itself, plus gif finds and a way to close.
 */
import type { Gif } from '@/core/records'
import type { MediaPickerProps } from './MediaPickerProps'

export type MediaPanelProps = Omit<MediaPickerProps, 'onOpenChange' | 'onClosed' | 'className'> & {
  gifs: Gif[]
  isSearching: boolean
  onClose(): void
}
