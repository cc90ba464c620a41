/*
 * Holds the composer's dialogs and shows them by the single value in opened, so that two can't be
 * open together. The poll dialog can hand over to a schedule dialog for the same poll, which reads
 * its words from the composer's poll state. The warning about too many files is opened by a window
 * event and not by a button here.
 */
import { useEffect, useEffectEvent } from 'react'
import { listen } from '@/core/windowEvents'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { DialogPane } from '@/ui/DialogPane'
import { loadLater } from '@/ui/loadLater'
import { wordsOfPoll } from '../polls/wordsOfPoll'
import type { ComposerState } from '../sending/composerState'
import type { MessageActions } from '../sending/createMessageActions'
import { ScheduleMessageDialog } from './schedule/ScheduleMessageDialog'
import { useTranslation } from './texts'

/**
 * The poll dialog's module is imported only when loadLater calls this function. It is a named
 * export, so it has to be picked out of the module.
 */
const CreatePollDialog = loadLater(async () => (await import('../polls/CreatePollDialog')).CreatePollDialog)

export type ComposerDialog = 'poll' | 'schedule' | 'schedule-poll' | 'too-many'

type ComposerDialogsProps = {
  /** One at a time: the next takes the place of the last. */
  opened: ComposerDialog | null
  setOpened(dialog: ComposerDialog | null): void
  composer: ComposerState
  actions: MessageActions
}

export function ComposerDialogs({ opened, setOpened, composer, actions }: ComposerDialogsProps) {
  const { t } = useTranslation()
  // Ties one dialog to the shared value: while opened is 'poll', shell('poll') is open and
  // shell('schedule') is not. Closing writes null.
  const shell = (dialog: ComposerDialog) => ({
    open: opened === dialog,
    onOpenChange: (isOpen: boolean) => setOpened(isOpen ? dialog : null),
  })

  const refuseFiles = useEffectEvent(() => setOpened('too-many'))
  // The effect event sees the latest setOpened, so the listener can be attached once, with no
  // dependencies.
  useEffect(() => listen('quorvane_too_many_uploads', () => refuseFiles()), [])

  return (
    <>
      <DialogPane isOpen={opened === 'poll'} onClose={() => setOpened(null)}>
        <CreatePollDialog
          {...shell('poll')}
          begun={composer.poll}
          onSubmitPoll={actions.handleCreatePoll}
          onSchedulePoll={() => setOpened('schedule-poll')}
        />
      </DialogPane>
      <ScheduleMessageDialog {...shell('schedule')} readText={composer.inputText.read} onSchedule={actions.handleScheduleMessage} />
      <ScheduleMessageDialog
        {...shell('schedule-poll')}
        readText={() => wordsOfPoll(composer.poll.read())}
        onSchedule={(moment, text) => actions.handleScheduleMessage(moment, text, '')} // the text box keeps what is being written there
      />
      <ConfirmDialog
        {...shell('too-many')}
        title={t('Too many uploads!')}
        description={t('You can only upload 10 files at a time!')}
        confirmLabel={t('Got It')}
        hideCancel
        variant="default"
        onConfirm={() => setOpened(null)}
      />
    </>
  )
}
