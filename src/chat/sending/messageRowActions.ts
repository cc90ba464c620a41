/*
 * Carries out what can be done to a single message in the list: delete, react, pin and jump to it.
 * Each action reads the world when it begins and keeps that composer for its notices, so that a
 * refusal is told where the action was started. Refusals that arrive later come in through an
 * event and are told in the composer open by then. Pinning also updates the list of pins on
 * screen, for which the world is read a second time after the answer.
 */
import { flushSync } from 'react-dom'
import { holds } from '@/core/history/loadHistory'
import { messagesOf } from '@/core/messageCache'
import type { Message } from '@/core/records'
import { isRefused, type Refused, refused } from '@/core/services/answers'
import { messagesApi } from '@/core/services/messagesApi'
import { toast } from '@/core/toast'
import { listen } from '@/core/windowEvents'
import { refusalText } from '@/ui/forms/refusalText'
import { smoothScroll } from '@/ui/smoothScroll'
import { findMessageRow } from '../messages/findMessageRow'
import { tellWriter } from './composerState'
import { type MessageWorld, type ReadWorld, signedIn } from './MessageWorld'

/** What was refused stands there again as it was: without a word nobody would know why. */
function tellRefusal({ composer, t }: MessageWorld, answer: Refused | { id: string }): void {
  if (isRefused(answer)) tellWriter(composer, 'error', refusalText(answer, t))
}

/** What had waited for the service and is refused now becomes again what it was. */
export const hearLateRefusals = (read: ReadWorld) =>
  listen('quorvane_message_change_refused', ({ channelId, refusal }) => {
    tellRefusal(read(), refused(refusal))
    if (channelId) void messagesApi.getMessages(channelId)
  })

export async function deleteMessage(read: ReadWorld, messageId: string): Promise<void> {
  // The world is taken before the wait: a refusal belongs to the channel in which the deletion was
  // asked for.
  const world = read()
  if (world.activeChannel) tellRefusal(world, await messagesApi.deleteMessage(messageId))
}

export async function toggleReaction(read: ReadWorld, messageId: string, emoji: string): Promise<void> {
  const world = read()
  const user = signedIn(world, 'Reaksi Pesan', 'Masuk ke Quorvane untuk memberikan reaksi emoji pada pesan.')
  if (!user || !world.activeChannel) return
  tellRefusal(world, await messagesApi.toggleReaction(messageId, emoji, user.id || 'me'))
}

export async function togglePin(read: ReadWorld, messageId: string): Promise<void> {
  const { activeChannel, currentUser, composer, t } = read()
  if (!activeChannel) return
  const name = currentUser?.firstName || currentUser?.email || 'You'
  const answer = await messagesApi.togglePinMessage(messageId, activeChannel.id, name)
  if (isRefused(answer)) return tellWriter(composer, 'error', t('Gagal mengubah status sematan pesan'))

  const { isPinned = false, pinnedAt, pinnedBy } = answer
  // The full message comes from the cache of the channel where the pin was set, for the answer is
  // used for its pin fields alone.
  const message = messagesOf(activeChannel.id).find(({ id }) => id === messageId)
  const { activeChannel: shown, setPinnedMessages } = read()
  const changePins = shown?.id === activeChannel.id ? setPinnedMessages : undefined // another channel has pins of its own
  changePins?.((pinned) => {
    // Without the message in the cache there is nothing to show as a pin, so the list stays as it
    // is.
    if (isPinned && !message) return pinned
    // Taking the message out first serves both ways: with [a, b], pinning b gives [b, a] without a
    // double, and unpinning b gives [a].
    const others = pinned.filter(({ id }) => id !== messageId)
    const now: Message[] = isPinned && message ? [{ ...message, isPinned, pinnedAt, pinnedBy }] : []
    return [...now, ...others]
  })
  if (isPinned) toast.success(t('Pesan disematkan ke saluran ini 📌'))
  else toast.info(t('Pesan dilepas dari sematan saluran'))
}

const tint = 'hsl(var(--primary) / 0.2)'

/** A message from before what this device holds. */
async function fetchRow(channelId: string, messageId: string): Promise<HTMLElement | null> {
  await messagesApi.loadBack(channelId, holds(messageId))
  await new Promise((done) => requestAnimationFrame(() => setTimeout(done))) // until the list has settled around it
  return findMessageRow(messageId)
}

/**
 * Looks for the row on screen first and loads older messages only when it is missing. If it is
 * still not there, the writer gets a notice and the scrolling and tinting are skipped.
 */
export async function jumpToMessage(read: ReadWorld, messageId: string): Promise<void> {
  const { activeChannel, composer, setIsPinnedPopoverOpen, endSearch, t } = read()
  setIsPinnedPopoverOpen?.(false)
  // React could put off the render, and the search for the row would then still go through the
  // list of results.
  if (endSearch) flushSync(endSearch)
  const row = findMessageRow(messageId) ?? (await fetchRow(activeChannel?.id ?? '', messageId))
  if (!row) tellWriter(composer, 'info', t('Pesan berada di riwayat percakapan sebelumnya'))
  row?.scrollIntoView({ behavior: smoothScroll(), block: 'center' })
  // Over 3 seconds the tint comes in for about half a second (0.17), holds until about 2.5 (0.83)
  // and fades. The empty frames at both ends stand for the row's own background.
  row?.animate([{}, { backgroundColor: tint, offset: 0.17 }, { backgroundColor: tint, offset: 0.83 }, {}], 3_000)
}
