/*
 * Checks a text against the mention rule, the colony's own phrases and the fixed profanity list,
 * in that order, and returns the reason for the first match.
 */
import { findPhrase } from '@/core/blockedPhrases'
import { fixedProfanityWords } from '@/core/fixedProfanityWords'
import type { Translate } from '@/ui/translation/translate'
import type { SafetyFields } from './safetyFields'

/** Why automatic moderation would hold a message back; the empty text when it lets it through. */
export function testAutoMod(text: string, rules: SafetyFields, t: Translate): string {
  if (rules.blockEveryoneMentions && findPhrase(text, ['@everyone', '@here'])) {
    return t('Penyebutan @everyone atau @here diblokir oleh aturan AutoMod.')
  }
  // The colony's phrases have no switch: they count whenever there are some. Empty entries are
  // dropped before the search.
  const phrase = findPhrase(text, rules.customBlocklist.filter(Boolean))
  if (phrase) return t('Ditemukan kata/frasa terlarang ("{{phrase}}").', { phrase })
  if (rules.blockSevereProfanity && findPhrase(text, fixedProfanityWords)) return t('Mengandung kata-kata kasar atau ujaran yang dilarang.')
  return ''
}
