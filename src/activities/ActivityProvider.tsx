import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { useLocation } from 'react-router'
import { changeQuery, query } from '@/core/address'
import { listen } from '@/core/windowEvents'
import { ActivityContext } from './useActivity'

const appNamed = (id: string | null): string | null => (id === 'youtube' ? 'watch-together' : id || null)

/** Keeps which activity runs on this screen. The address names it, so that a link leads into it. */
export function ActivityProvider({ children }: { children: ReactNode }) {
  const [selectedActivityAppId, setSelectedActivityAppId] = useState(() => appNamed(query().get('activity')))
  const [isActivityOpen, setIsActivityOpen] = useState(selectedActivityAppId !== null)
  const location = useLocation()

  const showActivity = (appId: string) => {
    setSelectedActivityAppId(appId)
    setIsActivityOpen(true)
  }
  const closeActivity = () => {
    setSelectedActivityAppId(null)
    setIsActivityOpen(false)
  }
  const onClose = useEffectEvent(closeActivity)
  useEffect(() => listen('quorvane_activity_close', () => onClose()), [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever goes elsewhere leaves the parameter behind
  useEffect(() => changeQuery({ activity: selectedActivityAppId }), [selectedActivityAppId, location])

  return <ActivityContext value={{ selectedActivityAppId, isActivityOpen, showActivity, closeActivity }}>{children}</ActivityContext>
}
