import { idNow, lastingId } from '@/core/givenIds'
import { createLiveValue } from '@/core/liveValue'
import { readTabText, writeTabText } from '@/core/tabText'
import { type ComposerState, createComposerState, isEmpty, type Notice } from './composerState'

const key = 'quorvane_draft'

export type Composers = ReturnType<typeof createComposers>

/** Text, files and the answered message wait in the channel in which they were begun; the texts also over a reload. */
export function createComposers(stored = readTabText(key)) {
  const notice = createLiveValue<Notice | null>(null)
  const composers = new Map<string, ComposerState>()

  function composerOf(channelId: string): ComposerState {
    const id = lastingId(channelId)
    const composer = composers.get(id) ?? createComposerState(notice)
    composers.set(id, composer)
    return composer
  }

  try {
    for (const [id, text] of Object.entries(JSON.parse(stored))) {
      if (Array.isArray(text)) composers.set(id, { ...createComposerState(notice), stray: String(text) })
      composerOf(id).inputText.write(String(text))
    }
  } catch {
    composerOf('').inputText.write(stored) // an earlier version had one text for all channels
  }

  return {
    notice,
    /** What is written in the open channel. Words without a channel come into the next one that has none. */
    open(channelId: string): ComposerState {
      const strays = composerOf('')
      if (channelId && !isEmpty(strays) && isEmpty(composerOf(channelId))) {
        composers.set(lastingId(channelId), { ...strays, stray: strays.inputText.read() })
        composers.delete('')
      }
      return composerOf(channelId)
    },
    holdsAny: (): boolean => [...composers.values()].some((composer) => !isEmpty(composer)),
    isWritingIn: (channelId: string): boolean => !isEmpty(composerOf(channelId)),
    /**
     * The open channel is gone, but not what was being written there. Another one takes its place: nobody should go on typing, and
     * send it there, unnoticed.
     */
    lose(channelId: string): void {
      if (document.activeElement instanceof HTMLTextAreaElement) document.activeElement.blur()
      if (isEmpty(composerOf(channelId))) return
      composers.set('', composerOf(channelId))
      composers.delete(lastingId(channelId))
    },
    /** A text in a list of its own came from a channel that is gone. */
    keep(): void {
      const held = [...composers].map(([id, { inputText, stray }]) => ({ id: idNow(id), text: inputText.read(), stray }))
      const texts = held.filter(({ text }) => text).map(({ id, text, stray }) => [id, text === stray ? [text] : text])
      writeTabText(key, texts.length > 0 ? JSON.stringify(Object.fromEntries(texts)) : '')
    },
  }
}
