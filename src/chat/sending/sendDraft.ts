import { loadClosedDmIds, placeOf } from '@/core/localCache'
import type { Attachment, Channel, Message } from '@/core/records'
import { refusalReason } from '@/core/refusalReason'
import { isRefused } from '@/core/services/answers'
import { isLostChannel } from '@/core/services/colony/lostColony'
import { messagesApi } from '@/core/services/messagesApi'
import { answeredIn, isEmpty, tellWriter } from './composerState'
import { type MessageWorld, type ReadWorld, signedIn } from './MessageWorld'
import { buildReplyPreview, buildSenderFields } from './senderFields'
import { checkSendRateLimit, recordSend, validateMessageLength } from './sendLimits'
import { trimMessage } from './trimMessage'

type Draft = { text: string; attachments: Attachment[]; replyTo: Message | null }

/** Why it can't go out now. */
function limitReached(text: string, { t }: MessageWorld): string | undefined {
  const length = validateMessageLength(text, t)
  if (!length.valid) return length.error
  const rate = checkSendRateLimit(t)
  return rate.allowed ? undefined : rate.reason
}

const isInSight = (channelId: string): boolean =>
  channelId.startsWith('dm-') ? !loadClosedDmIds().has(channelId) : placeOf(channelId).place !== undefined

/** Into the composer when nothing new stands there and the channel still does; else the message stays in the list, marked, to copy or to remove. */
function giveBack({ text, attachments, replyTo }: Draft, refused: Message | undefined, world: MessageWorld): void {
  const { inputText, stagedAttachments, replyingToMessage } = world.composer
  if (!refused) return
  const staysInList = refused.channelId !== world.activeChannel?.id || !isEmpty(world.composer) || isLostChannel(refused.channelId)
  if (staysInList && isInSight(refused.channelId)) return
  tellWriter(world.composer, 'error', [world.t('Tidak terkirim'), refusalReason(refused.refusal ?? '', world.t)].filter(Boolean).join(': '))
  if (staysInList) return // which nobody sees: the channel had gone before
  inputText.write(text)
  stagedAttachments.write(attachments)
  replyingToMessage.write(replyTo)
  void messagesApi.deleteMessage(refused.id)
}

async function send(draft: Draft, channel: Channel, world: MessageWorld, read: ReadWorld): Promise<void> {
  const { currentUser, members, activeColony } = world
  if (!currentUser) return
  const stored = await messagesApi.sendMessage(channel.id, {
    ...buildSenderFields(currentUser, members, activeColony),
    content: draft.text,
    attachments: draft.attachments.length > 0 ? draft.attachments : undefined,
    replyTo: draft.replyTo && buildReplyPreview(draft.replyTo, members, currentUser),
  })
  if (isRefused(stored)) giveBack(draft, stored.refused, read())
  else if (stored.refusal) tellWriter(read().composer, 'warning', refusalReason(stored.refusal, world.t)) // in slow mode it waits
}

/**
 * Sends what stands in the composer, or `text` and `attachment` in its place. The composer is free again, and the message
 * stands in the list, before anything is waited for. What is refused here and now changes nothing.
 */
export async function sendDraft(read: ReadWorld, text?: string, attachment?: Attachment, world = read()): Promise<void> {
  const { activeChannel: channel, composer } = world
  const { inputText, stagedAttachments, replyingToMessage, notice } = composer
  if (!signedIn(world, 'Kirim Pesan', 'Masuk ke Quorvane untuk mengirim pesan di saluran ini.') || !channel) return

  const attachments = attachment ? [attachment] : stagedAttachments.read()
  const replyTo = answeredIn(channel, replyingToMessage.read())
  const draft: Draft = { text: trimMessage(text ?? inputText.read()), attachments, replyTo }
  if (draft.text === '' && attachments.length === 0) return
  const limit = limitReached(draft.text, world)
  if (limit !== undefined) {
    if (attachment) stagedAttachments.write((staged) => [...staged, attachment]) // a voice note waits there for its next chance
    return tellWriter(composer, 'error', limit)
  }
  recordSend()

  if (text === undefined) inputText.write('')
  if (!attachment) stagedAttachments.write([])
  if (replyTo) replyingToMessage.write(null)
  notice.write(null)
  world.endSearch?.()
  await send(draft, channel, world, read)
}
