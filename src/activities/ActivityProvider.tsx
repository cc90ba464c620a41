import { type ReactNode, Suspense, useEffect, useEffectEvent, useState } from 'react'
import { useSearch } from 'wouter'
import { changeQuery, query } from '@/core/address'
import { useWhereabouts } from '@/core/whereabouts'
import { announce, listen } from '@/core/windowEvents'
import { loadLater } from '@/ui/loadLater'
import { clearActivitySnapshot } from './activitySnapshots'
import { knownAppId } from './knownAppId'
import { isStandaloneChannel, standaloneChannelId } from './standalone/standaloneChannel'
import { useTranslation } from './texts'
import { ActivityContext } from './useActivity'

const KeptBoards = loadLater(async () => (await import('./whiteboard/KeptBoards')).KeptBoards)

const linkedAppId = () => query().get('activity') ?? ''

/** Keeps which activity runs on this screen. The address names it, so that a link leads into it. */
export function ActivityProvider({ children }: { children: ReactNode }) {
  const { currentUser, activeChannelId, colonies, requireAuth } = useWhereabouts()
  const { t } = useTranslation()
  const isInChannel = activeChannelId !== ''
  // As the address has it: an app of a colony is known once the colonies have come.
  const [selected, setSelected] = useState(() => (isInChannel ? linkedAppId() : ''))
  const [standalone, setStandalone] = useState(() => (isInChannel ? '' : linkedAppId()))
  const appIdOf = (asked: string) => knownAppId(asked, colonies)
  const selectedActivityAppId = appIdOf(selected) ?? null
  const standaloneAppId = appIdOf(standalone) ?? null
  const search = useSearch()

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

  const openStandalone = (asked: string) => {
    const appId = appIdOf(asked)
    if (!appId) return
    const open = () => {
      setStandalone(appId)
      announce('quorvane:navigate-home', 'apps')
    }
    requireAuth(open, t('Buka Aktivitas'), t('Masuk ke Quorvane untuk menggunakan aktivitas dan aplikasi ini.'))
  }
  const onLaunch = useEffectEvent(openStandalone)
  useEffect(() => listen('quorvane_launch_standalone', ({ appId }) => onLaunch(appId)), [])

  const namedAppId = isInChannel ? selectedActivityAppId : standaloneAppId
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever goes elsewhere leaves the parameter behind
  useEffect(() => changeQuery({ activity: namedAppId }), [namedAppId, search])

  const activity = {
    appIdOf,
    selectedActivityAppId,
    isActivityOpen: selectedActivityAppId !== null,
    showActivity: setSelected,
    closeActivity: () => setSelected(''),
    standaloneAppId,
    openStandalone,
    closeStandalone,
  }
  return (
    <ActivityContext value={activity}>
      {children}
      <Suspense>{currentUser && <KeptBoards />}</Suspense>
    </ActivityContext>
  )
}
