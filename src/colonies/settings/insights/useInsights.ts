import { useState } from 'react'
import type { ColonyInsights } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useLoad } from '@/core/useLoad'

/** Null when no answer came. */
type Shown = { of: string; insights: ColonyInsights | null }

/** The figures of a colony over some days. An answer for another colony or range shows nothing. */
export function useInsights(colonyId: string, days: number) {
  const wanted = `${colonyId} ${days}`
  const [shown, setShown] = useState<Shown>()
  const [refreshing, setRefreshing] = useState('')

  useLoad(wanted, async (isCurrent) => {
    const insights = await coloniesApi.getColonyInsights(colonyId, days)
    if (isCurrent()) setShown({ of: wanted, insights })
  })

  const refresh = async () => {
    setRefreshing(wanted)
    const insights = await coloniesApi.getColonyInsights(colonyId, days)
    setShown((latest) => (latest?.of === wanted && insights ? { of: wanted, insights } : latest)) // no silence wipes what stands here
    setRefreshing((latest) => (latest === wanted ? '' : latest))
  }

  const { insights } = shown?.of === wanted ? shown : {}
  return { insights: insights ?? undefined, isSilent: insights === null, isRefreshing: refreshing === wanted, refresh }
}
