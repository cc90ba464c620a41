import type Database from 'libsql'
import { tooLarge } from '../refusal'

type Row = { id: string }
type Plain = string | number | boolean | null | undefined
/** Values that keys must have; null stands for a missing key too. */
type Where<T> = { [K in keyof T]?: T[K] extends Plain ? T[K] : null }
type After<T> = { key: keyof T & string; value: string }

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
    private readonly noteWritten: (record: string) => void,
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
    return this.select(where, 'ORDER BY seq LIMIT 1')[0]
  }

  /** `after` leaves out those whose `key` isn't greater. */
  find(where: Where<T> = {}, after?: After<T>): T[] {
    return this.select(where, 'ORDER BY seq', after)
  }

  /** The newest first, `limit` of them. */
  latest(where: Where<T>, limit: number): T[] {
    return this.select(where, `ORDER BY seq DESC LIMIT ${limit}`)
  }

  /** The last `limit` up to this value of `key`, itself included, in its order. */
  lastUpTo(where: Where<T>, { key, value }: After<T>, limit: number): T[] {
    const { sql, values } = condition(where)
    const rows = this.prepare(
      `SELECT record FROM ${this.name} WHERE ${sql} AND ${column(key)} <= ? ORDER BY ${column(key)} DESC, seq DESC LIMIT ?`,
    ).all([...values, value, limit])
    return rows.map((row) => JSON.parse((row as { record: string }).record)).reverse()
  }

  /** Those in which this text stands anywhere, for what no key finds. It reads the whole table. */
  naming(text: string): T[] {
    return this.textsNaming(text).map((record) => JSON.parse(record))
  }

  /** The same as they are stored. */
  textsNaming(text: string): string[] {
    const rows = this.prepare(`SELECT record FROM ${this.name} WHERE instr(record, ?) > 0 ORDER BY seq`).all(text)
    return rows.map((row) => (row as { record: string }).record)
  }

  /** The same, of a hundred records at a time: whoever reads all of them lets others in between. */
  *stepsNaming(text: string): Generator<string[]> {
    const { last } = this.prepare(`SELECT max(seq) AS last FROM ${this.name}`).get([]) as { last: number | null }
    const step = this.prepare(`SELECT record FROM ${this.name} WHERE seq > ? AND seq <= ? AND instr(record, ?) > 0`)
    for (let from = 0; from < (last ?? 0); from += 100) {
      yield step.all([from, from + 100, text]).map((row) => (row as { record: string }).record)
    }
  }

  /** No further than `most`, where somebody gives one: a long history is not read to its end. */
  count(where: Where<T>, after?: After<T>, most = -1): number {
    const { sql, values } = condition(where, after)
    const counted = `SELECT 1 FROM ${this.name} WHERE ${sql} LIMIT ?`
    const row = this.prepare(`SELECT count(*) AS total FROM (${counted})`).get([...values, most])
    return (row as { total: number }).total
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
    this.noteWritten(text)
    return text
  }

  private select(where: Where<T>, rest: string, after?: After<T>): T[] {
    const { sql, values } = condition(where, after)
    const rows = this.prepare(`SELECT record FROM ${this.name} WHERE ${sql} ${rest}`).all(values)
    return rows.map((row) => JSON.parse((row as { record: string }).record))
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
