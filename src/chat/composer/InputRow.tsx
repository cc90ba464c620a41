/*
 * Lays out the row with the text box, its menus and the send button, and decides whether what is
 * written may go out. useWriting supplies the text and the field's handlers, and gets the same
 * send function as the button, so both ways pass the same checks: first the account, then the
 * length. The mention state comes from the parent, and ids tie the box to the list of suggestions
 * for screen readers.
 */
import { type ReactNode, type RefObject, useId } from 'react'
import { lastingId } from '@/core/givenIds'
import { useLiveValue } from '@/core/liveValue'
import type { Channel, Colony, CurrentUser } from '@/core/records'
import { useUserSettings } from '@/core/services/useUserSettings'
import type { Translate } from '@/ui/translation/translate'
import { type ComposerState, tellWriter } from '../sending/composerState'
import { messageLimit } from '../sending/sendLimits'
import { ComposerField } from './ComposerField'
import { SlashCommandMenu } from './commands/SlashCommandMenu'
import { LooseLetters } from './LooseLetters'
import { MentionMenu, mentionRowId } from './mentions/MentionMenu'
import type { MentionMenuState } from './mentions/useMentionMenu'
import { replyBarId } from './ReplyBar'
import { SendButton } from './SendButton'
import { useTranslation } from './texts'
import { useWriting } from './useWriting'

type InputRowProps = {
  composer: ComposerState
  field: RefObject<HTMLTextAreaElement | null>
  /**
   * Held by the parent, because its action menu can start a mention as well.
   */
  mentions: MentionMenuState
  activeChannel?: Channel
  activeColony?: Colony
  currentUser: CurrentUser | null
  /** Lets only the signed-in write. */
  ifSignedIn(action: () => void): void
  onSendMessage(): void
  /** From the first moment, in the place of something else that had it. */
  hasFocus: boolean
  /** Stands before the text. */
  actionMenu: ReactNode
  /** Stands behind it. */
  pickers: ReactNode
}

function hintFor(channel: Channel | undefined, user: CurrentUser | null, t: Translate): string {
  if (!user) return t('Masuk ke akun Anda untuk mengirim pesan di sini...')
  if (!channel) return t('Pilih atau buat channel terlebih dahulu...')
  const isDirect = channel.category === 'DIRECT MESSAGES' || channel.isDirectMessage
  return t('Message {{place}}', { place: `${isDirect ? '@' : '#'}${channel.name}` })
}

/** Where people write. A key renders this row and nothing around it. */
export function InputRow({ composer, field, mentions, activeChannel, activeColony, currentUser, ifSignedIn, ...props }: InputRowProps) {
  const { onSendMessage, hasFocus, actionMenu, pickers } = props
  const { t } = useTranslation()
  const menuId = useId()
  // Subscribed to here so that the send button appears as soon as a file is staged, even without
  // any text.
  const staged = useLiveValue(composer.stagedAttachments)
  const { showSendMessageButton } = useUserSettings('appearance')

  const send = () =>
    ifSignedIn(() => {
      // Reads the text at the moment of sending and not the one last rendered. A text of exactly
      // the limit passes. The length counts UTF-16 units, so a simple smiley emoji takes two.
      const isTooLong = composer.inputText.read().length > messageLimit
      if (isTooLong) tellWriter(composer, 'error', t('Pesan melebihi batas karakter!'))
      else onSendMessage()
    })
  const { text, commands, follow, fieldProps } = useWriting({ composer, field, mentions, activeColony, ifSignedIn, onSend: send })
  const { suggestions, highlight } = mentions
  // Zero or negative within the limit, which hides the counter. With 12 characters too many it
  // shows -12 and the button is told that the text is too long.
  const excess = text.length - messageLimit
  // Blanks alone count as nothing to send, but one staged file is enough. An empty row shows the
  // button only if the setting asks for it, and then switched off.
  const isEmpty = text.trim() === '' && staged.length === 0
  const hint = hintFor(activeChannel, currentUser, t)

  return (
    <div className="flex min-h-12.5 items-end gap-0.5 p-1.5 lg:min-h-11.5">
      {actionMenu}
      <ComposerField
        ref={field}
        autoFocus={hasFocus}
        name={activeChannel && lastingId(activeChannel.id)}
        value={text}
        disabled={!activeChannel}
        placeholder={hint}
        aria-label={hint}
        aria-describedby={activeChannel && replyBarId(activeChannel.id)}
        aria-controls={suggestions.length > 0 ? menuId : undefined}
        aria-activedescendant={suggestions[highlight] && mentionRowId(menuId, highlight)}
        {...fieldProps}
      />
      <LooseLetters composer={composer} field={field} onWrite={follow} />
      <SlashCommandMenu
        entries={commands.entries}
        selectedIndex={commands.highlight}
        onSelectCommand={commands.pick}
        onClose={commands.closeFromMenu}
      />
      <MentionMenu
        id={menuId}
        suggestions={suggestions}
        selectedIndex={highlight}
        onSelect={mentions.pick}
        onHoverIndex={mentions.setHighlight}
        onClose={mentions.close}
      />
      {excess > 0 && (
        <span
          title={t('{{count}} / {{limit}} karakter', { count: text.length, limit: messageLimit })}
          className="animate-pulse px-1.5 py-2.5 text-xs font-bold text-danger-text tabular-nums lg:py-2"
        >
          {`-${excess}`}
        </span>
      )}
      {pickers}
      {(showSendMessageButton || !isEmpty) && <SendButton isOff={!activeChannel || isEmpty} isTooLong={excess > 0} onClick={send} />}
    </div>
  )
}
