/*
 * Chooses between three faces, in this order: the running standalone session, the detail page of
 * the app that the address names in `app`, the catalogue. Opening or closing a detail only changes
 * that parameter, and the face follows from reading the address again. The recent apps are held
 * here because several parts change them: opening a detail adds one, the catalogue forgets one,
 * and `useAppLaunch` is handed the same `rememberRecentApp`.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { useSearch } from 'wouter'
import { changeQuery } from '@/core/address'
import { normalizeAppId } from '@/core/normalizeAppId'
import { useWhereabouts } from '@/core/whereabouts'
import type { ActivityApp } from '../catalogue/ActivityApp'
import { appCatalogue } from '../catalogue/appCatalogue'
import { builtInApps } from '../catalogue/builtInApps'
import { appIn } from '../catalogue/findApp'
import { useApps } from '../catalogue/useApps'
import { StandaloneActivitySession } from '../standalone/StandaloneActivitySession'
import { useActivity } from '../useActivity'
import { AppCatalog } from './catalog/AppCatalog'
import { AppDetailPage } from './detail/AppDetailPage'
import { type LaunchInChannel, useAppLaunch } from './launch/useAppLaunch'
import { loadRecentApps, withoutRecentApp, withRecentApp } from './recentApps'

/** The app that somebody has open for themselves; else one app in full, which the address names; else all apps. */
export function ActivitiesPage({ onLaunchActivity, callSwitches }: { onLaunchActivity: LaunchInChannel; callSwitches?: ReactNode }) {
  const { colonies, currentUser, onOpenSidebar } = useWhereabouts()
  const { standaloneAppId, closeStandalone } = useActivity()
  const apps = useApps()
  const [recentIds, setRecentIds] = useState(loadRecentApps)
  const detailId = normalizeAppId(new URLSearchParams(useSearch()).get('app') ?? '')
  // Does its work only when the page goes away: `app` would otherwise stay in the address of
  // whatever is shown next.
  useEffect(() => () => changeQuery({ app: null }), [])
  const rememberRecentApp = (appId: string) => setRecentIds(withRecentApp(recentIds, appId))
  const launch = useAppLaunch(onLaunchActivity, rememberRecentApp)

  const find = (appId: string) => apps.find(({ id }) => id === appId)
  // The built-in apps are searched too, so that a link to one opens even while `apps` doesn't list
  // it. An id found in neither leads to the catalogue.
  const detailApp = find(detailId) ?? builtInApps.find(({ id }) => id === detailId)
  const openAppDetail = (app: ActivityApp) => {
    rememberRecentApp(app.id)
    changeQuery({ app: app.id })
  }
  const closeAppDetail = () => changeQuery({ app: null })

  const renderFace = () => {
    if (standaloneAppId)
      return (
        <StandaloneActivitySession
          key={standaloneAppId}
          app={appIn(apps, standaloneAppId, colonies)}
          currentUser={currentUser}
          onClose={closeStandalone}
          onOpenSidebar={onOpenSidebar}
          callSwitches={callSwitches}
        />
      )
    // Keyed by app, as the session above is: going from one app to another mounts a new page, so
    // no state of the first carries over.
    if (detailApp)
      return (
        <AppDetailPage
          key={detailApp.id}
          app={detailApp}
          allApps={apps}
          onBack={closeAppDetail}
          onLaunchStandalone={launch.launchStandalone}
          onOpenSendToChannel={launch.openSendToChannel}
          onSelectOtherApp={openAppDetail}
          onAppUpdated={appCatalogue.replace}
        />
      )
    // An id whose app isn't in `apps` becomes an empty array, which `flatMap` drops: it gets no
    // tile but stays in `recentIds`, and shows up once its app is there.
    return (
      <AppCatalog
        apps={apps}
        recentApps={recentIds.flatMap((id) => find(id) ?? [])}
        onOpenDetail={openAppDetail}
        onForget={({ id }) => setRecentIds(withoutRecentApp(recentIds, id))}
        onOpenSidebar={onOpenSidebar}
      />
    )
  }
  return (
    <>
      {renderFace()}
      {launch.dialog}
    </>
  )
}
