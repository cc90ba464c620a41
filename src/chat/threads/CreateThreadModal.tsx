import { MessagesSquare } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '@/ui/translation/useTranslation'
import type { Refusal, Threads } from './useThreads'

type CreateThreadModalProps = {
  isOpen: boolean
  onClose(): void
  channelName?: string
  /** What has been filled in stays until the thread is there. */
  texts: Threads['texts']
  onCreateThread(name: string, initialMessage?: string): Promise<Refusal>
}

export function CreateThreadModal({ isOpen, onClose, channelName = 'channel', texts, onCreateThread }: CreateThreadModalProps) {
  const { t } = useTranslation()
  const name = useLiveValue(texts.newThreadName)
  const message = useLiveValue(texts.newThreadInitialMsg)
  const [isSubmitting, setIsSubmitting] = useState(false)
  const [refusal, setRefusal] = useState<Refusal>()

  const close = () => {
    setRefusal(undefined)
    onClose()
  }

  async function submit(event: FormEvent) {
    event.preventDefault()
    if (name.trim() === '' || isSubmitting) return
    setIsSubmitting(true)
    const refused = await onCreateThread(name.trim(), message.trim() || undefined)
    setIsSubmitting(false)
    setRefusal(refused)
    if (refused) return
    texts.newThreadName.write('')
    texts.newThreadInitialMsg.write('')
    close()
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
          <Button type="button" variant="ghost" size="sm" onClick={close}>
            {t('Batal')}
          </Button>
          <Button type="submit" size="sm" loading={isSubmitting} disabled={name.trim() === ''}>
            {isSubmitting ? t('Membuat...') : t('Buat Thread')}
          </Button>
        </>
      }
    >
      <TextField
        label={
          <>
            {t('NAMA THREAD')} <span className="text-danger-text">*</span>
          </>
        }
        required
        maxLength={100}
        value={name}
        placeholder={t('cth. diskusi-fitur-baru')}
        onChange={({ target }) => texts.newThreadName.write(target.value)}
      />
      <TextAreaField
        label={t('PESAN AWAL (OPSIONAL)')}
        rows={3}
        value={message}
        placeholder={t('Kirim pesan pembuka untuk memulai thread...')}
        onChange={({ target }) => texts.newThreadInitialMsg.write(target.value)}
      />
      <FormProblem text={refusal} />
    </DialogShell>
  )
}
