import { useOwnEmojis } from './OwnEmojis'
import { splitMarkup } from './splitMarkup'
import { useReadableText } from './useReadableText'

/** The text of a message as one reads it aloud: without marks, and an emoji of the colony by its name. */
export function useSpokenText(content: string, channelId: string): string | undefined {
  const text = useReadableText(content, channelId)
  const words = splitMarkup(text ?? '').map((piece) => piece.text)
  const parts = useOwnEmojis(words.join(''))
  return text && parts.map((part) => (typeof part === 'string' ? part : part.code.slice(1, -1))).join('')
}
