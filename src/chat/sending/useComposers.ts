import { useState } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { useUnsaved } from '@/ui/useUnsaved'
import { type Composers, createComposers } from './createComposers'

/** Texts outlive a reload, chosen files and polls don't: the browser asks before these go, in whichever channel they wait. */
export function useComposers(): Composers {
  const [composers] = useState(createComposers)
  useUnsaved(useLiveValue(composers.losesByReload))
  return composers
}
