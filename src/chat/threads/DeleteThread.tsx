/*
 * Offers a button and a confirmation that delete either a whole thread or only the message it
 * began with. The choice is made anew on each render by asking `mayDelete` about the people who
 * wrote in the thread, and `mayDeleteAll` then picks both the request and the warning, so the two
 * agree. Confirming runs the request through `useRequest`, which also supplies the problem text.
 */
import { Trash2 } from 'lucide-react'
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { Message, Thread } from '@/core/records'
import { threadChangesApi } from '@/core/services/threadChangesApi'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../texts'
import type { Threads } from './useThreads'

type DeleteThreadProps = {
  thread: Thread
  threads: Threads
  label: KnownText
  /** What the thread began with, where that has no toolbar of its own. */
  opening?: Message | undefined
}

/** Deletes the whole thread; for those who may not delete the answers of others, only what it began with. */
export function DeleteThread({ thread, threads: { talk, mayDelete }, label, opening }: DeleteThreadProps) {
  const { t } = useTranslation()
  const [isAsking, setIsAsking] = useState(false)
  const deleting = useRequest({ isOpen: isAsking })
  // One sender who fails `mayDelete` is enough to rule out the whole thread. Messages without a
  // `threadId` add nobody: with creator A, replies by A and B and a channel message by C, only A,
  // A and B are checked.
  const mayDeleteAll = [thread.creatorId, ...talk.messages.flatMap(({ threadId, senderId }) => (threadId ? senderId : []))].every(mayDelete)
  // This stands after the hooks because React needs them to run in the same order on every render.
  if (thread.delivery === 'refused' || !(mayDeleteAll || (opening && mayDelete(opening.senderId)))) return null
  // Whoever may delete everything does so even when `opening` is given. After the check above, a
  // missing `opening` means that `mayDeleteAll` holds.
  const remove = () =>
    mayDeleteAll || !opening
      ? threadChangesApi.deleteThread(thread.channelId, thread.id)
      : threadChangesApi.deleteMessage(thread, opening, true)
  const confirm = async () => {
    // On failure the dialog stays open, since the problem text is shown inside it.
    if ((await deleting.ask(remove)) && deleting.isStillOpen()) setIsAsking(false)
  }
  return (
    <>
      <IconButton icon={Trash2} label={t(label)} onClick={() => setIsAsking(true)} />
      <ConfirmDialog
        open={isAsking}
        onClose={() => setIsAsking(false)}
        title={`${t(label)}?`}
        description={mayDeleteAll ? t('Semua yang ditulis di dalamnya akan hilang untuk semua orang.') : t('Judul dan balasan tetap ada.')}
        onConfirm={confirm}
        isLoading={deleting.isRunning}
      >
        {deleting.problem && <FormProblem text={deleting.problem} />}
      </ConfirmDialog>
    </>
  )
}
