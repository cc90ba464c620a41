/*
 * Turns a text and a moment into a calendar entry and tells the writer how that went. A given text
 * goes before what stood in the composer, and the composer is cleared only once the entry has an
 * id.
 */
import type { NewCalendarEvent } from '@/core/services/calendarApi'
import { showDate } from '@/ui/translation/dates'
import { tellWriter } from './composerState'
import { localDateTime } from './localDateTime'
import { type MessageWorld, signedIn } from './MessageWorld'

/**
 * The title takes the first 30 characters, while the description keeps the whole text. Seconds are
 * dropped: 09:00:42 is noted as 09:00:00.
 */
const eventFor = (text: string, moment: Date, { activeColony, activeChannel }: MessageWorld): NewCalendarEvent => ({
  title: `Scheduled: ${text.slice(0, 30)}`,
  description: text,
  type: 'task',
  startTime: `${localDateTime(moment)}:00`,
  colonyId: activeColony?.id ?? '',
  hubName: activeColony?.name ?? '',
  ...(activeChannel && { channelId: activeChannel.id, channelName: activeChannel.name }),
  status: 'scheduled',
})

/** Notes a message in the calendar; its writer sends it. `written` is what stood in the composer. Answers why that could not be done. */
export async function scheduleMessage(world: MessageWorld, written: string, moment: Date, given?: string): Promise<string | undefined> {
  const { composer, t } = world
  const reason = 'Masuk ke Quorvane untuk mencatat pesan di kalender. Anda sendiri yang mengirimnya.'
  // Undefined comes back here as it does after success. A reason is given for a missing text or a
  // failed entry.
  if (!signedIn(world, 'Catat di kalender', reason)) return undefined
  const text = given?.trim() || written.trim()
  // A blank text never reaches the calendar. It ends in the same branch as a failed entry, where
  // `text` tells the two apart.
  const event = text ? await world.createCalendarEvent(eventFor(text, moment, world)) : undefined
  if (!event?.id) {
    const failure = text ? t('Pesan tidak dapat dicatat di kalender') : t('Tulis dulu pesan yang akan dikirim nanti')
    tellWriter(composer, 'error', failure)
    return failure
  }
  const when = showDate(moment, 'ddd, D MMM, HH:mm', t)
  tellWriter(composer, 'success', t('Dicatat di kalender untuk {{when}}. Anda sendiri yang mengirim pesannya.', { when }))
  // If "halo" was noted and "halo semua" stands there now, " semua" remains. Once the beginning
  // has been changed, nothing is cut.
  composer.inputText.write((latest) => (latest.startsWith(written) ? latest.slice(written.length) : latest)) // what has been typed since stays
  return undefined
}
