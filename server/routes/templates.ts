/*
 * Lets a colony save itself as a template under a code, and lets whoever knows the code found a
 * new colony from it. The template is stored under the colony's own id, so saving again goes to
 * the same record. Using a code leads to `foundFrom`, which leaves out what strangers shouldn't
 * see and then adds roles, categories and channels in that order. The order matters because
 * channels refer to the new ids of the other two.
 */
import { isOpenToAll } from '@/core/isOpenToAll'
import type { Category } from '@/core/records'
import { complete, name, text } from '../fields'
import { newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredChannel, StoredColony, Template } from '../store/rows'

const templateShape = { name: name(), description: text(2000), code: name(60) }

export function templateRoutes({ routes, store, rights, colonies }: Service): void {
  routes.post('/v1/colony/colonies/:id/template', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageColony')
    const given = complete(body, templateShape)
    const known = store.templates.first({ code: given.code })
    // The template bears the colony's id, so a colony may save again under its own code. Only a
    // code that another colony holds is refused.
    if (known && known.id !== colony.id) throw new Refusal(409, 'Kode template ini sudah dipakai colony lain.')
    store.templates.put({
      id: colony.id,
      ...given,
      defaultPermissions: colony.defaultPermissions,
      roles: store.roles.find({ colonyId: colony.id }),
      categories: store.categories.find({ colonyId: colony.id }),
      channels: store.channels.find({ colonyId: colony.id }),
    })
    const templateSettings = { ...given, lastSyncedAt: new Date().toISOString() }
    colonies.change(me, colony, { templateSettings }, 'TEMPLATE_SYNC')
    return templateSettings
  })

  routes.delete('/v1/colony/colonies/:id/template', ({ me, params }) => {
    const colony = rights.colony(me, params.id, 'manageColony')
    store.templates.remove({ id: colony.id })
    colonies.change(me, colony, { templateSettings: undefined }, 'TEMPLATE_DELETE')
    return ok
  })

  routes.post('/v1/colony/templates/:code/use', ({ me, params, body }) => {
    const template = store.templates.first({ code: params.code })
    if (!template) throw new Refusal(404, 'Template ini tidak dikenal.')
    const { name: wanted } = complete(body, { name: text(100) })
    const { id } = madeOnce(store, me, body, store.colonies, () => foundFrom(template, me, wanted))
    return colonies.answer(rights.colony(me, id, 'belong'), me.id) // whoever repeats it may have left since
  })

  function foundFrom(template: Template, me: Account, wanted: string): StoredColony {
    const { description, defaultPermissions } = template
    // Strangers learn nothing of channels that are private or have become so, nor of categories that hold nothing else.
    const latest = store.colonies.get(template.id)?.defaultPermissions
    // A channel has to be open twice: as it was when the template was saved, and as it is now. One
    // that has been deleted since is judged by its saved copy.
    const channels = template.channels.filter(
      (channel) => isOpenToAll(channel, defaultPermissions) && isOpenToAll(store.channels.get(channel.id) ?? channel, latest),
    )
    const holds = (one: Category) => (channel: StoredChannel) => channel.categoryId === one.id
    // Kept are categories with a channel that passed, and those that were empty from the start. If
    // A held one private channel and B none, A is dropped and B stays.
    const categories = template.categories.filter((one) => channels.some(holds(one)) || !template.channels.some(holds(one)))
    const colony = colonies.found(me, { name: wanted || template.name, description, defaultPermissions })

    // The copies get ids of their own; what named a member of the old colony stays behind. A colony's first categories
    // are known by the colony's id: a copy under another name would stand beside two empty ones.
    const copied = [...template.roles, ...categories, ...channels]
    // With colony ids `c1` and `c2`, the id `x_c1` becomes `x_c2`. The rest get an empty string,
    // which `renewed` takes as a sign to make a new id.
    const newIds = new Map(copied.map(({ id }) => [id, id.endsWith(template.id) ? id.replace(template.id, colony.id) : '']))
    const place = { colonyId: colony.id }
    const renewed = (id: string, kind: string): string => {
      const fresh = newIds.get(id) || newId(kind)
      newIds.set(id, fresh)
      return fresh
    }
    for (const role of template.roles) store.roles.add({ ...role, ...place, id: renewed(role.id, 'role') })
    for (const category of categories) store.categories.add({ ...category, ...place, id: renewed(category.id, 'cat') })
    for (const channel of channels) {
      // The categories already have their new ids here. A category id that wasn't copied becomes
      // null, so that no channel points into the old colony.
      const categoryId = channel.categoryId && (newIds.get(channel.categoryId) || null)
      // A role that was copied is named by its new id. An id that isn't among the copies stays as
      // it is.
      const permissionOverwrites = channel.permissionOverwrites
        .filter((overwrite) => overwrite.type === 'role')
        .map((overwrite) => ({ ...overwrite, id: newIds.get(overwrite.id) || overwrite.id }))
      store.channels.add({ ...channel, ...place, hubId: colony.id, id: renewed(channel.id, 'ch'), categoryId, permissionOverwrites })
    }
    return colony
  }
}
