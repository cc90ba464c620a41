import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { textIn } from '../payloadFields'
import { useActivityEvents } from '../useActivityEvents'
import { BoardHeader } from './BoardHeader'
import { boardSnapshots, type Editor, eraseAll } from './boardElements'
import { type BoardSync, createBoardSync } from './createBoardSync'
import { useTranslation } from './texts'

type SharedBoardProps = {
  editor: Editor
  channelId: string
  sender: { senderId?: string; senderName: string }
  peopleCount: number
  tell(text: string): void
}

/** Keeps the drawing in step with everybody who has the board open. */
export function SharedBoard({ editor, channelId, sender, peopleCount, tell }: SharedBoardProps) {
  const { t } = useTranslation()
  const [isSynced, setIsSynced] = useState(true)
  const [sync, setSync] = useState<BoardSync | null>(null)

  const send = useActivityEvents(
    channelId,
    {
      EXCALIDRAW_QUERY_STATE: () => sync?.answer(),
      EXCALIDRAW_SYNC: ({ elements }) => sync?.receive(elements),
      EXCALIDRAW_CLEAR: (payload) => {
        eraseAll(editor, false)
        tell(t('{{name}} telah membersihkan papan tulis', { name: textIn(payload, 'senderName') ?? t('Rekan') }))
      },
    },
    (ask) => {
      ask('EXCALIDRAW_QUERY_STATE')
      sync?.resume()
    },
  )

  const sendElements = useEffectEvent((elements: unknown[]) => send('EXCALIDRAW_SYNC', { elements, ...sender }))
  const onFull = useEffectEvent(() => tell(t('Papan tulis sudah penuh: gambar terakhir tidak tersimpan. Hapus sesuatu untuk melanjutkan.')))
  // Ends before the editor does, which takes its elements along.
  useLayoutEffect(() => {
    const created = createBoardSync({
      editor,
      left: boardSnapshots.get(channelId),
      send: (elements) => sendElements(elements),
      onSynced: setIsSynced,
      onFull: () => onFull(),
    })
    setSync(created)
    boardSnapshots.enter(channelId)
    const stopListening = editor.onChange((elements) => created.notice(elements))
    return () => {
      stopListening()
      created.stop()
      boardSnapshots.leave(channelId, editor.getSceneElementsIncludingDeleted())
    }
  }, [editor, channelId])

  const clear = () => {
    eraseAll(editor, true)
    send('EXCALIDRAW_CLEAR', sender)
    tell(t('Papan tulis berhasil dibersihkan'))
  }
  return <BoardHeader isSynced={isSynced} peopleCount={peopleCount} onClear={clear} />
}
