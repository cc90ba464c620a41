/*
 * Takes an answer to a thread and passes it to `handleSendThreadMessage`. The text lives in the
 * draft that `replyTo` finds for the thread, so it outlasts this component. The button and the
 * Enter key both go through the form's submit event and so through the same checks in `send`.
 * Meanwhile a listener watches for the thread's deletion and leads whoever is writing out of it.
 */
import { SendHorizontal } from 'lucide-react'
import { type FormEvent, type KeyboardEvent, useEffect, useEffectEvent, useRef } from 'react'
import { flushSync } from 'react-dom'
import { useLiveValue } from '@/core/liveValue'
import { isSameRecord } from '@/core/outbox/putRecord'
import type { Thread } from '@/core/records'
import { announce, type Delivered, listen } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { focusPlace } from '@/ui/focusPlace'
import { useRequest } from '@/ui/forms/useRequest'
import { isComposing } from '@/ui/isComposing'
import { ComposerField } from '../composer/ComposerField'
import { trimMessage } from '../sending/trimMessage'
import { useTranslation } from '../texts'
import { replyTo } from './threadTexts'
import type { Threads } from './useThreads'

type ThreadReplyProps = Pick<Threads, 'handleSendThreadMessage' | 'setActiveThread'> & {
  thread: Thread
  placeholder: string
  sendLabel: string
}

function sendOnEnter(event: KeyboardEvent<HTMLTextAreaElement>) {
  // Shift+Enter keeps its line break, and during composition Enter belongs to the input method,
  // which uses it to accept a word.
  if (event.key !== 'Enter' || event.shiftKey || isComposing(event)) return
  event.preventDefault()
  // `requestSubmit` fires the submit event that `send` handles; `submit` would skip it and let the
  // browser send the form.
  event.currentTarget.form?.requestSubmit()
}

/** Where people answer in a thread. */
export function ThreadReply({ thread, handleSendThreadMessage, setActiveThread, placeholder, sendLabel }: ThreadReplyProps) {
  const { t } = useTranslation()
  // Found by `threadKey`, so a thread that gets another id keeps the words begun under the old
  // one.
  const reply = replyTo(thread)
  const text = useLiveValue(reply)
  const sending = useRequest({ sideBySide: true })
  const field = useRef<HTMLTextAreaElement>(null)

  /** Somebody deletes the thread under the hands of whoever writes here: the rest of the sentence is meant for nobody else. */
  const onDelivery = useEffectEvent(({ was, now }: Delivered<Thread>) => {
    // A deletion is a `was` without a `now`; a new thread has no `was`, and a changed one has
    // both. If the focus is elsewhere, nobody is writing here and nothing needs to move.
    if (!was || now || !isSameRecord(was, thread) || document.activeElement !== field.current) return
    // `flushSync` has React commit the closing at once; otherwise the focus below would be moved
    // while the thread is still on screen.
    flushSync(() => setActiveThread(null)) // an open sheet would hold the focus
    const main = document.querySelector('main')
    if (main) focusPlace(main, 'writer')
    announce('quorvane_refused_unseen', t('“{{name}}” sudah dihapus.', { name: thread.name }))
  })
  // The listener is set up once and still sees the current thread, because `useEffectEvent` reads
  // the latest render. What `listen` returns serves as the cleanup.
  useEffect(() => listen('quorvane_thread_delivery', onDelivery), [])

  async function send(event: FormEvent) {
    event.preventDefault()
    // The disabled button doesn't hold back `requestSubmit`, so Enter on blank text is stopped
    // here.
    if (text.trim() === '') return
    // The text is passed along as it stood at submitting, and a failure is told under the field.
    // Nothing here blocks a second answer while the first is on its way.
    await sending.ask(() => handleSendThreadMessage(thread, trimMessage(text)), t('Tidak terkirim'))
  }

  return (
    <form onSubmit={send} className="shrink-0 px-2 pt-1 pb-[max(8px,env(safe-area-inset-bottom))] lg:px-4 lg:pb-3">
      <div className="flex min-h-12.5 items-end gap-1 rounded-xl border border-border bg-field p-1.5 shadow-rest transition-colors focus-within:border-primary/60 lg:min-h-11.5">
        <ComposerField
          ref={field}
          value={text}
          placeholder={placeholder}
          aria-label={placeholder}
          onChange={({ target }) => reply.write(target.value)}
          onKeyDown={sendOnEnter}
        />
        <Button type="submit" title={sendLabel} aria-label={sendLabel} disabled={text.trim() === ''} className="size-9 p-0 lg:size-8">
          <SendHorizontal aria-hidden className="size-4.25" strokeWidth={2} />
        </Button>
      </div>
      <FormProblem text={sending.problem} />
    </form>
  )
}
