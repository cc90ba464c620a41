import { Check, Copy, Trash2, TriangleAlert } from 'lucide-react'
import { decryptMessageText } from '@/core/encryption'
import type { Message } from '@/core/records'
import { refusalReason } from '@/core/refusalReason'
import { Button } from '@/ui/Button'
import type { Translate } from '@/ui/translation/translate'
import { useCopied } from '@/ui/useCopied'

type RefusedNoteProps = { msg: Message; onDeleteMessage(messageId: string): void; t: Translate }

/** The service didn't take the message. Its words are still its author's: to copy, or to let go. */
export function RefusedNote({ msg, onDeleteMessage, t }: RefusedNoteProps) {
  const { isCopied, copy } = useCopied()
  const copyText = async () => copy((await decryptMessageText(msg.content, msg.channelId)).text)

  return (
    <div className="mt-1 flex flex-wrap items-center gap-x-1 text-xs text-danger-text">
      <p className="mr-1 flex gap-1">
        <TriangleAlert aria-hidden className="mt-px size-3.5 shrink-0" />
        {[t('Tidak terkirim'), refusalReason(msg.refusal ?? '', t)].filter(Boolean).join(': ')}
      </p>
      {msg.content && (
        <Button type="button" variant="ghost" size="xs" onClick={copyText}>
          {isCopied ? <Check aria-hidden /> : <Copy aria-hidden />}
          {t(isCopied ? 'Tersalin' : 'Salin')}
        </Button>
      )}
      <Button type="button" variant="ghost" size="xs" onClick={() => onDeleteMessage(msg.id)}>
        <Trash2 aria-hidden />
        {t('Hapus')}
      </Button>
    </div>
  )
}
