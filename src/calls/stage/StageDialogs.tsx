/*
 * Shows the dialog the parent has chosen: begin a stage, change its topic, or end it on leaving.
 * The parent holds the choice, and the dialogs report back through `onClose` and `onDisconnect`.
 * Requests go through the stage, and a failure comes back as a refused value or a problem text,
 * not as a thrown error. Starting and ending take time, so both check that their dialog is still
 * open before they touch the call.
 */
import { useId, useState } from 'react'
import { useOwnRights } from '@/core/ownRights'
import type { Channel } from '@/core/records'
import { senderOf } from '@/core/senderOf'
import { isRefused, refused } from '@/core/services/answers'
import { messagesApi } from '@/core/services/messagesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { Checkbox } from '@/ui/Checkbox'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { SaveDialog } from '@/ui/forms/SaveDialog'
import { useOpening } from '@/ui/forms/useOpening'
import { useRequest } from '@/ui/forms/useRequest'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import type { StageState } from './useStage'

export type StageDialog = 'start' | 'topic' | 'end'

type StageDialogsProps = {
  dialog: StageDialog | null
  onClose(): void
  channel: Channel
  defaultTopic: string
  stage: StageState
  onDisconnect(): void
}

/** Each one is made anew when it opens, with the topic of that moment. */
export function StageDialogs({ dialog, ...props }: StageDialogsProps) {
  // The last line covers two cases: null renders nothing, and any kind not named above it gets the
  // end dialog. A new kind needs its own line before that.
  if (dialog === 'start') return <StartDialog {...props} />
  if (dialog === 'topic') return <TopicDialog {...props} />
  return dialog && <EndDialog {...props} />
}

type DialogProps = Omit<StageDialogsProps, 'dialog'>

/**
 * Starting goes in a fixed order: check the topic, ask the service, join the call, then call
 * everybody. A refusal ends it early, so nobody is notified of a stage that did not begin.
 */
function StartDialog({ onClose, channel, defaultTopic, stage }: DialogProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  // A waiting stage has an empty topic, which `||` skips in favour of the default. This is an
  // initial value, so later changes of the stage do not overwrite what is being typed.
  const [topic, setTopic] = useState(stage.topic || defaultTopic)
  const mayCallEverybody = useOwnRights()('mentionEveryone', channel)
  // Ticked from the start, but it has no effect without the right to mention everybody, since the
  // checkbox is then not shown.
  const [isCalling, setIsCalling] = useState(true)
  const checkId = useId()
  const { startCall } = useCall()
  const noteOpening = useOpening()
  const start = async () => {
    // Spaces alone count as empty; ' Merbabu ' is sent as 'Merbabu'.
    const named = topic.trim()
    if (!named) return refused('Topik Stage tidak boleh kosong')
    // Must be taken before the request, so that it speaks of this opening and not of a later one.
    const isStillOpen = noteOpening()
    const answer = await stage.startStage(named)
    if (isRefused(answer)) return answer
    if (isStillOpen()) startCall(channel.id, { hasBegunStage: answer.hasBegun }) // else they may be elsewhere by now
    // Sent even if the dialog has been closed meanwhile, because the stage has begun all the same.
    // Nothing waits for it, so a slow message does not hold the dialog up.
    if (isCalling && mayCallEverybody && currentUser)
      void messagesApi.sendMessage(channel.id, { ...senderOf(currentUser), content: `@everyone ${named}` })
    return answer
  }
  return (
    <SaveDialog
      title={t('What will you be talking about?')}
      description={t('Write a topic to start your Stage.')}
      confirmLabel={t('Start Stage')}
      failure={t('Stage tidak dapat dimulai')}
      onClose={onClose}
      onSave={start}
    >
      <TextField
        maxLength={200}
        label={`${t('Stage Topic')} *`}
        placeholder={channel.description || t('Topik #{{name}}', { name: channel.name })}
        value={topic}
        onChange={(event) => setTopic(event.target.value)}
      />
      {mayCallEverybody && (
        <div className="flex items-center gap-2.5">
          <Checkbox id={checkId} checked={isCalling} onCheckedChange={setIsCalling} />
          <label htmlFor={checkId}>{t('Notify @everyone')}</label>
        </div>
      )}
    </SaveDialog>
  )
}

/**
 * Works like the start dialog without joining or notifying: an empty topic is refused before any
 * request, and the trimmed one is sent.
 */
function TopicDialog({ onClose, channel, defaultTopic, stage }: DialogProps) {
  const { t } = useTranslation()
  const [topic, setTopic] = useState(stage.topic || defaultTopic)
  return (
    <SaveDialog
      title={t('Change the topic')}
      description={t('Update the live discussion topic for all audience members.')}
      confirmLabel={t('Simpan Topik')}
      failure={t('Topik tidak dapat diubah')}
      onClose={onClose}
      onSave={async () => (topic.trim() ? stage.changeTopic(topic.trim()) : refused('Topik Stage tidak boleh kosong'))}
    >
      <TextField
        maxLength={200}
        label={t('Topik Baru')}
        placeholder={channel.description || t('Topik #{{name}}', { name: channel.name })}
        value={topic}
        onChange={(event) => setTopic(event.target.value)}
      />
    </SaveDialog>
  )
}

/**
 * Offers two ways out: leave and let the stage go on, or end it first and then leave. Closing the
 * dialog does neither.
 */
function EndDialog({ onClose, stage, onDisconnect }: DialogProps) {
  const { t } = useTranslation()
  const ending = useRequest()
  const leave = () => {
    onClose()
    onDisconnect()
  }
  const end = async () => {
    // On failure the person stays in the call with the dialog open and the problem shown, and can
    // try again or just leave.
    if (!(await ending.ask(stage.endStage, t('Stage tidak dapat diakhiri')))) return
    if (ending.isStillOpen()) leave() // else they have left already, and may be in the next call
  }
  return (
    <ConfirmDialog
      open
      className="sm:max-w-md"
      title={t('Do you want to also end the Stage?')}
      description={t('A Stage with no speakers will automatically end after a few minutes.')}
      footer={
        <>
          <Button type="button" variant="secondary" disabled={ending.isRunning} onClick={leave}>
            {t('No, just leave')}
          </Button>
          <Button type="button" variant="destructive" loading={ending.isRunning} onClick={() => void end()}>
            {t('Disconnect and End')}
          </Button>
        </>
      }
      onClose={onClose}
    >
      <FormProblem text={ending.problem} />
    </ConfirmDialog>
  )
}
