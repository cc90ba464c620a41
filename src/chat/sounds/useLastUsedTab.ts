import { useEffect } from 'react'
import { makeId } from '@/core/ids'
import { readItem, removeItem, writeItem } from '@/core/storage'

const ownId = makeId('tab')

/** Of several tabs only the one that was used last speaks. When it has closed, the others do until one of them is used. */
export const isLastUsedTab = (): boolean => ['', ownId].includes(readItem('quorvane_last_used_tab'))

export function useLastUsedTab(): void {
  useEffect(() => {
    const take = () => void writeItem('quorvane_last_used_tab', ownId)
    const giveUp = () => {
      if (isLastUsedTab()) removeItem('quorvane_last_used_tab')
    }
    if (document.hasFocus()) take()
    window.addEventListener('focus', take)
    window.addEventListener('pagehide', giveUp)
    return () => {
      window.removeEventListener('focus', take)
      window.removeEventListener('pagehide', giveUp)
    }
  }, [])
}
