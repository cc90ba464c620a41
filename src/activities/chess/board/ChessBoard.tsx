/*
 * Draws the position and turns clicks, drags and key presses into moves. It keeps no game of its
 * own: a Chess object is built from the position on each render to find the legal targets, and
 * onMove hands the wish to the parent, whose new position comes back as a prop. Local state holds
 * just the picked-up piece and the square where the last pressed move lands, which is needed to
 * give the keyboard focus back.
 */
import { Chess, type Color, type PieceSymbol, type Square } from 'chess.js'
import { type KeyboardEvent, useState } from 'react'
import { Chessboard, type ChessboardOptions, type PieceRenderObject } from 'react-chessboard'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { wantsLessMotion } from '@/ui/smoothScroll'
import { asMove } from '../ChessLine'
import type { ChessRole } from '../ChessTable'
import { useTranslation } from '../texts'
import { ChessPiece, pieceNames } from './ChessPiece'

type ChessBoardProps = {
  position: string
  orientation: ChessRole
  /** Whether this person may move the pieces of this colour now. */
  canMove(color: Color): boolean
  onMove(move: ReturnType<typeof asMove>): boolean
}

const colors: Color[] = ['w', 'b']
const types: PieceSymbol[] = ['p', 'n', 'b', 'r', 'q', 'k']

const tones = {
  light: { backgroundColor: 'oklch(from hsl(var(--primary)) 0.85 min(c, 0.035) h)' },
  dark: { backgroundColor: 'oklch(from hsl(var(--primary)) 0.54 min(c, 0.075) h)' },
  lightText: { color: 'oklch(from hsl(var(--primary)) 0.9 min(c, 0.035) h)' },
  darkText: { color: 'oklch(from hsl(var(--primary)) 0.46 min(c, 0.075) h)' },
} satisfies Record<string, object>
const figures = { fontSize: 'min(11px, 2.3cqw)', fontWeight: 600 }

/** The pieces are buttons by the library's hand; it would carry them about by arrow keys, a few pixels at a time. */
function pressWithKeyboard(event: KeyboardEvent<HTMLElement>) {
  // Other keys go on as usual. For these two the event is stopped in the capture phase, before the
  // library's own handlers below can start a drag, and a click takes the same path as the mouse.
  if (event.key !== 'Enter' && event.key !== ' ') return
  event.preventDefault()
  event.stopPropagation()
  if (event.target instanceof HTMLElement) event.target.click()
}

/** The pressed square's button has gone with the move, and the piece comes when it has glided there. */
function focusPiece(square: HTMLElement | null): void {
  // When the focused button disappears, focus falls back to the body, which contains the square.
  // If focus is in a field elsewhere, that field doesn't contain it and keeps its focus. React
  // also calls this with null on removal, and then nothing happens.
  if (document.activeElement?.contains(square)) square?.querySelector<HTMLElement>('[role="button"]')?.focus({ preventScroll: true })
}

export function ChessBoard({ position, orientation, canMove, onMove }: ChessBoardProps) {
  const { t } = useTranslation()
  const game = new Chess(position)
  // A piece that was picked up in an earlier position is no longer picked up.
  const [picked, setPicked] = useState<{ square: Square; position: string }>()
  const [landing, setLanding] = useState<Square>()
  // Comparing positions drops the selection by itself as soon as anybody moves, with no effect to
  // reset it.
  const selected = picked?.position === position ? picked.square : undefined
  // Empty without a selection. A promotion is listed once for each piece it could become; the set
  // keeps its square once.
  const targets = new Set<string>(selected && game.moves({ square: selected, verbose: true }).map(({ to }) => to))

  const press: ChessboardOptions['onSquareClick'] = ({ square: name }) => {
    const square = name as Square
    const piece = game.get(square)
    // Permission is asked again, because a seat may have changed hands since the piece was picked
    // up.
    if (targets.has(square) && selected && canMove(game.turn())) {
      onMove(asMove(selected, square))
      setLanding(square)
    }
    // Pressing another movable piece switches to it, and pressing the selected one puts it down.
    // After a capture, piece is still the taken one, whose colour is not to move, so the selection
    // is cleared.
    setPicked(piece && square !== selected && canMove(piece.color) ? { square, position } : undefined)
  }

  const pieces: PieceRenderObject = {}
  for (const color of colors) {
    for (const type of types) {
      // The library looks pieces up by keys such as wP or bN.
      pieces[color + type.toUpperCase()] = ({ square = '' } = {}) => {
        const names = { piece: t(pieceNames[type]), colour: t(color === 'w' ? 'Putih' : 'Hitam'), square }
        return <ChessPiece type={type} color={color} label={t('{{piece}} {{colour}}, {{square}}', names)} />
      }
    }
  }

  const options: ChessboardOptions = {
    id: 'chess',
    position,
    boardOrientation: orientation,
    pieces,
    boardStyle: { borderRadius: 8, touchAction: 'none' },
    lightSquareStyle: tones.light,
    darkSquareStyle: tones.dark,
    lightSquareNotationStyle: tones.darkText,
    darkSquareNotationStyle: tones.lightText,
    alphaNotationStyle: figures,
    numericNotationStyle: figures,
    dropSquareStyle: { boxShadow: 'inset 0 0 0 3px hsl(var(--primary))' },
    allowDrawingArrows: false,
    allowDragOffBoard: false,
    dragActivationDistance: 4,
    animationDurationInMs: 160,
    showAnimations: !wantsLessMotion(),
    canDragPiece: ({ piece }) => canMove(piece.pieceType.startsWith('w') ? 'w' : 'b'),
    // A drop outside the squares has a null target and is refused without asking the parent.
    onPieceDrop: ({ sourceSquare, targetSquare }) => targetSquare !== null && onMove(asMove(sourceSquare, targetSquare)),
    onSquareClick: press,
    // An empty target gets a real button, so that the keyboard can reach it. On an occupied target
    // the piece is already a button and gets a coloured disc behind it.
    squareRenderer: ({ piece, square, children }) => (
      <div
        ref={piece && square === landing ? focusPiece : undefined}
        className={mergeClassNames(
          'relative grid size-full place-items-center *:size-full',
          square === selected && 'bg-primary',
          piece && targets.has(square) && 'before:absolute before:inset-[4%] before:rounded-full before:bg-danger [&>*]:relative',
        )}
      >
        {!piece && targets.has(square) ? (
          <button type="button" aria-label={t('Ke {{square}}', { square })} className="grid place-items-center">
            <span className="size-[28%] rounded-full bg-white/75" />
          </button>
        ) : (
          children
        )}
      </div>
    ),
  }

  return (
    <div
      // Inside of its square: the next ones would cover the ring.
      className="aspect-square w-full [&_:focus-visible]:inset-ring-5 [&_:focus-visible]:inset-ring-white [&_:focus-visible]:outline-3 [&_:focus-visible]:-outline-offset-3 [&_:focus-visible]:outline-black"
      onKeyDownCapture={pressWithKeyboard}
    >
      <Chessboard options={options} />
    </div>
  )
}
