/*
 * Shows one player beside the board: face, name, an optional note and the pieces taken.
 * ChessActivity renders it above and below the board, and the row hides itself when its container
 * is lower than 16rem, where the names' share of the height is set to zero too.
 */
import type { Color, PieceSymbol } from 'chess.js'
import type { ReactNode } from 'react'
import { useTranslation } from '../texts'
import { ChessPiece, offBoard, pieceNames } from './ChessPiece'

const mostShown = 8

type PlayerRowProps = {
  face: ReactNode
  name: string
  note?: string
  /** What this player has taken, of the other colour. */
  taken: PieceSymbol[]
  takenColor: Color
}

export function PlayerRow({ face, name, note, taken, takenColor }: PlayerRowProps) {
  const { t } = useTranslation()
  // Cut once for both uses, so the spoken label names just what is drawn: of ten pieces, the first
  // eight.
  const shown = taken.slice(0, mostShown)
  return (
    <div className="flex h-11 shrink-0 items-center gap-2 text-sm [@container_(height<16rem)]:hidden">
      {face}
      <p className="min-w-0 flex-1 truncate font-medium">
        <span>{name}</span>
        {note && <span className="ml-2 font-normal text-quiet">{note}</span>}
      </p>
      {shown.length > 0 && (
        <p
          role="img"
          aria-label={t('Bidak yang diambil: {{pieces}}', { pieces: shown.map((type) => t(pieceNames[type])).join(', ') })}
          className="flex shrink-0"
        >
          {shown.map((type, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: equal pieces can't be told apart
            <ChessPiece key={index} type={type} color={takenColor} className={offBoard(takenColor, '-ml-0.5 size-5.5')} />
          ))}
        </p>
      )}
    </div>
  )
}
