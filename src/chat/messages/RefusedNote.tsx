/*
 * Tells why a message was refused and offers to copy its words or delete it. Decryption waits in
 * readText, which goes to CopyButton as a function and isn't run while drawing. An empty reason is
 * filtered out before the join, so that no colon is left hanging after the first words.
 */
import { Trash2, TriangleAlert } from 'lucide-react'
import { decryptMessageText } from '@/core/encryption'
import type { Message } from '@/core/records'
import { refusalReason } from '@/core/refusalReason'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { wordsOfPoll } from '../polls/wordsOfPoll'
import { useTranslation } from '../texts'

type RefusedNoteProps = {
  msg: Pick<Message, 'id' | 'channelId' | 'content' | 'refusal'> & { poll?: Message['poll'] }
  onDeleteMessage(messageId: string): void
}

/** Describes the message's row. */
export const refusalId = (messageId: string): string => `refusal-${messageId}`

/** The service didn't take the message. Its words are still its author's: to copy, or to let go. */
export function RefusedNote({ msg, onDeleteMessage }: RefusedNoteProps) {
  const { t } = useTranslation()
  const pollWords = wordsOfPoll(msg.poll)
  // Poll words come first; when there are none, the content is decrypted with the id of its
  // channel. The copy button is drawn only if one of the two exists.
  const readText = async () => pollWords || (await decryptMessageText(msg.content, msg.channelId)).text
  return (
    <div className="mt-1 flex flex-wrap items-center gap-x-1 text-xs text-danger-text">
      <p id={refusalId(msg.id)} className="mr-1 flex gap-1">
        <TriangleAlert aria-hidden className="mt-px size-3.5 shrink-0" />
        {[t('Tidak terkirim'), refusalReason(msg.refusal ?? '', t)].filter(Boolean).join(': ')}
      </p>
      {(msg.content || pollWords) && <CopyButton text={readText} label={t('Salin')} variant="ghost" size="xs" />}
      <Button type="button" variant="ghost" size="xs" onClick={() => onDeleteMessage(msg.id)}>
        <Trash2 aria-hidden />
        {t('Hapus')}
      </Button>
    </div>
  )
}
