/**
 * How a text reads in Indonesian and in English. An empty one reads as the text itself does:
 *
 *   Batal: ['', 'Cancel'],                       an Indonesian source: only the English differs
 *   'Save changes': ['Simpan perubahan'],        an English source: only the Indonesian differs
 *   Quest: ['Misi', 'Quests'],                   both differ
 *   Menu: [],                                    reads the same in both
 *
 * Placeholders stand in double braces, the same ones on all sides: `{{count}} of {{total}}`. Where `count` is 1, `day{{s}}`
 * reads "day".
 */
export type Rows = Readonly<Record<string, readonly [indonesian?: string, english?: string]>>
type EnglishHalf = () => Promise<{ default: Rows }>

const indonesian = new Map<string, string>()
const english = new Map<string, string>()
const halvesToCome = new Set<EnglishHalf>()
let readLocale = 'id'

function addRows(rows: Rows): void {
  for (const [text, [inIndonesian, inEnglish]] of Object.entries(rows)) {
    if (inIndonesian) indonesian.set(text, inIndonesian)
    if (inEnglish) english.set(text, inEnglish)
  }
}

/** The texts of a feature. A build takes the English ones out and hands in where they lie: only those who read them load them. */
export function defineTexts<R extends Rows>(rows: R, englishHalf?: EnglishHalf): R {
  addRows(rows)
  if (englishHalf) halvesToCome.add(englishHalf)
  return rows
}

/** Loads what is missing of the language that is read, so that nothing shows in another one first. */
export async function loadTexts(locale = readLocale): Promise<void> {
  readLocale = locale
  if (locale !== 'en') return
  const load = async (half: EnglishHalf) => {
    addRows((await half()).default)
    halvesToCome.delete(half)
  }
  await Promise.all([...halvesToCome].map(load))
}

export const textsIn = (locale: string): ReadonlyMap<string, string> => (locale === 'en' ? english : indonesian)
