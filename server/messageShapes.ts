import { address, flag, listOf, matching, name, number, oneOf, optional, orNull, record, text, within } from './fields'

const poll = record({
  question: name(500),
  answers: listOf(record({ id: number(0, 1000), text: text(200), emoji: optional(text(64)) }), 20),
  allowMultiselect: flag(),
  durationHours: number(0, 10_000, 24),
})

// These stand where the page itself speaks, beside the names that people give.
const size = matching(/^(\d[\d.,]{0,9} ?([kmg]i?)?b)?$/i)
const price = matching(/^([^\d\s]{0,4} ?\d[\d.,]{0,14}( ?[^\d\s]{1,4})?)?$/)

const attachment = record({
  type: oneOf(['image', 'video', 'audio', 'file', 'voice-note', 'sticker', 'gif', 'poll', 'activity', 'template'], 'file'),
  url: address,
  name: text(500),
  size: optional(size),
  duration: optional(number(0, 1_000_000)),
  isSpoiler: optional(flag()),
  pollData: optional(poll),
  activityData: optional(
    record({
      appId: name(100),
      name: text(200),
      developer: text(200),
      description: text(2000),
      icon: address,
      iconBg: text(500),
      bannerGradient: text(500),
      channelId: text(200),
      channelName: text(200),
    }),
  ),
  templateData: optional(record({ name: name(200), price: optional(price), description: text(2000), pieceCount: number(0, 1_000_000) })),
})

/** Ten files, and a voice note that had to wait with them. A page that shows hundreds of players does nothing else. */
const mostAttachments = 11

export const messageShape = {
  clientId: text(100),
  content: text(100_000),
  matchedPhrase: text(),
  attachments: within(50_000, listOf(attachment, mostAttachments)),
  poll: orNull(poll),
  replyTo: orNull(record({ id: text(100) })),
}
