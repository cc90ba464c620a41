/*
 * Ties one editor to its channel. What changes in the editor goes to the sync, which sends it
 * through the activity events, and what arrives from others goes back into the same sync or erases
 * the board. The layout effect creates the sync and the memory and puts them into a ref, where the
 * event handlers find the current pair; before it has run the ref is empty, hence the optional
 * calls.
 */
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { flagIn } from '../payloadFields'
import { useActivityEvents } from '../useActivityEvents'
import { useNameOf } from '../useNameOf'
import { BoardHeader } from './BoardHeader'
import { type BoardElement, boardSnapshots, bringIntoView, type Editor, eraseAll } from './boardElements'
import { createBoardMemory } from './createBoardMemory'
import { createBoardSync } from './createBoardSync'
import { boardKey } from './keptBoards'
import { useTranslation } from './texts'

type Work = { sync?: ReturnType<typeof createBoardSync>; memory?: ReturnType<typeof createBoardMemory> }
type SharedBoardProps = {
  editor: Editor
  channelId: string
  remembered: readonly BoardElement[]
  sender: { senderId?: string; senderName: string }
  peopleCount: number
  tell(text: string): void
}

/** Keeps the drawing in step with everybody who has the board open. */
export function SharedBoard({ editor, channelId, remembered, sender, peopleCount, tell }: SharedBoardProps) {
  const { t } = useTranslation()
  const [isSynced, setIsSynced] = useState(true)
  const nameOf = useNameOf()
  const work = useRef<Work>({})

  const send = useActivityEvents(
    channelId,
    {
      EXCALIDRAW_QUERY_STATE: () => work.current.sync?.answer(),
      EXCALIDRAW_SYNC: (payload) => {
        // Has to be read before `receive` fills the board: afterwards the first drawing could not
        // be told from later ones, which must not move the view.
        const wasEmpty = editor.getSceneElements().length === 0
        work.current.sync?.receive(payload.elements, flagIn(payload, 'isAll'))
        if (wasEmpty) bringIntoView(editor)
      },
      EXCALIDRAW_CLEAR: (_, from) => {
        // False keeps the erasing out of this person's undo steps, as it was somebody else's.
        eraseAll(editor, false)
        work.current.memory?.keep()
        tell(t('{{name}} telah membersihkan papan tulis', { name: nameOf(from) ?? t('Rekan') }))
      },
    },
    (ask) => {
      ask('EXCALIDRAW_QUERY_STATE')
      work.current.sync?.resume()
    },
  )

  // Reads the latest `sender` and `send` when called, so a changed name doesn't tear down the
  // sync; only a new sender id does.
  const sendElements = useEffectEvent((elements: unknown[], isAll: boolean) => send('EXCALIDRAW_SYNC', { elements, isAll, ...sender }))
  const onFull = useEffectEvent(() => tell(t('Papan tulis sudah penuh: gambar terakhir tidak tersimpan. Hapus sesuatu untuk melanjutkan.')))
  // Ends before the editor does, which takes its elements along.
  useLayoutEffect(() => {
    const sync = createBoardSync({
      editor,
      left: boardSnapshots.get(channelId),
      remembered,
      send: (elements, isAll) => sendElements(elements, isAll),
      onSynced: setIsSynced,
      onFull: () => onFull(),
    })
    const memory = createBoardMemory(editor, boardKey(sender.senderId, channelId))
    work.current = { sync, memory }
    boardSnapshots.enter(channelId)
    const stopListening = editor.onChange((elements) => {
      sync.notice(elements)
      memory.notice()
    })
    // `keep` writes nothing when the drawing hasn't changed since the last time, so pagehide and
    // blur may follow each other.
    const windowEvents = { pagehide: memory.keep, blur: memory.keep, focus: memory.takeIn }
    for (const [name, act] of Object.entries(windowEvents)) window.addEventListener(name, act)
    return () => {
      // Listening ends first, so nothing below is reported as a change. The snapshot comes last
      // and includes deleted elements, so what was erased is still known as erased when the board
      // is opened again.
      stopListening()
      for (const [name, act] of Object.entries(windowEvents)) window.removeEventListener(name, act)
      memory.keep()
      sync.stop()
      boardSnapshots.leave(channelId, editor.getSceneElementsIncludingDeleted())
    }
  }, [editor, channelId, remembered, sender.senderId])

  const clear = () => {
    eraseAll(editor, true)
    work.current.memory?.keep()
    // The own board is erased and kept in either case; only the message that it was cleared for
    // everybody depends on the sending.
    if (send('EXCALIDRAW_CLEAR', sender)) tell(t('Papan dibersihkan untuk semua yang sedang membukanya'))
  }
  return <BoardHeader isSynced={isSynced} peopleCount={peopleCount} onClear={clear} />
}
