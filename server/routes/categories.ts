import type { Category } from '@/core/records'
import type { UnknownRecord } from '@/core/shapes'
import { complete, name } from '../fields'
import { isPlainId, newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account } from '../store/rows'

const categoryShape = { id: name(100), colonyId: name(100), name: name() }

export function categoryRoutes({ routes, store, rights, live }: Service): void {
  routes.get('/v1/colony/categories', ({ me, query }) => {
    const colony = rights.colony(me, query('colonyId'), 'belong')
    return store.categories.find({ colonyId: colony.id })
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
