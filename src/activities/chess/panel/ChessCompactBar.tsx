/*
 * Lays the controls out as a bar that wraps on narrow screens. It holds no game state: what it
 * shows comes in through the controls, and each press goes back out through their callbacks. The
 * one thing it keeps itself is whether the move list is open. It has no seats and no lock, which
 * are found in the side panel.
 */
import { ArrowUpDown, ChevronDown, ChevronUp, RotateCcw, Undo2 } from 'lucide-react'
import { useState } from 'react'
import { IconButton } from '@/ui/IconButton'
import { Segments } from '@/ui/Segments'
import { useTranslation } from '../texts'
import type { ChessControls } from './ChessControls'
import { difficulties } from './chessChoices'
import { MoveList } from './MoveList'
import { StatusBadge } from './StatusBadge'

/** Below the board, where the panel has no room. */
export function ChessCompactBar(controls: ChessControls & { tell(text: string): void }) {
  const { t } = useTranslation()
  // Closed at first, as an open list takes height from the board.
  const [areMovesShown, setMovesShown] = useState(false)
  // Undo follows canUndo and reset is closed to those who watch, but flip stays open to everybody
  // because it turns this person's own view.
  const { table, moves, verdict, isOthersGame, canUndo, setDifficulty, setMode, flip, undo, reset, tell } = controls
  return (
    <div className="shrink-0 border-t border-line px-3 py-2">
      <div className="mx-auto flex max-w-3xl flex-wrap items-center gap-x-3 gap-y-2">
        <Segments
          label={t('Mode Permainan')}
          className="grow sm:grow-0 *:flex-auto max-sm:*:px-1.5 max-sm:*:text-xs"
          value={table.mode}
          onChange={(mode) => {
            // Turning to people is announced to the others, while turning to the bot stays this
            // person's own affair: 'pvp' passes true, 'vs-bot' passes false. The side panel passes
            // true for both.
            setMode(mode, mode === 'pvp')
            // The bar gives a message of its own here, since setMode in useChessTable changes the
            // mode without telling this person anything.
            tell(t(mode === 'pvp' ? 'Anda bermain melawan orang' : 'Mode Lawan Bot AI aktif'))
          }}
          options={[
            { value: 'vs-bot', title: t('Lawan Bot') },
            { value: 'pvp', title: t('Lawan Orang') },
          ]}
        />
        {table.mode === 'vs-bot' && (
          <Segments
            label={t('Tingkat Kesulitan Bot')}
            className="grow sm:grow-0 *:flex-auto max-sm:*:px-1.5 max-sm:*:text-xs"
            value={table.difficulty}
            onChange={setDifficulty}
            options={difficulties.map(({ value, label }) => ({ value, title: t(label) }))}
          />
        )}
        <div className="flex min-w-0 flex-1 items-center gap-1 max-sm:basis-full">
          <StatusBadge verdict={verdict} />
          <span className="min-w-0 flex-1 truncate pl-1 text-xs text-quiet tabular-nums">
            {t('{{count}} langkah', { count: moves.length })}
          </span>
          <IconButton icon={ArrowUpDown} label={t('Putar')} onClick={flip} />
          <IconButton icon={Undo2} label={t('Undo')} disabled={!canUndo} onClick={undo} />
          <IconButton icon={RotateCcw} label={t('Ulang')} disabled={isOthersGame} onClick={reset} />
          <IconButton
            icon={areMovesShown ? ChevronDown : ChevronUp}
            label={t(areMovesShown ? 'Sembunyikan langkah' : 'Tampilkan langkah')}
            aria-expanded={areMovesShown}
            onClick={() => setMovesShown(!areMovesShown)}
          />
        </div>
      </div>
      {areMovesShown && <MoveList moves={moves} className="mx-auto mt-2 max-h-28 max-w-3xl" />}
    </div>
  )
}
