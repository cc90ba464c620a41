import { apiClient, apiPath } from '@/core/http'
import type { AppCatalogEntry } from '@/core/records'
import { loadList, type Refused, refused, write } from '@/core/services/answers'
import { hasId } from '@/core/shapes'
import type { ActivityApp } from './ActivityApp'
import { builtInApps } from './builtInApps'
import { resolveAppIcon } from './resolveAppIcon'

/** What an app shows of which nobody has said more. */
const anyApp = {
  title: 'Community App',
  developer: 'Pengembang Quorvane',
  category: 'productivity',
  bannerImage: null,
  tagline: '',
  description: '',
  accentColor: '#6366f1',
  supportedLanguages: ['Bahasa Indonesia', 'English (US)'],
  screenshots: [],
  howToPlay: '',
} satisfies Partial<ActivityApp>

/** These may be missing on purpose. */
const optional = ['bannerImage', 'bannerTitle', 'badge', 'isPromoted']
/** On its own page an app may be without these: an administrator has emptied them. */
const emptied = ['tagline', 'description', 'overviewLong', 'howToPlay']

/** What the service leaves empty is known here. */
function complete(entry: AppCatalogEntry, mayBeEmpty: string[] = []): ActivityApp {
  const known = builtInApps.find(({ id }) => id === entry.id)
  const isSaid = ([name, value]: [string, unknown]) =>
    Boolean(value) || optional.includes(name) || (value === '' && mayBeEmpty.includes(name))
  const said = Object.fromEntries(Object.entries(entry).filter(isSaid)) as AppCatalogEntry
  const description = said.description ?? known?.description ?? ''
  const bannerTitle = said.title && said.title !== known?.title ? said.title.toUpperCase() : known?.bannerTitle // of the new name
  return { ...anyApp, overviewLong: description, ...known, bannerTitle, ...said, icon: resolveAppIcon(entry.id, entry.iconName) }
}

export const appsApi = {
  /** The service's catalogue; the built-in apps while there is none. */
  async getApps(): Promise<readonly ActivityApp[]> {
    const entries = await loadList<AppCatalogEntry>('/v1/community/activities/catalog')
    return entries?.length ? entries.map((entry) => complete(entry)) : builtInApps
  },

  async getAppById(id: string): Promise<ActivityApp | undefined> {
    const entry = await apiClient.get(apiPath`/v1/community/activities/catalog/${id}`)
    return hasId<AppCatalogEntry>(entry) ? complete(entry, emptied) : builtInApps.find((app) => app.id === id)
  },

  /** For service administrators. It counts once the service has answered with the entry. */
  async updateApp(id: string, changes: Partial<Omit<AppCatalogEntry, 'id'>>): Promise<{ success: true } | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/community/activities/catalog/${id}`, changes)
    return refusal ?? (hasId(answer) ? { success: true } : refused())
  },
}
