import { useEffect, useState } from 'react'
import type { Gif } from '@/core/records'
import { messagesApi } from '@/core/services/messagesApi'

const pause = 200
const limit = 30

/** Searches once the typing rests. Earlier finds stay until the next answer, and a late answer changes nothing. */
export function useGifSearch(text: string, isActive: boolean): { gifs: Gif[]; isSearching: boolean } {
  const [found, setFound] = useState<{ term: string; gifs: Gif[] }>({ term: '', gifs: [] })
  const term = text.trim()

  useEffect(() => {
    if (!isActive || !term) return
    let isCurrent = true
    const timer = setTimeout(async () => {
      const gifs = await messagesApi.searchGifs(term, limit)
      if (isCurrent) setFound({ term, gifs })
    }, pause)
    return () => {
      isCurrent = false
      clearTimeout(timer)
    }
  }, [term, isActive])

  return { gifs: term ? found.gifs : [], isSearching: isActive && term !== '' && found.term !== term }
}
