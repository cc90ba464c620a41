import { answeredAt, draftAt, holdsDrafts, loseDrafts } from '@/core/drafts'
import { lastingId } from '@/core/givenIds'
import { createLiveValue } from '@/core/liveValue'
import { type ComposerState, createComposerState, createTold, isEmpty } from './composerState'

export type Composers = ReturnType<typeof createComposers>

/** Text, files and the answered message wait in the channel in which they were begun. */
export function createComposers() {
  const told = createTold()
  const composers = new Map<string, ComposerState>()

  const holdsFiles = createLiveValue<boolean>(false)
  const noteFiles = () => holdsFiles.write([...composers.values()].some(({ stagedAttachments }) => stagedAttachments.read().length > 0))

  /** What is written in that channel. */
  function open(channelId: string): ComposerState {
    const id = lastingId(channelId)
    const known = composers.get(id)
    if (known) return known
    const composer = createComposerState(draftAt(id), answeredAt(id), told)
    composer.stagedAttachments.watch(noteFiles)
    composers.set(id, composer)
    return composer
  }

  return {
    ...told,
    open,
    holdsAny: (): boolean => holdsDrafts() || [...composers.values()].some((composer) => !isEmpty(composer)),
    holdsFiles,
    isWritingIn: (channelId: string): boolean => !isEmpty(open(channelId)),
    /** The channel is gone. Another one takes the place of the open one: nobody should go on typing, and send it there, unnoticed. */
    lose(channelId: string, isOpen: boolean): void {
      if (isOpen && document.activeElement instanceof HTMLTextAreaElement) document.activeElement.blur()
      composers.delete(lastingId(channelId))
      noteFiles()
      loseDrafts(channelId)
    },
  }
}
