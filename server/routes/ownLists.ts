import type { Service } from '../createService'
import { type Body, changes, complete, flag, name, type Shape, text } from '../fields'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Table } from '../store/Table'

const gameShape = { id: name(100), name: name(200), verified: flag(), lastPlayed: text(100), enabled: flag(true), icon: text(2000) }
const connectionShape = {
  id: name(100),
  platformId: name(100),
  accountName: name(200),
  platformName: text(200),
  icon: text(2000),
  displayOnProfile: flag(true),
  displayStatus: flag(true),
}

/** Lists that belong to one person alone: games, linked accounts, authorised apps. */
export function ownListRoutes({ routes, store }: Service): void {
  function serve<S extends Shape & { id: unknown }>(
    path: string,
    table: Table<Body<S> & { id: string; userId: string }>,
    shape: S,
    changeable: Shape,
  ) {
    routes.get(path, ({ me }) => table.find({ userId: me.id } as object).map(({ userId, ...record }) => record))

    routes.post(path, ({ me, body }) => {
      const given = complete(body, shape) as Body<S> & { id: string }
      if (table.get(given.id)) throw new Refusal(409, 'Id ini sudah dipakai.')
      table.add({ ...given, userId: me.id })
      return given
    })

    routes.put(`${path}/:id`, ({ me, params, body }) => {
      const record = table.get(params.id ?? '')
      if (record?.userId !== me.id) throw forbidden('Data ini sudah tidak ada.')
      const { userId, ...changed } = table.change(record, changes(body, changeable) as object)
      return changed
    })
    remove(path, table)
  }

  function remove(path: string, table: { remove(where: object): number }) {
    routes.delete(`${path}/:id`, ({ me, params }) => {
      table.remove({ id: params.id, userId: me.id })
      return ok
    })
  }

  serve('/v1/community/games', store.games, gameShape, { enabled: flag() })
  serve('/v1/community/connections', store.connections, connectionShape, { displayOnProfile: flag(), displayStatus: flag() })

  routes.get('/v1/community/apps', ({ me }) => store.authorizedApps.find({ userId: me.id }).map(({ userId, ...app }) => app))
  remove('/v1/community/apps', store.authorizedApps)
}
