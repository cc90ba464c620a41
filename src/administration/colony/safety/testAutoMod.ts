import { fixedProfanityWords } from '@/core/fixedProfanityWords'
import type { Translate } from '@/ui/translation/translate'
import type { SafetyFields } from './safetyFields'

/** Why automatic moderation would hold a message back; the empty text when it lets it through. */
export function testAutoMod(text: string, rules: SafetyFields, t: Translate): string {
  const message = text.toLowerCase()
  const holds = (part: string) => part !== '' && message.includes(part.toLowerCase())
  if (rules.blockEveryoneMentions && ['@everyone', '@here'].some(holds)) {
    return t('Penyebutan @everyone atau @here diblokir oleh aturan AutoMod.')
  }
  const phrase = rules.customBlocklist.find(holds)
  if (phrase) return t('Ditemukan kata/frasa terlarang ("{{phrase}}").', { phrase })
  if (rules.blockSevereProfanity && fixedProfanityWords.some(holds)) return t('Mengandung kata-kata kasar atau ujaran yang dilarang.')
  return ''
}
