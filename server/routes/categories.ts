import { complete, name } from '../fields'
import { Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'

const categoryShape = { id: name(100), colonyId: name(100), name: name() }

export function categoryRoutes({ routes, store, rights, live }: Service): void {
  routes.get('/v1/colony/categories', ({ me, query }) => {
    const colony = rights.colony(me, query('colonyId'), 'belong')
    return store.categories.find({ colonyId: colony.id })
  })

  routes.post('/v1/colony/categories', ({ me, body }) => {
    const category = complete(body, categoryShape)
    if (store.categories.get(category.id)) throw new Refusal(409, 'Kategori ini sudah ada.')
    rights.colony(me, category.colonyId, 'manageChannels')
    return store.categories.add(category)
  })

  /** The two default categories are never posted: the first change creates them. */
  routes.put('/v1/colony/categories/:id', ({ me, params, body }) => {
    const stored = store.categories.get(params.id)
    const category = complete({ ...stored, ...body, id: params.id, ...(stored && { colonyId: stored.colonyId }) }, categoryShape)
    rights.colony(me, category.colonyId, 'manageChannels')
    changeChannelsOf(category.id, { categoryName: category.name })
    return store.categories.put(category)
  })

  routes.delete('/v1/colony/categories/:id', ({ me, params }) => {
    const colonyId = store.categories.get(params.id)?.colonyId ?? store.channels.first({ categoryId: params.id })?.colonyId
    if (colonyId === undefined) return ok
    rights.colony(me, colonyId, 'manageChannels')
    store.categories.remove({ id: params.id })
    changeChannelsOf(params.id, { categoryId: null, categoryName: null })
    return ok
  })

  function changeChannelsOf(categoryId: string, fields: { categoryId?: null; categoryName: string | null }): void {
    for (const channel of store.channels.find({ categoryId })) {
      const changed = store.channels.change(channel, fields)
      live.send(rights.viewersOf(changed), 'COMMUNITY_CHANNEL_UPDATED', changed)
    }
  }
}
