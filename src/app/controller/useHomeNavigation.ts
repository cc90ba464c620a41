import { useEffect, useEffectEvent } from 'react'
import { navigate } from 'wouter/use-browser-location'
import { changeQuery } from '@/core/address'
import { homeColonyId } from '@/core/localCache'
import { listen } from '@/core/windowEvents'
import { type HomeView, homeViewNamed, pathOfHomeView } from '../homeViews'

type Input = { setActiveColonyId(id: string): void; setActiveChannelId(id: string): void; setHomeView(view: HomeView): void }

/** Goes to a home view, from wherever the person is. */
export function useHomeNavigation({ setActiveColonyId, setActiveChannelId, setHomeView }: Input) {
  const enter = (view: HomeView) => {
    setActiveColonyId(homeColonyId)
    setActiveChannelId('')
    setHomeView(view)
  }
  const showHomeView = (view: HomeView) => {
    enter(view)
    changeQuery({ app: null }) // from the page of one app, too, the way leads to all of them
  }
  /** Leaves an entry in the history, so that "back" returns to the place left. */
  const goToHomeView = (view: HomeView) => {
    enter(view)
    navigate(pathOfHomeView(view))
  }

  const onNamed = useEffectEvent((name?: string) => {
    const view = homeViewNamed(name ?? '')
    if (view) enter(view)
  })
  useEffect(() => listen('quorvane:navigate-home', (name) => onNamed(name)), [])
  useEffect(() => listen('quorvane_navigate_view', (name) => onNamed(name)), [])

  return { showHomeView, goToHomeView }
}
