/*
 * Turns stored content into readable text: plain or cached text comes back in the same render,
 * other encrypted text after an effect has opened it.
 */
import { useEffect, useState } from 'react'
import { decryptMessageText, getCachedPlaintext, isEncryptedText } from '@/core/encryption'

const withoutKey = '🔒 [Pesan]'

/**
 * The cache is asked before the key, so a text that was opened earlier stays readable without a
 * channelId.
 */
function readNow(content: string, channelId?: string): string | undefined {
  if (!isEncryptedText(content)) return content
  return getCachedPlaintext(content) ?? (channelId ? undefined : withoutKey)
}

/** The text as its readers see it; undefined until an encrypted one has been opened. */
export function useReadableText(content: string, channelId?: string): string | undefined {
  const known = readNow(content, channelId)
  const [opened, setOpened] = useState<{ content: string; channelId: string; text: string }>()

  useEffect(() => {
    if (known !== undefined || !channelId) return
    // Each run of the effect has its own flag, so a slow result for former content is dropped.
    let isCurrent = true
    void decryptMessageText(content, channelId).then(({ text }) => isCurrent && setOpened({ content, channelId, text }))
    return () => {
      isCurrent = false
    }
  }, [known, content, channelId])

  if (known !== undefined) return known
  // After a change the state still holds the former text; comparing both values hides it until the
  // new one is open.
  return opened?.content === content && opened.channelId === channelId ? opened.text : undefined
}
