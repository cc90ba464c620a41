import { idNow, lastingId } from '@/core/givenIds'
import { readTabText, writeTabText } from '@/core/tabText'
import { type ComposerState, createComposerState, createTold, isEmpty } from './composerState'

const key = 'quorvane_draft'

export type Composers = ReturnType<typeof createComposers>

/** Text, files and the answered message wait in the channel in which they were begun; the texts also over a reload. */
export function createComposers(stored = readTabText(key)) {
  const told = createTold()
  const { lostWords } = told
  const composers = new Map<string, ComposerState>()

  /** What is written in that channel. */
  function open(channelId: string): ComposerState {
    const id = lastingId(channelId)
    const composer = composers.get(id) ?? createComposerState(told)
    composers.set(id, composer)
    return composer
  }

  try {
    for (const [id, text] of Object.entries(JSON.parse(stored))) (id ? open(id).inputText : lostWords).write(String(text))
  } catch {
    lostWords.write(stored) // an earlier version had one text for all channels
  }

  return {
    ...told,
    open,
    holdsAny: (): boolean => lostWords.read() !== '' || [...composers.values()].some((composer) => !isEmpty(composer)),
    isWritingIn: (channelId: string): boolean => !isEmpty(open(channelId)),
    /** The channel is gone. Another one takes the place of the open one: nobody should go on typing, and send it there, unnoticed. */
    lose(channelId: string, isOpen: boolean): void {
      if (isOpen && document.activeElement instanceof HTMLTextAreaElement) document.activeElement.blur()
      const words = open(channelId).inputText.read().trim()
      composers.delete(lastingId(channelId))
      if (words) lostWords.write((earlier) => [earlier, words].filter(Boolean).join('\n\n'))
    },
    keep(): void {
      const texts = [...composers].map(([id, { inputText }]) => [idNow(id), inputText.read()])
      const written = [...texts, ['', lostWords.read()]].filter(([, text]) => text)
      writeTabText(key, written.length > 0 ? JSON.stringify(Object.fromEntries(written)) : '')
    },
  }
}
