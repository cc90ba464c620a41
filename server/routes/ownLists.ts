/*
 * Serves lists that each belong to one account through a single generic set of routes. `serve` is
 * called once per list with a path, a table and two readers, one for a complete new record and one
 * for the fields that may change later. The owner's id is added when a record is stored, left out
 * of the answers, and compared on reading and writing, so people reach only their own rows.
 */
import type { ConnectedAccount, RegisteredGame } from '@/core/records'
import type { UnknownRecord } from '@/core/shapes'
import { changes, complete, flag, name, text } from '../fields'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'

const gameShape = { id: name(100), name: name(200), enabled: flag(true), icon: text(2000) }
const connectionShape = {
  id: name(100),
  platformId: name(100),
  accountName: name(200),
  platformName: text(200),
  icon: text(2000),
  displayOnProfile: flag(true),
  displayStatus: flag(true),
}

type Own<T> = T & { userId: string }
/** What a list needs of its table. */
type OwnRecords<T> = {
  get(id: string): Own<T> | undefined
  find(where: { userId: string }): Own<T>[]
  add(record: Own<T>): unknown
  change(record: Own<T>, changes: Partial<T>): Own<T>
  remove(where: { id: string; userId: string }): number
}
type Reader<T> = (body: UnknownRecord) => T

/** Lists that belong to one person alone: games, linked accounts, authorised apps. */
export function ownListRoutes({ routes, store }: Service): void {
  function serve<T extends { id: string }>(path: string, records: OwnRecords<T>, read: Reader<T>, readChanges: Reader<Partial<T>>): void {
    routes.get(path, ({ me }) => records.find({ userId: me.id }).map(({ userId, ...record }) => record))

    routes.delete(`${path}/:id`, ({ me, params }) => {
      // The owner is part of the condition: a foreign or unknown id removes nothing and still gets
      // ok, just as a repeated delete does.
      records.remove({ id: params.id ?? '', userId: me.id })
      return ok
    })

    routes.post(path, ({ me, body }) => {
      const record = read(body)
      // Ids come from the client and are shared by all owners of the table, so an id held by
      // somebody else is a conflict. A repeat by the owner leaves the stored row as it was.
      const known = records.get(record.id)
      if (known && known.userId !== me.id) throw new Refusal(409, 'Id ini sudah dipakai.')
      if (!known) records.add({ ...record, userId: me.id }) // else the first answer was lost on its way
      return record
    })

    routes.put(`${path}/:id`, ({ me, params, body }) => {
      const record = records.get(params.id ?? '')
      if (record?.userId !== me.id) throw forbidden('Data ini sudah tidak ada.')
      const { userId, ...changed } = records.change(record, readChanges(body))
      return changed
    })
  }

  // No outside app can ask for access here.
  routes.get('/v1/community/apps', () => [])
  routes.delete('/v1/community/apps/:id', () => ok)

  // The second reader names `enabled` alone, so a game's id, name and icon stay as they were first
  // sent.
  serve<RegisteredGame>(
    '/v1/community/games',
    store.games,
    (body) => complete(body, gameShape),
    (body) => changes(body, { enabled: flag() }),
  )
  serve<ConnectedAccount>(
    '/v1/community/connections',
    store.connections,
    (body) => complete(body, connectionShape),
    (body) => changes(body, { displayOnProfile: flag(), displayStatus: flag() }),
  )
}
