import { type ActivityPickerApp, activityPickerApps } from '@/core/expressions/activityPickerApps'
import type { AppCatalogEntry } from '@/core/records'
import { loadList } from '@/core/services/answers'
import { given } from '@/core/shapes'

export type ActivityApp = Pick<ActivityPickerApp, 'id' | 'title' | 'developer'> & { description: string }

const anyApp = { title: 'Community App', developer: 'Pengembang Quorvane', description: '' }

/** What people can start together. The service need not say more than an id of the activities that are known here. */
export async function getApps(): Promise<readonly ActivityApp[]> {
  const entries = await loadList<AppCatalogEntry>('/v1/community/activities/catalog')
  if (!entries?.length) return activityPickerApps
  return entries.map(({ id, title, developer, description }) => {
    const known = activityPickerApps.find((app) => app.id === id)
    return { ...anyApp, ...known, ...given({ title, developer, description }), id }
  })
}
