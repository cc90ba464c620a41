import { app } from './app'
import { assistant } from './assistant'
import { chat } from './chat'
import { colonies } from './colonies'
import { colonySettings } from './colonySettings'
import { composer } from './composer'
import { core } from './core'
import { inbox } from './inbox'
import { kit } from './kit'
import type { Rows } from './rows'

/**
 * Both languages come from one table for each area of the product, written by whoever builds its screens:
 *
 *   Batal: ['', 'Cancel'],                       an Indonesian source: only the English differs
 *   'Save changes': ['Simpan perubahan'],        an English source: only the Indonesian differs
 *   Quest: ['Misi', 'Quests'],                   both differ
 *
 * Placeholders stand in double braces, the same ones on all sides: `{{count}} of {{total}}`. A text that reads the same in both
 * languages has no row and stands in `same.ts`; `translations.test.ts` finds every text that is in neither. A text that several
 * areas show has one row, in `kit.ts`.
 */
export const areas: Record<string, Rows> = { core, kit, chat, composer, colonies, colonySettings, inbox, assistant, app }

const tableOf = (language: 0 | 1): ReadonlyMap<string, string> =>
  new Map(Object.values(areas).flatMap((rows) => Object.entries(rows).map(([source, row]) => [source, row[language] || source] as const)))

export const idTranslations = tableOf(0)
export const enTranslations = tableOf(1)
export const translations = { id: idTranslations, en: enTranslations }
