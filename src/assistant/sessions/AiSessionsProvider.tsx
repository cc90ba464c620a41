/*
 * Hands the store of sessions to everything beneath it, with its delete action replaced by one
 * that may ask first. A session with messages is only remembered by id, which opens the dialog,
 * and goes once that is confirmed; an empty one goes at once.
 */
import { type ReactNode, useState } from 'react'
import { DialogPane } from '@/ui/DialogPane'
import { loadLater } from '@/ui/loadLater'
import { useAiSessions } from './useAiSessions'
import { AiSessionsContext } from './useAiSessionsContext'

const DeleteSessionDialog = loadLater(async () => (await import('./DeleteSessionDialog')).DeleteSessionDialog)

/** Shares one list of sessions between the assistant's view and its sidebar, and asks before either deletes what was said. */
export function AiSessionsProvider({ userId, children }: { userId?: string; children: ReactNode }) {
  const store = useAiSessions(userId)
  const { sessions, handleDeleteSession } = store
  const [leavingId, setLeavingId] = useState<string>()
  // Looked up anew on each render: if the session disappears from the list meanwhile, this becomes
  // null and the dialog closes.
  const leaving = sessions.find(({ id }) => id === leavingId) ?? null
  const close = () => setLeavingId(undefined)
  const deleteSession = async (id: string) => {
    // When it asks, the promise resolves as soon as the dialog is requested, so callers can't take
    // it as proof of deletion.
    if (sessions.some((session) => session.id === id && session.messages.length > 0)) setLeavingId(id)
    else await handleDeleteSession(id)
  }
  const confirm = () => {
    if (leaving) void handleDeleteSession(leaving.id)
    close()
  }
  return (
    <AiSessionsContext value={{ ...store, handleDeleteSession: deleteSession }}>
      {children}
      <DialogPane isOpen={leaving !== null} onClose={close}>
        <DeleteSessionDialog session={leaving} onClose={close} onConfirm={confirm} />
      </DialogPane>
    </AiSessionsContext>
  )
}
