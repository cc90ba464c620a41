import { X } from 'lucide-react'
import { type FormEvent, useId, useState } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '@/ui/translation/useTranslation'
import type { Refusal, Threads } from '../threads/useThreads'

type NewPostFormProps = {
  channelName: string
  /** What has been filled in stays until the post is there. */
  texts: Threads['texts']
  onCreatePost(title: string, message?: string): Promise<Refusal>
}

export function NewPostForm({ channelName, texts, onCreatePost }: NewPostFormProps) {
  const { t } = useTranslation()
  const id = useId()
  const title = useLiveValue(texts.forumNewTitle)
  const message = useLiveValue(texts.forumNewMessage)
  const [isSubmitting, setIsSubmitting] = useState(false)
  const [refusal, setRefusal] = useState<Refusal>()
  const close = () => texts.isForumComposerOpen.write(false)

  async function submit(event: FormEvent) {
    event.preventDefault()
    if (title.trim() === '' || isSubmitting) return
    setIsSubmitting(true)
    const refused = await onCreatePost(title.trim(), message.trim() || undefined)
    setIsSubmitting(false)
    setRefusal(refused)
    if (refused) return
    texts.forumNewTitle.write('')
    texts.forumNewMessage.write('')
    close()
  }

  return (
    <form
      aria-labelledby={`${id}-heading`}
      onSubmit={submit}
      className="mx-2 mt-3 max-w-170 space-y-3 rounded-xl border border-line bg-card p-4"
    >
      <header className="flex items-center gap-2">
        <h2 id={`${id}-heading`} className="min-w-0 flex-1 truncate text-sm font-bold">
          {t('Create a Post in')} #{channelName}
        </h2>
        <IconButton icon={X} label={t('Tutup')} className="-my-1.5 -mr-1.5" onClick={close} />
      </header>
      <TextField
        label={t('Title')}
        required
        autoFocus
        maxLength={200}
        value={title}
        placeholder={t('Post title...')}
        onChange={({ target }) => texts.forumNewTitle.write(target.value)}
      />
      <TextAreaField
        label={t('Message')}
        rows={4}
        value={message}
        placeholder={t('Tulis pesan atau topik diskusi di sini...')}
        onChange={({ target }) => texts.forumNewMessage.write(target.value)}
      />
      <FormProblem text={refusal} />
      <footer className="flex justify-end gap-2">
        <Button type="button" variant="ghost" size="sm" onClick={close}>
          {t('Cancel')}
        </Button>
        <Button type="submit" size="sm" loading={isSubmitting} disabled={title.trim() === ''}>
          {isSubmitting ? t('Posting...') : t('Post')}
        </Button>
      </footer>
    </form>
  )
}
