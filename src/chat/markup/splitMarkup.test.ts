/*
 * Checks splitMarkup by writing its pieces in a short notation, such as `<b tebal>` for bold, so
 * that one string shows both the kinds and their limits.
 */
import { expect, test } from 'vitest'
import { splitMarkup } from './splitMarkup'

/**
 * Mentions and links are missing here because show handles them itself.
 */
const marks = { text: (text: string) => text, bold: (text: string) => `<b ${text}>`, code: (text: string) => `<code ${text}>` }
const show = (line: string) =>
  splitMarkup(line)
    .map(({ kind, text }) => (kind === 'mention' ? `<${text}>` : kind === 'link' ? `<a ${text}>` : marks[kind](text)))
    .join('')

test.each([
  ['**tebal** biasa `kode`', '<b tebal> biasa <code kode>'],
  ['**** dan ``', '**** dan ``'],
  ['**belum selesai', '**belum selesai'],
  ['**halo @ayu**', '<b halo @ayu>'],
  ['`**bukan tebal**`', '<code **bukan tebal**>'],
  ['tulis ke ayu@contoh.id', 'tulis ke ayu<@contoh.id>'],
  ['halo @bagas.w. Sudah?', 'halo <@bagas.w.> Sudah?'],
  ['(lihat https://contoh.id/a?b=1)', '(lihat <a https://contoh.id/a?b=1)>'],
  ['javascript:alert(1) ftp://contoh.id', 'javascript:alert(1) ftp://contoh.id'],
  ['<img src=x onerror=alert(1)>', '<img src=x onerror=alert(1)>'],
  ['', ''],
])('%s', (line, shown) => expect(show(line)).toBe(shown))
