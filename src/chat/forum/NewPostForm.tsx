/*
 * Takes the title and the optional message of a new forum post. Both texts live in `newThread`,
 * outside the form, so neither closing it nor a failed request loses them. Submitting goes through
 * `creating.ask`, whose state supplies the error text and the running button; after a success the
 * texts that were sent are emptied.
 */
import { X } from 'lucide-react'
import { type FormEvent, useId } from 'react'
import { useLiveValue } from '@/core/liveValue'
import type { Thread } from '@/core/records'
import type { Refused } from '@/core/services/answers'
import { BackGesture } from '@/ui/BackGesture'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { trimMessage } from '../sending/trimMessage'
import { useTranslation } from '../texts'
import type { NewThread } from '../threads/threadTexts'

type NewPostFormProps = {
  channelName: string
  /** What has been filled in stays until the post is there. */
  newThread: NewThread
  /**
   * Called by the close button, by Cancel and by the back gesture. The form does not call it after
   * a success.
   */
  onClose(): void
  /**
   * Gets the title without outer spaces, and undefined for a message that is empty after trimming.
   */
  onCreatePost(title: string, message?: string): Promise<Thread | Refused>
}

export function NewPostForm({ channelName, newThread, onClose, onCreatePost }: NewPostFormProps) {
  const { t } = useTranslation()
  // Keeps the heading's id unique on the page, so that `aria-labelledby` finds the right one.
  const id = useId()
  const title = useLiveValue(newThread.name)
  const message = useLiveValue(newThread.message)
  const creating = useRequest()

  async function submit(event: FormEvent) {
    event.preventDefault()
    // A title of spaces satisfies the browser's `required`, so it has to be caught here.
    if (title.trim() === '') return
    // A falsy answer leaves both texts in place for another try.
    if (!(await creating.ask(() => onCreatePost(title.trim(), trimMessage(message) || undefined), t('Gagal membuat forum post')))) return
    // `title` is the text as it stood at the submit, spaces included. If 'Air' was sent and still
    // stands there, it is emptied; if it has become 'Air panas' during the wait, it stays. The
    // message is compared by itself, so one can be emptied while the other is kept.
    newThread.name.write((latest) => (latest === title ? '' : latest)) // else the next post is being written
    newThread.message.write((latest) => (latest === message ? '' : latest))
  }

  return (
    <form
      aria-labelledby={`${id}-heading`}
      onSubmit={submit}
      className="mx-2 mt-3 max-w-170 space-y-3 rounded-xl border border-line bg-card p-4"
    >
      <BackGesture onBack={onClose} />
      <header className="flex items-center gap-2">
        <h2 id={`${id}-heading`} className="min-w-0 flex-1 truncate text-sm font-bold">
          {t('Create a Post in')} #{channelName}
        </h2>
        <IconButton icon={X} label={t('Tutup')} className="-my-1.5 -mr-1.5" onClick={onClose} />
      </header>
      <TextField
        label={t('Title')}
        required
        autoFocus
        maxLength={200}
        value={title}
        placeholder={t('Post title...')}
        onChange={({ target }) => newThread.name.write(target.value)}
      />
      <TextAreaField
        label={t('Message')}
        rows={4}
        value={message}
        placeholder={t('Tulis pesan atau topik diskusi di sini...')}
        onChange={({ target }) => newThread.message.write(target.value)}
      />
      <FormProblem text={creating.problem} />
      <footer className="flex justify-end gap-2">
        <Button type="button" variant="ghost" size="sm" onClick={onClose}>
          {t('Cancel')}
        </Button>
        <Button type="submit" size="sm" loading={creating.isRunning} disabled={title.trim() === ''}>
          {creating.isRunning ? t('Posting...') : t('Post')}
        </Button>
      </footer>
    </form>
  )
}
