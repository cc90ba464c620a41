/*
 * Keeps the recently opened apps in storage, newest first. Each change goes through `keep`, which
 * writes the list and returns it, so callers can put the result straight into their state.
 */
import { normalizeAppId } from '@/core/normalizeAppId'
import { readItem, writeItem } from '@/core/storage'

const recentAppsLimit = 10

/**
 * Names are normalized before the `Set` removes repeats, and the cut comes last, so duplicates
 * take no place.
 */
const tidy = (appIds: string[]): string[] => [...new Set(appIds.map(normalizeAppId))].slice(0, recentAppsLimit)

function keep(appIds: string[]): string[] {
  writeItem('quorvane_recent_apps', appIds)
  return appIds
}

/** The newest first. */
export const loadRecentApps = (): string[] => keep(tidy(readItem('quorvane_recent_apps')))

export const withRecentApp = (appIds: string[], appId: string): string[] => keep(tidy([appId, ...appIds]))

export const withoutRecentApp = (appIds: string[], appId: string): string[] => keep(appIds.filter((id) => id !== appId))

export const rememberRecentApp = (appId: string): void => void withRecentApp(loadRecentApps(), appId)
