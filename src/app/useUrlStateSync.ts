import { useEffect, useEffectEvent } from 'react'
import { replaceAddress, searchWith } from '@/core/address'
import type { Channel } from '@/core/records'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import { announce } from '@/core/windowEvents'
import { type Place, pathOfPlace, readPlace } from './address'
import type { HomeView } from './homeViews'

type UrlState = {
  activeColonyId: string
  activeChannelId: string
  activeChannel: Channel | undefined
  isOnlyShown: boolean
  homeView: HomeView | null
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  setHomeView(view: HomeView): void
}

/** Keeps address and state in step: the address is read at start and on back and forward, and written on every change. */
export function useUrlStateSync(state: UrlState): void {
  const { activeColonyId, activeChannelId, activeChannel, isOnlyShown, homeView } = state
  const isForTalking = ['voice', 'stage'].includes(resolveChannelKind(activeChannel))
  const channelId = isOnlyShown && isForTalking ? '' : activeChannelId // a reload would join its call

  const showPlace = useEffectEvent(({ colonyId, channelId, homeView }: Partial<Place>) => {
    if (homeView) state.setHomeView(homeView)
    if (colonyId !== undefined) state.setActiveColonyId(colonyId)
    if (channelId !== undefined) state.setActiveChannelId(channelId)
  })

  useEffect(() => {
    announce('quorvane_active_colony_changed', activeColonyId)
    announce('quorvane_active_hub_changed', activeColonyId)
  }, [activeColonyId])

  useEffect(() => {
    const onHistory = () => showPlace(readPlace())
    window.addEventListener('popstate', onHistory)
    return () => window.removeEventListener('popstate', onHistory)
  }, [])

  useEffect(() => {
    const path = pathOfPlace({ colonyId: activeColonyId, channelId, homeView })
    // The path says it all: left in the query, a place would win over the path at the next reload.
    replaceAddress(path, searchWith({ colony: null, hub: null, channel: null }))
  }, [activeColonyId, channelId, homeView])
}
