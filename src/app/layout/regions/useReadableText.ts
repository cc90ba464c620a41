/*
 * Returns plain content, or a decrypted text from the cache, in the same render. Otherwise an
 * effect decrypts it and the state brings the result.
 */
import { useEffect, useState } from 'react'
import { decryptMessageText, getCachedPlaintext, isEncryptedText } from '@/core/encryption'
import type { Message } from '@/core/records'

/** The text as its readers see it; empty until an encrypted one has been opened. */
export function useReadableText({ content, channelId }: Pick<Message, 'content' | 'channelId'>): string {
  // The text is kept with the content it came from, so a changed message never shows the old one's
  // text.
  const [opened, setOpened] = useState({ content: '', text: '' })
  const known = isEncryptedText(content) ? getCachedPlaintext(content) : content

  useEffect(() => {
    if (known !== undefined) return
    let isCurrent = true
    void decryptMessageText(content, channelId).then(({ text }) => isCurrent && setOpened({ content, text }))
    return () => {
      isCurrent = false
    }
  }, [known, content, channelId])

  return known ?? (opened.content === content ? opened.text : '')
}
