/**
 * The records that the page and the service share, by area.
 *
 * - The types that end in `Record` are what the service answers, complete. What the page holds may come from an older
 *   cache or have been made here, so there only the identity is certain: `Known<T, 'id'>`.
 * - A comment names who gets a field or a record: "Self" is the person it belongs to, "Admins" are those of the colony.
 *   Without a name everybody gets it who sees the record. "The caller" is whoever the answer goes to.
 * - **A field's name means one type in all records.** Whatever arrives is mended by the names of its fields
 *   (`mendFields.ts`): `target` is a number, so a text in a field of that name would arrive as 0. A field that the table
 *   there lacks, or knows as another type, doesn't compile; a new record joins `AnyRecord`.
 */
export type * from './account'
export type * from './apps'
export type * from './assistant'
export type * from './channels'
export type * from './colonies'
export type * from './colonySettings'
export type * from './colonyStatistics'
export type * from './expressions'
export type * from './known'
export type * from './messages'
export type * from './people'
export type * from './planning'
