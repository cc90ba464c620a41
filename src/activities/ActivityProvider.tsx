import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { useSearch } from 'wouter'
import { changeQuery, query } from '@/core/address'
import { useWhereabouts } from '@/core/whereabouts'
import { announce, listen } from '@/core/windowEvents'
import { clearActivitySnapshot } from './activitySnapshots'
import { normalizeAppId } from './normalizeAppId'
import { isStandaloneChannel, standaloneChannelId } from './standalone/standaloneChannel'
import { useTranslation } from './texts'
import { ActivityContext } from './useActivity'

const linkedAppId = () => normalizeAppId(query().get('activity') ?? '') || null

/** Keeps which activity runs on this screen. The address names it, so that a link leads into it. */
export function ActivityProvider({ children }: { children: ReactNode }) {
  const { activeChannelId, requireAuth } = useWhereabouts()
  const { t } = useTranslation()
  const isInChannel = activeChannelId !== ''
  const [selectedActivityAppId, setSelectedActivityAppId] = useState(() => (isInChannel ? linkedAppId() : null))
  const [standaloneAppId, setStandaloneAppId] = useState(() => (isInChannel ? null : linkedAppId()))
  const search = useSearch()

  const closeStandalone = () => {
    if (standaloneAppId) announce('quorvane_activity_close', { channelId: standaloneChannelId(standaloneAppId) })
  }
  const onClose = useEffectEvent((channelId?: string) => {
    if (!channelId || !isStandaloneChannel(channelId)) setSelectedActivityAppId(null)
    if (!channelId || isStandaloneChannel(channelId)) {
      if (standaloneAppId) clearActivitySnapshot(standaloneChannelId(standaloneAppId))
      setStandaloneAppId(null)
    }
  })
  useEffect(() => listen('quorvane_activity_close', (closed) => onClose(closed?.channelId)), [])
  useEffect(() => listen('quorvane_logout', () => clearActivitySnapshot()), [])

  const openStandalone = (appId: string) => {
    const open = () => {
      setStandaloneAppId(normalizeAppId(appId))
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
    selectedActivityAppId,
    isActivityOpen: selectedActivityAppId !== null,
    showActivity: (appId: string) => setSelectedActivityAppId(appId),
    closeActivity: () => setSelectedActivityAppId(null),
    standaloneAppId,
    openStandalone,
    closeStandalone,
  }
  return <ActivityContext value={activity}>{children}</ActivityContext>
}
