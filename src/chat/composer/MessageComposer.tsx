/*
 * Assembles the writing area of a conversation: the reply bar, the staged files, the input row or
 * the voice recorder in its place, the notice and the dialogs. What is written lives in composer,
 * which the parent passes in; what is open or being recorded is state here. Another composer
 * closes the dialogs and pickers, but a running recording goes on and keeps the place it began in.
 * Writing and opening the menus go through requireAuth, while closing them does not.
 */
import { useEffect, useRef, useState } from 'react'
import { lastingId } from '@/core/givenIds'
import { useLiveValue } from '@/core/liveValue'
import { useOwnRights } from '@/core/ownRights'
import type { Channel, Colony, CurrentUser, Person } from '@/core/records'
import type { AuthSession } from '@/core/session/useAuthSession'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { AppsActivitiesPicker } from '../pickers/AppsActivitiesPicker'
import { MediaPicker } from '../pickers/MediaPicker'
import type { MediaPickerProps } from '../pickers/MediaPickerProps'
import { answeredIn, type ComposerState, tellWriter } from '../sending/composerState'
import type { MessageActions } from '../sending/createMessageActions'
import { stageVoiceNote, type WritingPlace } from '../sending/sendAttachment'
import { ActionMenu } from './ActionMenu'
import { AttachmentTray } from './attachments/AttachmentTray'
import { useFileDrop } from './attachments/useFileDrop'
import { type ComposerDialog, ComposerDialogs } from './ComposerDialogs'
import { ComposerNotice } from './ComposerNotice'
import { InputRow } from './InputRow'
import { LostWords } from './LostWords'
import type { MentionRole } from './mentions/buildMentionSuggestions'
import { useMentionMenu } from './mentions/useMentionMenu'
import { hasKeyboard, placeCaret } from './placeCaret'
import { ReplyBar } from './ReplyBar'
import { useTranslation } from './texts'
import { useWritingFocus } from './useWritingFocus'
import { VoiceNoteRecorder } from './voice/VoiceNoteRecorder'

export type MessageComposerProps = Pick<
  MediaPickerProps,
  'media' | 'onOpenQuickAddEmoji' | 'onOpenQuickAddSticker' | 'hideGifsAndStickers'
> & {
  composer: ComposerState
  actions: MessageActions
  activeChannel?: Channel
  activeColony?: Colony
  members?: Person[]
  roles?: MentionRole[]
  currentUser: CurrentUser | null
  requireAuth: AuthSession['requireAuth']
  /** Missing where no activity can be started. */
  onLaunchActivity?(appId: string): void
  onOpenCreateThreadModal?(): void
  /** Class names for the space at both sides. */
  className?: string
}

/**
 * Shared constants, as a literal [] for the default would be a new array on each render and look
 * like a change to whatever compares it.
 */
const nobody: Person[] = []
const noRoles: MentionRole[] = []
const toolSize = 'size-9.5 lg:size-8'

/** Where people write, at the foot of every conversation. */
export function MessageComposer({ composer, actions, members = nobody, roles = noRoles, className, ...props }: MessageComposerProps) {
  const { activeChannel, activeColony, currentUser, requireAuth, media, onLaunchActivity } = props
  const { inputText, replyingToMessage, notice } = composer
  const { t } = useTranslation()
  const may = useOwnRights()
  // Without a person or a channel no right is asked for and uploading stays enabled in the menu,
  // which opens only through requireAuth anyway. Recording needs a channel besides.
  const mayAttach = !currentUser || !activeChannel || may('attachFiles', activeChannel)
  const field = useRef<HTMLTextAreaElement>(null)
  const [opened, setOpened] = useState<ComposerDialog | null>(null)
  const [isTemplatePopoverOpen, setIsTemplatePopoverOpen] = useState(false)
  const { setIsMediaPickerOpen } = media
  const [openedFor, setOpenedFor] = useState(composer)
  // Done while rendering and not in an effect: React starts over at once, before the old dialog is
  // painted over the new channel. openedFor has to be set along with the rest, or the condition
  // would hold on every pass and never end.
  if (openedFor !== composer) {
    setOpenedFor(composer)
    setOpened(null) // the channel has gone under it: nobody should go on in the next one, unnoticed
    setIsTemplatePopoverOpen(false)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: a picture that is pressed goes to the open channel at once.
  useEffect(() => () => setIsMediaPickerOpen(false), [composer, setIsMediaPickerOpen])
  // While 'running', the recorder stands in the place of the input row. 'over' brings the row back
  // with the focus in it, if there is a keyboard; null, the state at the start, takes no focus.
  const [recording, setRecording] = useState<'running' | 'over' | null>(null)
  const [recordedFor, setRecordedFor] = useState<WritingPlace>() // the person may look at another channel meanwhile
  const replyingTo = answeredIn(activeChannel, useLiveValue(replyingToMessage))
  const mentions = useMentionMenu({ inputText, field, members, roles, mayCallEverybody: may('mentionEveryone', activeChannel) })
  /** Whoever has chosen a file says something about it. */
  const stageFiles = (files: Iterable<File>) => {
    void actions.handleStageFiles(files)
    placeCaret(field)
  }
  /** Whoever has opened something over the text writes on where they were, or at the end of a draft that they have only read. */
  const writeOn = () => {
    // A selectionEnd of 0 becomes undefined, as does a missing field, so placeCaret gets no
    // position from here; 5 is passed on as 5. Where hasKeyboard says no, the focus isn't moved.
    if (hasKeyboard()) placeCaret(field, field.current?.selectionEnd || undefined)
  }
  const { isDraggedOver, area } = useFileDrop(stageFiles)
  const writingFocus = useWritingFocus(field)

  // Handed to the input row, which wraps sending in it, so the length is checked and the message
  // sent only if requireAuth runs the action.
  const ifSignedIn = (action: () => void) =>
    requireAuth(action, t('Kirim Pesan'), t('Masuk ke Quorvane untuk mengirim pesan di saluran ini.'))
  const openActions = (open: () => void) =>
    requireAuth(open, t('Lampiran & Alat'), t('Masuk ke Quorvane untuk mengirim lampiran file, polling, dan agenda.'))
  const changeMediaPicker = (isOpen: boolean) => {
    const change = () => media.setIsMediaPickerOpen(isOpen)
    // Only opening may be held back. Closing runs at once, so a picker can't be kept open by a
    // question about the account.
    if (isOpen) requireAuth(change, t('Stiker & Emoji'), t('Masuk ke Quorvane untuk mengirim stiker, GIF, dan emoji kustom.'))
    else change()
  }
  const changeAppsPicker = (isOpen: boolean) => {
    const change = () => {
      if (isOpen) writeOn() // the list gives the focus back to where it was
      setIsTemplatePopoverOpen(isOpen)
    }
    if (isOpen) requireAuth(change, t('Aplikasi & Aktivitas'), t('Masuk ke Quorvane untuk meluncurkan aktivitas bersama.'))
    else change()
  }

  const startRecording = () => {
    // Fixes the channel and composer of this moment. Later renders may bring others, and both
    // staging and sending the note use this record in place of the current props.
    setRecordedFor({ activeChannel, composer })
    setRecording('running')
  }
  // Also serves as the recorder's onCancel. Without a reason it just brings the row back; with
  // one, the writer is told as an error.
  const endRecording = (failure?: string) => {
    setRecording('over')
    if (failure) tellWriter(composer, 'error', failure)
  }

  // Both this and the pickers are made here and passed down as finished elements. When a key
  // renders only InputRow, they are the same objects as before, and React skips them.
  const actionMenu = (
    <ActionMenu
      onOpen={openActions}
      onChooseFiles={mayAttach ? stageFiles : undefined}
      onRecord={activeChannel && mayAttach ? startRecording : undefined}
      onCreateThread={props.onOpenCreateThreadModal}
      onCreatePoll={() => setOpened('poll')}
      onUseApps={onLaunchActivity && (() => changeAppsPicker(true))}
      onMention={mentions.start}
      onSchedule={(moment) => void actions.handleScheduleMessage(moment, inputText.read())}
      onScheduleFreely={() => setOpened('schedule')}
      onClosed={writeOn}
    />
  )
  // The list of apps can be opened by its own button and from the action menu, and both go through
  // changeAppsPicker. Neither is there without onLaunchActivity.
  const pickers = (
    <>
      <MediaPicker
        media={media}
        onOpenChange={changeMediaPicker}
        activeColony={activeColony}
        onSelectEmoji={actions.handleSelectEmoji}
        onSendSticker={actions.handleSendSticker}
        onSendGif={actions.handleSendGif}
        onOpenQuickAddEmoji={props.onOpenQuickAddEmoji}
        onOpenQuickAddSticker={props.onOpenQuickAddSticker}
        hideGifsAndStickers={props.hideGifsAndStickers}
        onClosed={writeOn}
        className={toolSize}
      />
      {onLaunchActivity && (
        <AppsActivitiesPicker
          open={isTemplatePopoverOpen}
          onOpenChange={changeAppsPicker}
          onLaunchActivity={onLaunchActivity}
          className={toolSize}
        />
      )}
    </>
  )

  // The drop area spans the whole box, so files can also be dropped on the reply bar or the tray.
  // The tray's key starts it afresh in another channel. The recorder is told a place only if the
  // person has moved on: begun in 'umum' and seen from another channel, it gets 'umum'; seen from
  // 'umum' itself, it gets undefined.
  return (
    <div className={mergeClassNames('shrink-0 px-2 pt-1 pb-[max(8px,env(safe-area-inset-bottom))] lg:px-4 lg:pb-3', className)}>
      <div
        {...area}
        {...writingFocus}
        className={mergeClassNames(
          'relative rounded-xl border border-border bg-field shadow-rest transition-colors focus-within:border-primary/60',
          isDraggedOver && 'bg-tint outline-2 -outline-offset-2 outline-link outline-dashed',
        )}
      >
        {replyingTo && <ReplyBar replyingTo={replyingTo} members={members} onCancelReply={() => replyingToMessage.write(null)} />}
        <AttachmentTray key={activeChannel && lastingId(activeChannel.id)} stagedAttachments={composer.stagedAttachments} />
        {recording === 'running' ? (
          <VoiceNoteRecorder
            place={recordedFor?.composer === composer ? undefined : recordedFor?.activeChannel?.name}
            onCancel={endRecording}
            onKeepVoiceNote={(note, seconds) => recordedFor && void stageVoiceNote(note, seconds, recordedFor)}
            onSendVoiceNote={(note, seconds) => {
              // The row returns first and doesn't wait for the sending. recordedFor is left set,
              // so the note still goes to the place where it was recorded.
              endRecording()
              void actions.handleSendVoiceNote(note, seconds, recordedFor)
            }}
          />
        ) : (
          <InputRow
            composer={composer}
            field={field}
            mentions={mentions}
            activeChannel={activeChannel}
            activeColony={activeColony}
            currentUser={currentUser}
            ifSignedIn={ifSignedIn}
            onSendMessage={actions.handleSendMessage}
            hasFocus={recording === 'over' && hasKeyboard()}
            actionMenu={actionMenu}
            pickers={pickers}
          />
        )}
        <ComposerNotice notice={notice} />
        <LostWords />
      </div>

      <ComposerDialogs opened={opened} setOpened={setOpened} composer={composer} actions={actions} />
    </div>
  )
}
