import { fixedProfanityWords } from './fixedProfanityWords'
import type { SafetySettings } from './records'

/** What a colony's members may not write, in the order in which it is looked for. */
export function blockedPhrases({ autoMod }: SafetySettings): string[] {
  const { blockEveryoneMentions, customBlocklist, blockSevereProfanity } = autoMod
  const mentions = blockEveryoneMentions ? ['@everyone', '@here'] : []
  return [...mentions, ...customBlocklist, ...(blockSevereProfanity ? fixedProfanityWords : [])].filter(Boolean)
}

const plain = (text: string): string => text.toLowerCase().replace(/\s+/g, ' ')

/** The first of these phrases that stands in a text, in letters of any size and with any white space between its words. */
export function findPhrase(text: string, phrases: string[]): string | undefined {
  const searched = plain(text)
  return phrases.find((phrase) => searched.includes(plain(phrase)))
}
