/*
 * Serves the catalog of activities. Which apps exist is fixed by the keys of `activityAppIds`; the
 * store holds only what an administrator of the platform has written about them. Reading and
 * changing both go through `entry`, which gives a bare id where nothing has been written.
 */
import { activityAppIds } from '@/core/activityAppIds'
import type { AppCatalogEntry } from '@/core/records'
import { address, changes, flag, listOf, oneOf, orNull, text, texts } from '../fields'
import { forbidden, Refusal } from '../refusal'
import type { Service } from '../Service'

const builtIn = Object.keys(activityAppIds)

const entryShape = {
  title: text(200),
  bannerTitle: text(200),
  developer: text(200),
  category: oneOf(['productivity', 'entertainment', 'game'], 'productivity'),
  tagline: text(500),
  description: text(10_000),
  overviewLong: text(20_000),
  howToPlay: text(20_000),
  badge: text(100),
  serverCount: text(100),
  iconName: text(100),
  iconBg: text(500),
  iconColor: text(500),
  bannerGradient: text(500),
  bannerImage: orNull(address),
  accentColor: text(500),
  buttonClass: text(500),
  supportedLanguages: texts(100),
  screenshots: listOf(address, 50),
  isPromoted: flag(),
}

export function catalogRoutes({ routes, store }: Service): void {
  /** The page fills in its own words for whatever an entry doesn't say. */
  function entry(id: string): AppCatalogEntry {
    // Checked against the fixed list and not the store, so a stored row whose app was dropped from
    // the list is no longer served.
    if (!builtIn.includes(id)) throw new Refusal(404, 'Aplikasi ini tidak ada.')
    return store.catalog.get(id) ?? { id }
  }

  routes.get('/v1/community/activities/catalog', () => builtIn.map(entry))
  routes.get('/v1/community/activities/catalog/:id', ({ params }) => entry(params.id))

  routes.put('/v1/community/activities/catalog/:id', ({ me, params, body }) => {
    if (me.platformRole !== 'ADMIN' || !builtIn.includes(params.id)) throw forbidden()
    // The sent fields are laid over the present entry, so those left out stay. The first change
    // creates the row.
    return store.catalog.put({ ...entry(params.id), ...changes(body, entryShape) })
  })

  // The page shows its own collection.
  routes.get('/v1/community/youtube/search', () => ({ items: [] }))
}
