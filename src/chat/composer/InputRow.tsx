import { SendHorizontal } from 'lucide-react'
import { type ClipboardEvent, type DragEvent, type ReactNode, type RefObject, useId, useState } from 'react'
import { useLiveValue } from '@/core/liveValue'
import type { Channel, Colony, CurrentUser, Person } from '@/core/records'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { Translate } from '@/ui/translation/translate'
import { useTranslation } from '@/ui/translation/useTranslation'
import { type ComposerState, tellWriter } from '../sending/composerState'
import { messageLimit } from '../sending/sendLimits'
import { ComposerField } from './ComposerField'
import { SlashCommandMenu } from './commands/SlashCommandMenu'
import type { MentionRole } from './mentions/buildMentionSuggestions'
import { MentionMenu, mentionRowId } from './mentions/MentionMenu'
import { useWriting } from './useWriting'

type InputRowProps = {
  composer: ComposerState
  field: RefObject<HTMLTextAreaElement | null>
  activeChannel?: Channel
  activeColony?: Colony
  members: Person[]
  roles: MentionRole[]
  currentUser: CurrentUser | null
  /** Lets only the signed-in write. */
  ifSignedIn(action: () => void): void
  onSendMessage(): void
  onStageFiles(files: Iterable<File>): void
  /** From the first moment, in the place of something else that had it. */
  hasFocus: boolean
  /** Stands before the text; it can begin a mention there. */
  renderActions(startMention: () => void): ReactNode
  /** Stands behind it. */
  pickers: ReactNode
}

function hintFor(channel: Channel | undefined, user: CurrentUser | null, t: Translate): string {
  if (!user) return t('Masuk ke akun Anda untuk mengirim pesan di sini...')
  if (!channel) return t('Pilih atau buat channel terlebih dahulu...')
  const isDirect = channel.category === 'DIRECT MESSAGES' || channel.isDirectMessage
  return `Message ${isDirect ? '@' : '#'}${channel.name}`
}

/** Where people write. A key renders this row and nothing around it. */
export function InputRow({ composer, field, activeChannel, currentUser, onSendMessage, onStageFiles, ...props }: InputRowProps) {
  const { ifSignedIn, hasFocus, renderActions, pickers } = props
  const { t } = useTranslation()
  const menuId = useId()
  const staged = useLiveValue(composer.stagedAttachments)
  const [isDraggedOver, setDraggedOver] = useState(false)

  const send = () =>
    ifSignedIn(() => {
      const isTooLong = composer.inputText.read().length > messageLimit
      if (isTooLong) tellWriter(composer, 'error', t('Pesan melebihi batas karakter!'))
      else onSendMessage()
    })
  const { text, mentions, commands, pickCommand, closeCommands, fieldProps } = useWriting({ ...props, composer, field, onSend: send })
  const excess = text.length - messageLimit
  const hint = hintFor(activeChannel, currentUser, t)

  const takeFiles = (event: ClipboardEvent | DragEvent, { files }: DataTransfer) => {
    setDraggedOver(false)
    if (files.length === 0) return
    event.preventDefault()
    event.stopPropagation()
    onStageFiles(files)
  }
  const holdFiles = (event: DragEvent) => {
    if (!event.dataTransfer.types.includes('Files')) return
    event.preventDefault()
    event.stopPropagation()
    setDraggedOver(true)
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: files can also be pasted, or chosen from the menu
    <div
      onDragOver={holdFiles}
      onDragLeave={({ currentTarget, relatedTarget }) => currentTarget.contains(relatedTarget as Node) || setDraggedOver(false)}
      onDrop={(event) => takeFiles(event, event.dataTransfer)}
      className={mergeClassNames(
        'flex min-h-12.5 items-end gap-0.5 rounded-xl p-1.5 lg:min-h-11.5',
        isDraggedOver && 'bg-tint outline-2 -outline-offset-2 outline-link outline-dashed',
      )}
    >
      {renderActions(mentions.start)}
      <ComposerField
        ref={field}
        autoFocus={hasFocus}
        value={text}
        disabled={!activeChannel}
        placeholder={hint}
        aria-label={hint}
        aria-controls={mentions.suggestions.length > 0 ? menuId : undefined}
        aria-activedescendant={mentions.suggestions[mentions.highlight] && mentionRowId(menuId, mentions.highlight)}
        onPaste={(event) => takeFiles(event, event.clipboardData)}
        {...fieldProps}
      />
      <SlashCommandMenu
        entries={commands.entries}
        selectedIndex={commands.highlight}
        onSelectCommand={pickCommand}
        onClose={closeCommands}
      />
      <MentionMenu
        id={menuId}
        suggestions={mentions.suggestions}
        selectedIndex={mentions.highlight}
        onSelect={mentions.pick}
        onHoverIndex={mentions.setHighlight}
      />
      {excess > 0 && (
        <span
          title={`${text.length} / ${messageLimit} karakter`}
          className="animate-pulse px-1.5 py-2.5 text-xs lg:py-2 font-bold text-danger-text tabular-nums"
        >
          -{excess}
        </span>
      )}
      {pickers}
      {(text.trim() !== '' || staged.length > 0) && <SendButton isOff={!activeChannel} isTooLong={excess > 0} onClick={send} t={t} />}
    </div>
  )
}

type SendButtonProps = { isOff: boolean; isTooLong: boolean; onClick(): void; t: Translate }

function SendButton({ isOff, isTooLong, onClick, t }: SendButtonProps) {
  const hint = isTooLong ? t('Pesan melebihi batas karakter') : t('Kirim Pesan (Enter)')
  return (
    <Button
      type="button"
      title={hint}
      aria-label={hint}
      disabled={isOff || isTooLong}
      onClick={onClick}
      className={mergeClassNames('ml-1 size-9 p-0 lg:size-8', isTooLong && 'bg-press text-quiet')}
    >
      <SendHorizontal aria-hidden className="size-4.25" strokeWidth={2} />
    </Button>
  )
}
