/*
 * Sends attachments that need no written text: stickers, GIFs, voice notes and polls. Pictures and
 * polls go straight to the service through one shared step, which leaves the draft alone. A voice
 * note takes the way of a draft instead, or waits in the tray when nobody is signed in. Each
 * sender takes its world before the first wait, so a change of channel meanwhile does not redirect
 * it.
 */
import type { Attachment, Gif, Poll, Sticker } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { messagesApi, type NewMessage } from '@/core/services/messagesApi'
import { toast } from '@/core/toast'
import { readAsDataUrl } from '@/core/uploadFile'
import { tellWriter } from './composerState'
import { type MessageWorld, type ReadWorld, signedIn } from './MessageWorld'
import { sendDraft } from './sendDraft'
import { buildSenderFields } from './senderFields'
import { checkSendRateLimit, recordSend } from './sendLimits'

/** A message of its own: what is being written stays as it is. Answers whether it was refused; then the list says why. */
async function post(attachment: Attachment, world: MessageWorld, more: NewMessage = {}): Promise<boolean> {
  const { currentUser, activeChannel, members, activeColony } = world
  // Nothing was sent, which counts as refused, so that no caller reports success.
  if (!currentUser || !activeChannel) return true
  const sender = buildSenderFields(currentUser, members, activeColony)
  world.endSearch?.()
  const sent = await messagesApi.sendMessage(activeChannel.id, { ...sender, ...more, attachments: [attachment] })
  return isRefused(sent)
}

async function sendPicture(read: ReadWorld, picture: Pick<Attachment, 'type' | 'url' | 'name'>): Promise<void> {
  const world = read()
  if (!world.activeChannel) return
  const limit = checkSendRateLimit(world.t)
  if (!limit.allowed) return tellWriter(world.composer, 'error', limit.reason)
  // Counted before the service answers: a second tap during the wait already meets the new count,
  // and a refused picture counts too.
  recordSend()
  world.setIsMediaPickerOpen(false)
  await post(picture, world)
}

export const sendSticker = (read: ReadWorld, { url, name }: Pick<Sticker, 'url' | 'name'>) =>
  sendPicture(read, { type: 'sticker', url, name })

export const sendGif = (read: ReadWorld, { url, title }: Pick<Gif, 'url' | 'title'>) => sendPicture(read, { type: 'gif', url, name: title })

/** Where something was begun: the person may look at another channel meanwhile. */
export type WritingPlace = Pick<MessageWorld, 'activeChannel' | 'composer'>

async function makeVoiceNote(recording: Blob, duration: number): Promise<Attachment> {
  const url = await readAsDataUrl(recording)
  const name = `Voice Note (${Math.round(duration)}s)`
  const size = `${Math.round(recording.size / 1024)} KB`
  return { type: 'voice-note', url, name, duration, size }
}

/** It waits there as chosen files do. */
export async function stageVoiceNote(recording: Blob, duration: number, { composer }: WritingPlace): Promise<void> {
  const note = await makeVoiceNote(recording, duration)
  // The tray is read at the moment of writing, so files added while the recording was being
  // converted are kept.
  composer.stagedAttachments.write((staged) => [...staged, note])
}

export async function sendVoiceNote(read: ReadWorld, recording: Blob, duration: number, place: WritingPlace = read()): Promise<void> {
  // People and settings are as they are now, but channel and composer are those where the
  // recording began. Without a place given, both come from the same moment.
  const world = { ...read(), activeChannel: place.activeChannel, composer: place.composer }
  if (!signedIn(world, 'Kirim Pesan Suara', 'Masuk ke Quorvane untuk mengirim voice note.'))
    return stageVoiceNote(recording, duration, place)
  // The fixed world goes along because converting the recording takes time, in which another
  // channel may be opened.
  await sendDraft(read, '', await makeVoiceNote(recording, duration), world)
}

export type PollChoice = string | { text: string; emoji?: string }
const hour = 3_600_000

const toAnswer = (choice: PollChoice, at: number): Poll['answers'][number] => {
  // `text` comes after the spread so that it replaces an empty one: the second choice, at 1,
  // becomes "Option 2". A choice given as a plain string is taken as it is.
  const { text, emoji } = typeof choice === 'string' ? { text: choice } : { ...choice, text: choice.text || `Option ${at + 1}` }
  return { id: at + 1, text, ...(emoji && { emoji }), votes: [] }
}

export async function sendPoll(read: ReadWorld, title: string, choices: PollChoice[], allowMultiselect: boolean, durationHours: number) {
  const world = read()
  const question = title.trim()
  // Signing in is checked first, so it comes before the question is looked at. A title of spaces
  // ends here without a word.
  if (!signedIn(world, 'Buat Polling', 'Masuk ke Quorvane untuk membuat polling.') || !world.activeChannel || !question) return
  // With 24 hours this is 24 × 3,600,000 = 86,400,000 ms from now, written in UTC.
  const expiresAt = new Date(Date.now() + durationHours * hour).toISOString()
  const poll: Poll = { question, answers: choices.map(toAnswer), allowMultiselect, durationHours, expiresAt }
  // The same poll goes along twice, in the attachment and as a field of the message. The name
  // `isRefused` hides the imported function within this one.
  const isRefused = await post({ type: 'poll', url: '', name: question, pollData: poll }, world, { poll })
  if (!isRefused) toast.success(world.t('Jajak pendapat berhasil dibuat!'))
}
