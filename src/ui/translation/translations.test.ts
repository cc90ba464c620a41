// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { describe, expect, test } from 'vitest'
import { anyReads } from './anyReads'
import { defineTexts } from './defineTexts'
import { readTable } from './halvedTexts'
import { translateIfKnown, translatorFor } from './translate'

const source = join(import.meta.dirname, '../..')
/**
 * The pattern wants a separator before the name, so only files called exactly `texts.ts` in some
 * folder below count, and `defineTexts.ts` does not.
 */
const tables = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter((file) => /\/texts\.ts$/.test(file))
const rows = tables.flatMap((table) =>
  readTable(table, readFileSync(join(source, table), 'utf8')).rows.map(([text, row]) => ({ table, text, row })),
)

test('a text has one row, which keeps the placeholders', () => {
  // `{{s}}` is left out, since the translator fills it from `count`: `{{count}} hari` and
  // `{{count}} day{{s}}` both give `{{count}}`. Sorting lets a language put its placeholders in
  // another order.
  const placeholders = (text: string) => (text.match(/\{\{(?!s\})\w+\}\}/g) ?? []).toSorted().join()
  // Comparing table paths with `>` reports a pair once, from the path that sorts first. An empty
  // text stands for the source, so its placeholders aren't compared.
  const faults = rows.flatMap(({ table, text, row }) => [
    ...rows
      .filter((other) => other.text === text && other.table > table)
      .map((other) => `${text}: stands in ${table} and in ${other.table}`),
    ...row.flatMap((shown) => (shown && placeholders(shown) !== placeholders(text) ? [`${text}: other placeholders in ${shown}`] : [])),
    ...row.flatMap((shown) => (shown === text ? [`${text}: says itself again`] : [])),
  ])
  expect(faults).toEqual([])
})

describe('t', () => {
  const id = translatorFor('id')
  const en = translatorFor('en')
  // `id` and `en` already exist here: they look a text up in their map at each call, so rows
  // defined later are found too.
  defineTexts({
    Batal: ['', 'Cancel'],
    dnd: ['jangan ganggu', 'do not disturb'],
    '{{count}} hari': ['', '{{count}} day{{s}}'],
    '{{count}} of {{total}} enabled': ['{{count}} dari {{total}} aktif'],
  })

  test('shows each language, and a text without a row as it is written', () => {
    expect([id('Batal'), en('Batal'), id('dnd'), en('dnd')]).toEqual(['Batal', 'Cancel', 'jangan ganggu', 'do not disturb'])
    // Every locale but `en` gets the Indonesian translator.
    expect(translatorFor('fr')('dnd')).toBe('jangan ganggu')
    // A plain object would answer the first two with what it inherits; a text without a row must
    // come back unchanged.
    for (const text of ['constructor', '__proto__', 'Belum ada baris']) expect(translateIfKnown(text, en)).toBe(text)
  })

  test('says in which form a time of day is read: as the language has it, or as the reader wants it', () => {
    // Each entry pairs Indonesian with English. Only `auto` differs between them: 24 hours for the
    // one, 12 for the other.
    const forms = (['auto', '12h', '24h'] as const).map(
      (time) => `${translatorFor('id', time)('HH:mm')} ${translatorFor('en', time)('HH:mm')}`,
    )
    expect(forms).toEqual(['HH:mm h:mm A', 'h:mm A h:mm A', 'HH:mm HH:mm'])
  })

  // Values are filled in one after the other, so a `{{total}}` that came in as `count` is itself
  // replaced by 5. Null and undefined become empty, while a name that isn't passed keeps its
  // braces.
  test.each([
    [{ count: 3, total: 5 }, '3 dari 5 aktif'],
    [{ count: '$&', total: "$' $$" }, "$& dari $' $$ aktif"],
    [{ count: null, total: undefined }, ' dari  aktif'],
    [{ count: '{{total}}', total: 5 }, '5 dari 5 aktif'],
    [{ count: 0 }, '0 dari {{total}} aktif'],
  ])('fills placeholders from %o', (values, shown) => expect(id('{{count}} of {{total}} enabled', values)).toBe(shown))

  // Only a count that reads `1` drops the `s`, whether number or string; 21 keeps it.
  test('counts one thing as one', () =>
    expect([0, 1, '1', 21].map((count) => translateIfKnown('{{count}} hari', en, { count }))).toEqual([
      '0 days',
      '1 day',
      '1 day',
      '21 days',
    ]))

  test('a search finds a text by what is shown, and by what is written', () =>
    expect(['cancel', 'batal', 'misi'].map((wanted) => anyReads(['Batal'], wanted, en))).toEqual([true, true, false]))
})
