import { useState } from 'react'

/** Copies a text and says so for two seconds. A browser that refuses the clipboard gives no reason worth telling. */
export function useCopied() {
  const [isCopied, setIsCopied] = useState(false)
  const copy = (text: string) => {
    void navigator.clipboard?.writeText(text).catch(() => undefined)
    if (isCopied) return
    setIsCopied(true)
    setTimeout(() => setIsCopied(false), 2000)
  }
  return { isCopied, copy }
}
