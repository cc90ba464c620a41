/*
 * Sets up the whiteboard pane and decides what the editor starts with: the snapshot left in this
 * session if there is one, else what the browser has kept. The editor is mounted only once that is
 * known, and it then hands over its API; from there `SharedBoard` replaces the plain header and
 * keeps the drawing in step. Around the editor, capturing handlers see clicks, keys, pastes and
 * drops before it does, to hold the focus on the board and refuse pictures.
 */
import { Excalidraw, MainMenu } from '@excalidraw/excalidraw'
import '@excalidraw/excalidraw/index.css'
import './board.css'
import { type KeyboardEvent, type SyntheticEvent, useEffect, useRef, useState } from 'react'
import { isTyping } from '@/ui/isTyping'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import { useActivityNotice } from '../useActivityNotice'
import { BoardHeader } from './BoardHeader'
import { type BoardElement, boardSnapshots, type Editor, readElements } from './boardElements'
import { easeShapes } from './easeShapes'
import { boardKey, readBoard } from './keptBoards'
import { SharedBoard } from './SharedBoard'
import { useTranslation } from './texts'
import { useLightGround } from './useLightGround'
import { useNamedParts } from './useNamedParts'

const options = {
  canvasActions: {
    loadScene: false,
    saveAsImage: true,
    export: { saveFileToDisk: true },
    changeViewBackgroundColor: true,
    clearCanvas: false,
  },
  tools: { image: false },
}

export function WhiteboardActivity({ channel, currentUser, currentUserName, participants }: ActivityPaneProps) {
  const { t, locale } = useTranslation()
  const isLight = useLightGround()
  const { notice, tell } = useActivityNotice('bottom-16')
  const [editor, setEditor] = useState<Editor | null>(null)
  // Read once, at the first render, so that later changes to the store don't alter what this
  // editor was started with.
  const [left] = useState(() => boardSnapshots.get(channel.id))
  // Null means still reading and holds the editor back. With a snapshot nothing is read, and the
  // empty list lets the editor mount at once.
  const [remembered, setRemembered] = useState<BoardElement[] | null>(left ? [] : null)
  useEffect(() => {
    // The fallback to an empty list matters: `readElements` gives null for what is no drawing, and
    // null would keep the editor from ever appearing.
    if (!left) void readBoard(boardKey(currentUser?.id, channel.id)).then((kept) => setRemembered(easeShapes(readElements(kept) ?? [])))
  }, [left, currentUser?.id, channel.id])
  // The current user is counted on top of the participants: three of them make 4.
  const peopleCount = participants.length + 1
  const board = useRef<HTMLDivElement>(null)
  useNamedParts(board)

  /** The editor would say so in English. */
  const refusePictures = (event: SyntheticEvent, { files }: DataTransfer) => {
    // One picture among several files refuses them all; text, or files without a picture, go on to
    // the editor.
    if (![...files].some(({ type }) => type.startsWith('image/'))) return
    event.preventDefault()
    event.stopPropagation()
    tell(t('Gambar tidak dapat ditaruh di papan ini.'))
  }

  const focusBoard = () => board.current?.querySelector<HTMLElement>('.excalidraw')?.focus()
  /** What one has pressed may be gone or disabled by then, and the letters that choose tools would go elsewhere. */
  const keepFocus = () => setTimeout(() => document.activeElement?.matches('body, :disabled') && focusBoard(), 50)
  /** So may the button that has the focus, once the key has worked. A panel that has opened keeps its own keys. */
  const takeKey = ({ target, key }: KeyboardEvent) => {
    const isOnButton = target instanceof HTMLButtonElement && !target.closest('[data-radix-popper-content-wrapper]')
    // Matches a single visible character, Delete or Backspace. Enter, Tab and the space bar don't
    // match, so they still work the button: 'r' moves the focus to the board, 'Enter' doesn't.
    if (isOnButton && /^(\S|Delete|Backspace)$/.test(key)) focusBoard()
  }
  return (
    <div className="relative flex min-h-0 flex-1 flex-col">
      {editor && remembered ? (
        <SharedBoard
          editor={editor}
          channelId={channel.id}
          remembered={remembered}
          sender={{ senderId: currentUser?.id, senderName: currentUserName || 'You' }}
          peopleCount={peopleCount}
          tell={tell}
        />
      ) : (
        <BoardHeader isSynced peopleCount={peopleCount} />
      )}
      <div
        ref={board}
        className="relative min-h-0 flex-1"
        onClickCapture={keepFocus}
        onKeyDownCapture={takeKey}
        onPasteCapture={(event) => isTyping(event.target) || refusePictures(event, event.clipboardData)}
        onDropCapture={(event) => refusePictures(event, event.dataTransfer)}
      >
        {remembered && (
          <Excalidraw
            excalidrawAPI={setEditor}
            initialData={{ elements: left ?? remembered }}
            theme={isLight ? 'light' : 'dark'}
            langCode={locale === 'en' ? 'en' : 'id-ID'}
            UIOptions={options}
            validateEmbeddable={false}
            aiEnabled={false}
          >
            <MainMenu>
              <MainMenu.DefaultItems.Export />
              <MainMenu.DefaultItems.SaveAsImage />
              <MainMenu.Separator />
              <MainMenu.DefaultItems.ChangeCanvasBackground />
            </MainMenu>
          </Excalidraw>
        )}
      </div>
      {notice}
    </div>
  )
}
