import { useEffect, useState } from 'react'
import { createComposers } from '@/chat/sending/createComposers'
import { listen } from '@/core/windowEvents'

export function useComposers() {
  const [composers, setComposers] = useState(() => createComposers())

  useEffect(() => {
    window.addEventListener('pagehide', composers.keep)
    return () => window.removeEventListener('pagehide', composers.keep)
  }, [composers])

  // Whoever signs in next must not find, or send, what somebody else was writing.
  useEffect(() => listen('quorvane_logout', () => setComposers(createComposers(''))), [])
  return composers
}
