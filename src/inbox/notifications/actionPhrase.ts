/*
 * Words what follows the actor's name: a fixed phrase for a known kind with a channel, else the
 * title without the names shown beside it, else a general sentence.
 */
import type { KnownText } from '@/core/KnownText'
import type { Notification } from '@/core/records'
import { type Translate, translateIfKnown } from '@/ui/translation/translate'

const phrases = new Map<string, KnownText>([
  ['mention', 'menyebut Anda di'],
  ['reply', 'membalas pesan Anda di'],
  ['activity', 'mengundang Anda ke aktivitas'],
])

const startsWith = (text: string, start: string) => text.toLowerCase().startsWith(start.toLowerCase())
const endsWith = (text: string, end: string) => text.toLowerCase().endsWith(end.toLowerCase())

/** Who it was and where stand beside the phrase already. */
function withoutNames({ title, actorName, channelName }: Notification): string {
  const place = `#${channelName}`
  const said = title.replace(/^@/, '')
  const ending = actorName && startsWith(said, actorName) ? said.slice(actorName.length) : title
  return (channelName && endsWith(ending, place) ? ending.slice(0, -place.length) : ending).trim()
}

/** What somebody did, to be read after their name. */
export function actionPhrase(notification: Notification, t: Translate): string {
  // The phrases lead up to a channel's name, so without one the title has to speak.
  const phrase = notification.channelName && phrases.get(notification.type)
  return phrase ? t(phrase) : translateIfKnown(withoutNames(notification), t) || t('mengirim notifikasi')
}
