import type { Attachment, Emoji, Gif, Sticker } from '@/core/records'
import { loadSoon } from '@/ui/loadSoon'
import { isPictureAddress } from '@/ui/people/isPictureAddress'
import type { ReadWorld } from './MessageWorld'
import { deleteMessage, jumpToMessage, togglePin, toggleReaction } from './messageRowActions'
import { type PollChoice, sendGif, sendPoll, sendSticker, sendVoiceNote, type WritingPlace } from './sendAttachment'
import { sendDraft } from './sendDraft'
import { stageAttachmentFiles } from './stageAttachmentFiles'

const loadSchedule = loadSoon(() => import('./scheduleMessage'))

export type MessageActions = ReturnType<typeof createMessageActions>

/** Everything that people do with messages. `read` tells where they are whenever an action begins. */
export const createMessageActions = (read: ReadWorld) => ({
  /** Without arguments what stands in the composer; a text or an attachment given here goes in its place. */
  handleSendMessage: (text?: string, attachment?: Attachment) => sendDraft(read, text, attachment),
  handleSendVoiceNote: (recording: Blob, seconds: number, place?: WritingPlace) => sendVoiceNote(read, recording, seconds, place),
  /** Answers why the message could not be put into the calendar. */
  handleScheduleMessage: async (moment: Date, text?: string, written = read().composer.inputText.read()) => {
    const world = read() // as it is now: the part that schedules may still be on its way
    return (await loadSchedule()).scheduleMessage(world, written, moment, text)
  },
  handleCreatePoll: (question: string, answers: PollChoice[], allowMultiselect = false, durationHours = 24) =>
    sendPoll(read, question, answers, allowMultiselect, durationHours),
  handleSendSticker: (sticker: Pick<Sticker, 'url' | 'name'>) => sendSticker(read, sticker),
  handleSendGif: (gif: Pick<Gif, 'url' | 'title'>) => sendGif(read, gif),
  handleStageFiles: (files: Iterable<File>) => stageAttachmentFiles(files, read().composer, read().t),

  /** A character goes in as it is, a picture by its code, apart from its neighbours. */
  handleSelectEmoji: ({ url, code }: Pick<Emoji, 'url' | 'code'>) =>
    read().composer.inputText.write((text) => (isPictureAddress(url) ? `${text}${text && ' '}${code} ` : text + url)),

  handleDeleteMessage: (messageId: string) => deleteMessage(read, messageId),
  handleToggleReaction: (messageId: string, emoji: string) => toggleReaction(read, messageId, emoji),
  handleTogglePin: (messageId: string) => togglePin(read, messageId),
  handleJumpToMessage: (messageId: string) => jumpToMessage(read, messageId),
})
