import { findApp } from '@/activities/catalogue/findApp'
import { StandaloneActivitySession } from '@/activities/standalone/StandaloneActivitySession'
import { useActivity } from '@/activities/useActivity'
import type { MainContentProps } from '../layout/regions/MainContentProps'
import { HomeOverview } from './HomeOverview'

/** An app that somebody has open for themselves. */
export default function AppsPanel(props: MainContentProps) {
  const { standaloneAppId, closeStandalone } = useActivity()
  if (!standaloneAppId) return <HomeOverview {...props} />
  return (
    <StandaloneActivitySession
      key={standaloneAppId}
      app={findApp(standaloneAppId)}
      currentUser={props.currentUser}
      onClose={closeStandalone}
      onOpenSidebar={props.onOpenSidebar}
    />
  )
}
