import { fixedProfanityWords } from './fixedProfanityWords'
import type { SafetySettings } from './records'

/** What a colony's members may not write, in the order in which it is looked for. */
export function blockedPhrases({ autoMod }: SafetySettings): string[] {
  const { blockEveryoneMentions, customBlocklist, blockSevereProfanity } = autoMod
  const mentions = blockEveryoneMentions ? ['@everyone', '@here'] : []
  return [...mentions, ...customBlocklist, ...(blockSevereProfanity ? fixedProfanityWords : [])].filter(Boolean)
}

/** The first of these phrases that stands in a text, in letters of any size. */
export function findPhrase(text: string, phrases: string[]): string | undefined {
  const lowerCased = text.toLowerCase()
  return phrases.find((phrase) => lowerCased.includes(phrase.toLowerCase()))
}
