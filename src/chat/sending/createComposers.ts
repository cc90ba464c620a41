import { answeredAt, begunIn, draftAt, holdsDrafts, loseDrafts } from '@/core/drafts'
import { lastingId } from '@/core/givenIds'
import { createLiveValue } from '@/core/liveValue'
import { wordsOfPoll } from '../polls/wordsOfPoll'
import { type ComposerState, createComposerState, createTold } from './composerState'

export type Composers = ReturnType<typeof createComposers>

/** Text, files, a poll and the answered message wait in the channel in which they were begun. */
export function createComposers() {
  const told = createTold()
  const composers = new Map<string, ComposerState>()

  const outlivesNoReload = ({ stagedAttachments, poll }: ComposerState) =>
    stagedAttachments.read().length > 0 || wordsOfPoll(poll.read()) !== ''
  const losesByReload = createLiveValue<boolean>(false)
  const noteLoss = () => losesByReload.write([...composers.values()].some(outlivesNoReload))

  /** What is written in that channel. */
  function open(channelId: string): ComposerState {
    const id = lastingId(channelId)
    const known = composers.get(id)
    if (known) return known
    const composer = createComposerState(draftAt(id), answeredAt(id), told)
    composer.stagedAttachments.watch(noteLoss)
    composer.poll.watch(noteLoss)
    composers.set(id, composer)
    return composer
  }

  return {
    ...told,
    open,
    holdsAny: (): boolean => holdsDrafts() || losesByReload.read(),
    losesByReload,
    /** The channels in which something has been begun. */
    begunIn: () => new Set([...begunIn(), ...[...composers].filter(([, composer]) => outlivesNoReload(composer)).map(([id]) => id)]),
    isWritingIn(channelId: string): boolean {
      const composer = open(channelId)
      return composer.inputText.read().trim() !== '' || outlivesNoReload(composer)
    },
    /** The channel is gone. Another one takes the place of the open one: nobody should go on typing, and send it there, unnoticed. */
    lose(channelId: string, isOpen: boolean): void {
      if (isOpen && document.activeElement instanceof HTMLTextAreaElement) {
        document.activeElement.blur()
        getSelection()?.removeAllRanges() // else an input method goes on in the next text
      }
      const poll = wordsOfPoll(open(channelId).poll.read())
      composers.delete(lastingId(channelId))
      noteLoss()
      loseDrafts(channelId, poll)
    },
  }
}
