import type { Category } from '@/core/records'
import type { UnknownRecord } from '@/core/shapes'
import { complete, name } from '../fields'
import { isPlainId, newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredChannel } from '../store/rows'

const categoryShape = { id: name(100), colonyId: name(100), name: name() }

/** What names no category stands in one of those that the page gives every colony. */
const placeOf = ({ categoryId, type, colonyId }: StoredChannel): string =>
  categoryId || `cat_${type === 'announcement' ? 'text' : type === 'stage' ? 'voice' : type}_${colonyId}`

export function categoryRoutes({ routes, store, rights, channels, live }: Service): void {
  routes.get('/v1/colony/categories', ({ me, query }) => {
    const { id: colonyId } = rights.colony(me, query('colonyId'), 'belong')
    const filled = new Set(store.channels.find({ colonyId }).map(placeOf))
    const seen = new Set(channels.visibleTo(me.id, colonyId).map(placeOf))
    // What a category is called says what is private in it, too. One without a name has been deleted.
    return store.categories.find({ colonyId }).filter(({ id, name }) => !name || seen.has(id) || !filled.has(id))
  })

  /** The page gives every colony two categories without asking: their ids belong to the colony that they name. */
  const colonyOf = (categoryId: string): string | undefined =>
    /^cat_(?:text|voice)_(.+)$/.exec(categoryId)?.[1] ?? store.categories.get(categoryId)?.colonyId

  function make(me: Account, body: UnknownRecord): Category {
    const given = complete(body, categoryShape)
    const category = isPlainId(given.id) ? given : { ...given, id: newId('cat') }
    const colonyId = colonyOf(category.id) ?? category.colonyId
    rights.colony(me, colonyId, 'manageChannels')
    if (colonyId !== category.colonyId || store.categories.get(category.id)) throw new Refusal(409, 'Kategori ini sudah ada.')
    return store.categories.add(category)
  }

  routes.post('/v1/colony/categories', ({ me, body }) => {
    const category = madeOnce(store, me, body, store.categories, () => make(me, body))
    rights.colony(me, category.colonyId, 'belong') // whoever repeats it may have left since
    return category
  })

  /** The two default categories are never posted: the first change creates them. */
  routes.put('/v1/colony/categories/:id', ({ me, params: { id }, body }) => {
    const category = complete({ ...store.categories.get(id), ...body, id, colonyId: colonyOf(id) ?? body.colonyId }, categoryShape)
    rights.colony(me, category.colonyId, 'manageChannels')
    changeChannelsOf(category, { categoryName: category.name })
    return store.categories.put(category)
  })

  routes.delete('/v1/colony/categories/:id', ({ me, params: { id } }) => {
    const colonyId = colonyOf(id)
    if (colonyId === undefined) return ok
    rights.colony(me, colonyId, 'manageChannels')
    // Every page shows the two of the beginning, unless one stands here without a name.
    if (/^cat_(?:text|voice)_/.test(id)) store.categories.put({ id, colonyId, name: '' })
    else store.categories.remove({ id })
    changeChannelsOf({ id, colonyId }, { categoryId: null, categoryName: null })
    return ok
  })

  function changeChannelsOf(category: Pick<Category, 'id' | 'colonyId'>, fields: { categoryId?: null; categoryName: string | null }): void {
    const viewersOf = rights.viewersIn(category.colonyId)
    for (const channel of store.channels.find({ colonyId: category.colonyId, categoryId: category.id })) {
      const changed = store.channels.change(channel, fields)
      live.send(viewersOf(changed), 'COMMUNITY_CHANNEL_UPDATED', changed)
    }
  }
}
