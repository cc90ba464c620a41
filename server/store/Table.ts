import type Database from 'libsql'
import { tooLarge } from '../refusal'

type Row = { id: string }
type Plain = string | number | boolean | null | undefined
/** Values that keys must have; null stands for a missing key too. */
type Where<T> = { [K in keyof T]?: T[K] extends Plain ? T[K] : null }
type After<T> = { key: keyof T & string; value: string }
/** Is told of every record that is written, and of each list before it is read: how many octets it has. */
type Watch = { written(record: string): void; reading(octets: number): void }

/** In octets: what is read between two pauses, and of a list that others fill. */
const [portion, longestHistory] = [2_000_000, 20_000_000]
const endOfTime = '~' // follows every date

/**
 * Records of one kind, each kept whole as JSON and found by any of its plain keys. `indexes` only says what must be
 * found fast. Lists come in the order in which the records were added.
 */
export class Table<T extends Row> {
  constructor(
    private readonly db: Database.Database,
    private readonly name: string,
    indexes: string[][],
    /** In characters. All requests wait while one record is read. */
    private readonly largest: number,
    private readonly watch: Watch,
  ) {
    db.exec(`CREATE TABLE IF NOT EXISTS ${name} (seq INTEGER PRIMARY KEY, id TEXT NOT NULL UNIQUE, record TEXT NOT NULL)`)
    for (const keys of indexes) {
      db.exec(`CREATE INDEX IF NOT EXISTS ${name}_${keys.join('_')} ON ${name} (${keys.map(column).join(', ')})`)
    }
  }

  get(id: string): T | undefined {
    return this.first({ id } as Where<T>)
  }

  first(where: Where<T>): T | undefined {
    const { sql, values } = condition(where)
    const row = this.prepare(`SELECT record FROM ${this.name} WHERE ${sql} ORDER BY seq LIMIT 1`).get(values)
    return row && JSON.parse((row as { record: string }).record)
  }

  /** `after` leaves out those whose `key` isn't greater. */
  find(where: Where<T> = {}, after?: After<T>): T[] {
    const { sql, values } = condition(where, after)
    return this.list(`${sql} ORDER BY seq`, values)
  }

  /** Those with one of these ids. */
  among(ids: string[]): T[] {
    return this.list('id IN (SELECT value FROM json_each(?)) ORDER BY seq', [JSON.stringify(ids)])
  }

  /** The newest first, `limit` of them. */
  latest(where: Where<T>, limit: number): T[] {
    const { sql, values } = condition(where)
    return this.list(`${sql} ORDER BY seq DESC LIMIT ?`, [...values, limit])
  }

  /** The last `limit` in the order of this date, none later than `upTo`. */
  lastBy(date: keyof T & string, where: Where<T>, limit: number, upTo?: string): T[] {
    const { sql, values } = condition(where)
    const key = column(date)
    return this.list(`${sql} AND ${key} <= ? ORDER BY ${key} DESC, seq DESC LIMIT ?`, [...values, upTo || endOfTime, limit]).reverse()
  }

  /** The newest first, of a list that others fill: it ends where it gets too long to be read in one go, instead of being refused. */
  history(where: Where<T>): T[] {
    const { sql, values } = condition(where)
    const sizes = `SELECT seq, octet_length(record) AS size FROM ${this.name} WHERE ${sql}`
    const sums = `SELECT seq, sum(size) OVER (ORDER BY seq DESC) AS total FROM (${sizes})`
    const found = this.prepare(`SELECT min(seq) AS first FROM (${sums}) WHERE total <= ${longestHistory}`).get(values)
    const { first } = found as { first: number | null }
    return first === null ? [] : this.list(`${sql} AND seq >= ? ORDER BY seq DESC`, [...values, first])
  }

  /** As it is stored, but for one key: it never becomes a text here. */
  bytes(where: Where<T>, without: keyof T & string): Uint8Array | undefined {
    const { sql, values } = condition(where)
    const record = `json_remove(record, '$.${without}')`
    const row = this.prepare(`SELECT CAST(${record} AS BLOB) AS bytes FROM ${this.name} WHERE ${sql}`).get(values)
    return (row as { bytes: Uint8Array } | undefined)?.bytes
  }

  /** The newest first. */
  ids(where: Where<T>): string[] {
    const { sql, values } = condition(where)
    const row = this.prepare(`SELECT json_group_array(id ORDER BY seq DESC) AS ids FROM ${this.name} WHERE ${sql}`).get(values)
    return JSON.parse((row as { ids: string }).ids)
  }

  /** The newest first, one at a time: so no list is too long to be gone through. */
  *each(where: Where<T>): Generator<T> {
    for (const id of this.ids(where)) {
      const record = this.first({ ...where, id })
      if (record) yield record
    }
  }

  /** Only these keys of each, which hold texts: the records themselves may be long. */
  pick<K extends keyof T & string>(keys: K[], where: Where<T>, after?: After<T>): Pick<T, K>[] {
    const { sql, values } = condition(where, after)
    const parts = keys.map((key) => `'${key}', ${column(key)}`).join(', ')
    const row = this.prepare(`SELECT json_group_array(json_object(${parts})) AS list FROM ${this.name} WHERE ${sql}`).get(values)
    return JSON.parse((row as { list: string }).list)
  }

  /** Those in which this text stands anywhere, for what no key finds. It reads the whole table. */
  *naming(text: string): Generator<T> {
    for (const records of this.textsNaming(text)) for (const record of records) yield JSON.parse(record)
  }

  /** The same as they are stored, from a few megabytes at a time: whoever reads all of them lets others in between. */
  *textsNaming(text: string): Generator<string[]> {
    const sizes = `SELECT seq, octet_length(record) AS size FROM ${this.name} WHERE seq > ? ORDER BY seq LIMIT 10000`
    const sums = `SELECT seq, sum(size) OVER (ORDER BY seq) - size AS before FROM (${sizes})`
    const end = this.prepare(`SELECT max(seq) AS last FROM (${sums}) WHERE before < ${portion}`)
    const step = this.prepare(`SELECT record FROM ${this.name} WHERE seq > ? AND seq <= ? AND instr(record, ?) > 0 ORDER BY seq`)
    const endAfter = (from: number) => (end.get([from]) as { last: number | null }).last
    let from = 0
    for (let last = endAfter(from); last !== null; last = endAfter(from)) {
      yield step.all([from, last, text]).map((row) => (row as { record: string }).record)
      from = last
    }
  }

  /** No further than `most`, where somebody gives one: a long history is not read to its end. */
  count(where: Where<T>, after?: After<T>, most = -1): number {
    const { sql, values } = condition(where, after)
    const counted = `SELECT 1 FROM ${this.name} WHERE ${sql} LIMIT ?`
    const row = this.prepare(`SELECT count(*) AS total FROM (${counted})`).get([...values, most])
    return (row as { total: number }).total
  }

  size(where: Where<T>): { count: number; octets: number } {
    const { sql, values } = condition(where)
    const sizes = `SELECT count(*) AS count, total(octet_length(record)) AS octets FROM ${this.name} WHERE ${sql}`
    return this.prepare(sizes).get(values) as { count: number; octets: number }
  }

  add(record: T): T {
    this.prepare(`INSERT INTO ${this.name} (id, record) VALUES (?, ?)`).run([record.id, this.written(record)])
    return record
  }

  /** Adds the record or takes the place of the one with its id. */
  put(record: T): T {
    this.prepare(`INSERT INTO ${this.name} (id, record) VALUES (?, ?) ON CONFLICT (id) DO UPDATE SET record = excluded.record`).run([
      record.id,
      this.written(record),
    ])
    return record
  }

  change<R extends T>(record: R, changes: Partial<T>): R {
    const changed = { ...record, ...changes }
    this.prepare(`UPDATE ${this.name} SET record = ? WHERE id = ?`).run([this.written(changed), record.id])
    return changed
  }

  /** Answers how many went. An empty condition is refused: nothing here empties a table. */
  remove(where: Where<T>): number {
    const { sql, values } = condition(where)
    if (values.length === 0) throw new Error(`Nothing says which ${this.name} to remove`)
    return this.prepare(`DELETE FROM ${this.name} WHERE ${sql}`).run(values).changes
  }

  private written(record: T): string {
    const text = JSON.stringify(record)
    if (text.length > this.largest) throw tooLarge()
    this.watch.written(text)
    return text
  }

  /** All in one text: so it is read in less time. `which`: the condition, with the order and what limits it. */
  private list(which: string, values: unknown[]): T[] {
    const from = `FROM ${this.name} WHERE ${which}`
    const sizes = `SELECT octet_length(record) AS size ${from}`
    const { octets } = this.prepare(`SELECT total(size) AS octets FROM (${sizes})`).get(values) as { octets: number }
    if (octets === 0) return []
    this.watch.reading(octets)
    const row = this.prepare(`SELECT '[' || group_concat(record) || ']' AS list FROM (SELECT record ${from})`).get(values)
    return JSON.parse((row as { list: string }).list)
  }

  private readonly statements = new Map<string, ReturnType<Database.Database['prepare']>>()
  private prepare(sql: string) {
    const known = this.statements.get(sql) ?? this.db.prepare(sql)
    this.statements.set(sql, known)
    return known
  }
}

const column = (key: string): string => (key === 'id' ? 'id' : `record ->> '${key}'`)

function condition(where: object, after?: { key: string; value: string }): { sql: string; values: unknown[] } {
  const entries = Object.entries(where)
  const tests = entries.map(([key]) => `${column(key)} IS ?`)
  const values = entries.map(([, value]) => plain(value))
  if (!after) return { sql: tests.join(' AND ') || 'TRUE', values }
  return { sql: [...tests, `${column(after.key)} > ?`].join(' AND '), values: [...values, after.value] }
}

// The database binds neither booleans nor undefined.
const plain = (value: unknown) => (typeof value === 'boolean' ? Number(value) : (value ?? null))
