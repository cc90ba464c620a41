/*
 * Shows a dialog that takes a name and an optional first message and hands both to
 * `onCreateThread`. The two texts live in the live values of `newThread`, not in the component, so
 * what is typed is written straight there and read back on each render. A submit trims the texts,
 * waits for the request, empties what was sent and closes last. `useRequest` holds the running
 * state and the problem text shown at the foot of the form. When `newThread.name` becomes another
 * live value, or the component goes away, the effect's cleanup calls `onClose`.
 */
import { MessagesSquare } from 'lucide-react'
import { type FormEvent, useEffect } from 'react'
import { useLiveValue } from '@/core/liveValue'
import type { Message, Thread } from '@/core/records'
import type { Refused } from '@/core/services/answers'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { MessageContent } from '../markup/MessageContent'
import { wordsOf } from '../messages/wordsOf'
import { trimMessage } from '../sending/trimMessage'
import { useTranslation } from '../texts'
import type { NewThread } from './threadTexts'

type CreateThreadModalProps = {
  isOpen: boolean
  onClose(): void
  channelName?: string
  /** What has been filled in stays until the thread is there. */
  newThread: NewThread
  /** The message on which it is begun. */
  start?: Message | undefined
  /**
   * A refusal is an answer here, not an exception, and `initialMessage` is left out when nothing
   * remains of it after trimming.
   */
  onCreateThread(name: string, initialMessage?: string): Promise<Thread | Refused>
}

export function CreateThreadModal({ isOpen, onClose, channelName = 'channel', newThread, start, onCreateThread }: CreateThreadModalProps) {
  const { t } = useTranslation()
  const name = useLiveValue(newThread.name)
  const message = useLiveValue(newThread.message)
  const creating = useRequest({ isOpen })
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was begun for one channel is meant for no other.
  useEffect(() => onClose, [newThread.name])

  // Cancelling, dismissing the dialog and a successful submit all end here, so none of them leaves
  // an old problem text behind.
  const close = () => {
    creating.setProblem('')
    onClose()
  }

  async function submit(event: FormEvent) {
    event.preventDefault()
    // A name of blanks only, such as three spaces, trims to nothing and ends here before any
    // request is made.
    if (name.trim() === '') return
    // A falsy answer leaves the dialog and both texts as they are, so the same words can be sent
    // again. The name “ Plans ” goes out as “Plans”, and a message that trims to nothing becomes
    // `undefined`.
    if (!(await creating.ask(() => onCreateThread(name.trim(), trimMessage(message) || undefined), t('Gagal membuat thread')))) return
    // `name` is still the untrimmed text from the moment of submitting, while `latest` is what
    // stands there after the wait. If “Plans” was sent and the field now holds “Budget”, “Budget”
    // stays.
    newThread.name.write((latest) => (latest === name ? '' : latest)) // else the next thread is being written
    // Compared on its own, so a changed name doesn't keep a message that has already gone out.
    newThread.message.write((latest) => (latest === message ? '' : latest))
    // The dialog can be closed while the request runs, so this is asked after the wait and not
    // before it.
    if (creating.isStillOpen()) close()
  }

  return (
    <DialogShell
      open={isOpen}
      onOpenChange={close}
      onSubmit={submit}
      icon={<MessagesSquare aria-hidden className="size-4.5 text-quiet" strokeWidth={1.75} />}
      title={t('Buat Thread Baru')}
      description={`${t('Thread membuat percakapan terfokus pada topik tertentu dalam')} #${channelName}.`}
      bodyClassName="space-y-4"
      footer={
        <>
          <Button type="button" variant="secondary" size="sm" onClick={close}>
            {t('Batal')}
          </Button>
          <Button type="submit" size="sm" loading={creating.isRunning} disabled={name.trim() === ''}>
            {creating.isRunning ? t('Membuat...') : t('Buat Thread')}
          </Button>
        </>
      }
    >
      <TextField
        label={
          <>
            {t('Nama thread')} <span className="text-danger-text">*</span>
          </>
        }
        required
        maxLength={100}
        value={name}
        placeholder={t('cth. diskusi-fitur-baru')}
        onChange={({ target }) => newThread.name.write(target.value)}
      />
      {start && (
        <blockquote className="line-clamp-3 border-l-2 border-line pl-3 text-sm text-quiet">
          <span className="font-semibold">{start.senderName}</span>{' '}
          <MessageContent inline content={wordsOf(start, t)} channelId={start.channelId} />
        </blockquote>
      )}
      <TextAreaField
        label={t('Pesan awal (opsional)')}
        rows={3}
        value={message}
        placeholder={t('Kirim pesan pembuka untuk memulai thread...')}
        onChange={({ target }) => newThread.message.write(target.value)}
      />
      <FormProblem text={creating.problem} />
    </DialogShell>
  )
}
