/*
 * Gives two words another reading in both languages: `Server` shows as "Colony" in either, `Quest`
 * as "Misi" or "Quests".
 */
import type { Rows } from './rows'

export const core: Rows = {
  Server: ['Colony', 'Colony'],
  Quest: ['Misi', 'Quests'],
}
