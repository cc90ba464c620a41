/*
 * Joins the composer's live text with the command menu, the mention menu and the keyboard. A
 * change is written to the text first and then followed by both menus. A key press goes the other
 * way: the state of the menus decides which action it means, and that action is run in place of
 * the browser's own.
 */
import { type ChangeEvent, type KeyboardEvent, type RefObject, type SyntheticEvent, useEffect } from 'react'
import { useLiveValue } from '@/core/liveValue'
import type { Colony } from '@/core/records'
import { isComposing } from '@/ui/isComposing'
import type { ComposerState } from '../sending/composerState'
import { useCommandMenu } from './commands/useCommandMenu'
import { type KeyAction, keyAction } from './composerKeys'
import type { MentionMenuState } from './mentions/useMentionMenu'

type Input = {
  composer: ComposerState
  field: RefObject<HTMLTextAreaElement | null>
  mentions: MentionMenuState
  activeColony?: Colony
  /** Lets only the signed-in write. */
  ifSignedIn(action: () => void): void
  onSend(): void
}

const caretKeys = ['ArrowLeft', 'ArrowRight', 'Home', 'End']

/** The text box: what is written in it, the menus that help with it, and its keys. */
export function useWriting({ composer, field, mentions, activeColony, ifSignedIn, onSend }: Input) {
  const { inputText, replyingToMessage } = composer
  const text = useLiveValue(inputText)
  const commands = useCommandMenu({ text, inputText, field, activeColony })

  // Whoever chooses a message to answer goes on writing here.
  useEffect(() => replyingToMessage.watch(() => replyingToMessage.read() && field.current?.focus()), [replyingToMessage, field])

  // For a caret that moved while the text stayed the same; the command menu follows the text alone
  // and needs no call.
  const detect = ({ currentTarget: { value, selectionStart } }: SyntheticEvent<HTMLTextAreaElement>) =>
    mentions.detect(value, selectionStart)

  /** The menus open and close with what stands before the caret, however it came there. */
  const follow = (value: string, caret: number) => {
    commands.followText(value)
    mentions.detect(value, caret)
  }

  // Being a `Record` over `KeyAction`, it fails to compile when an action has no entry.
  const runs: Record<KeyAction, () => void> = {
    closeMentions: mentions.close,
    nextMention: () => mentions.move(1),
    previousMention: () => mentions.move(-1),
    pickMention: mentions.pickHighlighted,
    closeCommands: commands.close,
    nextCommand: () => commands.move(1),
    previousCommand: () => commands.move(-1),
    send: onSend,
  }

  const fieldProps = {
    onChange: (event: ChangeEvent<HTMLTextAreaElement>) => {
      const { value, selectionStart } = event.target
      // Text and menus change together or not at all, depending on whether `ifSignedIn` runs the
      // action.
      ifSignedIn(() => {
        inputText.write(value)
        follow(value, selectionStart)
      })
    },
    onClick: (event: SyntheticEvent<HTMLTextAreaElement>) => {
      detect(event)
      ifSignedIn(() => field.current?.focus())
    },
    // On key-up the caret has already moved; on key-down it would still be read at its old place.
    onKeyUp: (event: KeyboardEvent<HTMLTextAreaElement>) => caretKeys.includes(event.key) && detect(event),
    onKeyDown: (event: KeyboardEvent<HTMLTextAreaElement>) => {
      const { key, shiftKey } = event
      // An open mention without suggestions doesn't count, so Enter still sends, and `move` isn't
      // asked to divide by a length of 0.
      const menus = { hasMentions: mentions.suggestions.length > 0, isCommand: commands.isCommand }
      const action = keyAction({ key, shiftKey, isComposing: isComposing(event) }, menus)
      // Other keys stay with the browser, such as letters or Shift+Enter for a new line.
      if (!action) return
      event.preventDefault()
      runs[action]()
    },
  }

  return { text, commands, follow, fieldProps }
}
