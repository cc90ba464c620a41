import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { useSearch } from 'wouter'
import { changeQuery } from '@/core/address'
import { createLiveValue, useLiveValue } from '@/core/liveValue'
import { homeColonyId } from '@/core/localCache'
import { useWhereabouts } from '@/core/whereabouts'
import { announce, listen } from '@/core/windowEvents'
import { loadSoon } from '@/ui/loadSoon'
import { untilLoaded } from '@/ui/untilLoaded'
import { clearActivitySnapshot } from './activitySnapshots'
import { knownAppId, listedAppIds } from './knownAppId'
import { isStandaloneChannel, standaloneChannelId } from './standalone/standaloneChannel'
import { useTranslation } from './texts'
import { type Activity, ActivityContext } from './useActivity'

const loadSearch = () => import('./catalogue/searchCatalogue')
/** Comes in a quiet moment, so that the first screen doesn't load it. */
const upkeep = createLiveValue<ComponentType<{ asked: string }> | null>(null)
loadSoon(
  async () => (await import('./ActivityUpkeep')).ActivityUpkeep,
  (part) => upkeep.write(() => part),
)

/** Keeps which activity runs on this screen. The address names it, so that a link leads into it. */
export function ActivityProvider({ children }: { children: ReactNode }) {
  const { currentUser, activeChannelId, isOnlyShown, colonies, requireAuth } = useWhereabouts()
  const { t } = useTranslation()
  const isInChannel = activeChannelId !== ''
  const search = useSearch()
  const address = new URLSearchParams(search)
  const invite = address.get('invite')
  const isInvited = invite !== null
  const linked = (!isOnlyShown && address.get('activity')) || '' // it is meant for the channel that the address names
  // The link of a conversation's call leads into its activity only while that call runs, which has yet to turn out.
  const isOpening = isInChannel && invite !== homeColonyId
  // As the address has it: an app of a colony is known once the colonies have come.
  const [selected, setSelected] = useState(isOpening ? linked : '')
  const [standalone, setStandalone] = useState(isInChannel || isInvited ? '' : linked)
  // An activity belongs to the channel of its call. Before that has begun, whoever goes elsewhere leaves it behind.
  const [callChannelId, keepActivityIn] = useState('')
  const [latestChannelId, setLatestChannelId] = useState(activeChannelId)
  if (activeChannelId !== latestChannelId) {
    setLatestChannelId(activeChannelId)
    if (!callChannelId) setSelected('')
  }
  // Whoever has signed in on the way, or followed an invite, is only now where the address leads.
  const arrival = isInvited ? '' : currentUser?.id
  const [latestArrival, setLatestArrival] = useState(arrival)
  if (arrival !== latestArrival) {
    setLatestArrival(arrival)
    if (isInChannel) setSelected(selected || linked)
    else if (!isInvited && latestArrival !== '') setStandalone(standalone || linked) // an invite that led nowhere opens nothing
  }
  const isElsewhere = callChannelId !== '' && callChannelId !== activeChannelId
  if (isElsewhere && !currentUser && selected) setSelected('') // the next sign-in would begin a call
  const listed = useLiveValue(listedAppIds)
  const ActivityUpkeep = useLiveValue(upkeep)
  const appIdOf = (asked: string) => knownAppId(asked, colonies, listed)
  const selectedActivityAppId = appIdOf(selected) ?? null
  const standaloneAppId = appIdOf(standalone) ?? null

  const withApp: Activity['withApp'] = (asked, goOn) => {
    const appId = appIdOf(asked)
    if (appId || !asked) goOn(appId)
    else void untilLoaded(loadSearch).then(({ searchCatalogue }) => searchCatalogue(asked, goOn))
  }

  const closeStandalone = () => {
    if (standaloneAppId) announce('quorvane_activity_close', { channelId: standaloneChannelId(standaloneAppId) })
  }
  const onClose = useEffectEvent((channelId?: string) => {
    if (!channelId || !isStandaloneChannel(channelId)) setSelected('')
    if (!channelId || isStandaloneChannel(channelId)) {
      if (standaloneAppId) clearActivitySnapshot(standaloneChannelId(standaloneAppId))
      setStandalone('')
    }
  })
  useEffect(() => listen('quorvane_activity_close', (closed) => onClose(closed?.channelId)), [])
  useEffect(() => listen('quorvane_logout', () => clearActivitySnapshot()), [])

  const openStandalone = (asked: string) =>
    withApp(asked, (appId) => {
      if (!appId) return
      const open = () => {
        setStandalone(appId)
        announce('quorvane:navigate-home', 'apps')
      }
      requireAuth(open, t('Buka Aktivitas'), t('Masuk ke Quorvane untuk menggunakan aktivitas dan aplikasi ini.'))
    })
  const onLaunch = useEffectEvent(openStandalone)
  useEffect(() => listen('quorvane_launch_standalone', ({ appId }) => onLaunch(appId)), [])

  const selectedHere = isElsewhere ? '' : selected
  const asked = isInChannel ? selectedHere : standalone
  // Whoever is signed out learns only afterwards of the apps that a colony or the service alone has.
  const namedAppId = appIdOf(asked) || (!currentUser && asked) || null
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever goes elsewhere leaves the parameter behind
  useEffect(() => {
    if (!isInvited) changeQuery({ activity: namedAppId })
  }, [namedAppId, search])

  const activity = {
    withApp,
    selectedActivityAppId,
    isActivityOpen: selectedActivityAppId !== null && !isElsewhere,
    keepActivityIn,
    showActivity: setSelected,
    closeActivity: () => setSelected(''),
    standaloneAppId,
    openStandalone,
    closeStandalone,
  }
  return (
    <ActivityContext value={activity}>
      {children}
      {currentUser && ActivityUpkeep && <ActivityUpkeep asked={selected || standalone} />}
    </ActivityContext>
  )
}
