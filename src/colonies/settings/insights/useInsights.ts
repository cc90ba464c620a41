import { useState } from 'react'
import type { ColonyInsights } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useLoad } from '@/core/useLoad'
import { hasData } from './insightsFigures'

type Shown = { of: string; insights: ColonyInsights }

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
    // Without an answer from the service the record is empty: it must not wipe figures that stand here.
    setShown((latest) => (latest?.of === wanted && (hasData(insights) || !hasData(latest.insights)) ? { of: wanted, insights } : latest))
    setRefreshing((latest) => (latest === wanted ? '' : latest))
  }

  return { insights: shown?.of === wanted ? shown.insights : undefined, isRefreshing: refreshing === wanted, refresh }
}
