import { useState } from 'react'

/** Copies a text and says for two seconds that it is copied, or that the browser refused. `copy` answers which. */
export function useCopied() {
  const [outcome, setOutcome] = useState<'copied' | 'refused' | null>(null)
  const copy = async (text: string): Promise<boolean> => {
    // Without a secure connection a browser offers no clipboard at all.
    const isCopied = await Promise.resolve(navigator.clipboard?.writeText(text) ?? Promise.reject()).then(
      () => true,
      () => false,
    )
    setOutcome(isCopied ? 'copied' : 'refused')
    setTimeout(() => setOutcome(null), 2000)
    return isCopied
  }
  return { isCopied: outcome === 'copied', isRefused: outcome === 'refused', copy }
}
