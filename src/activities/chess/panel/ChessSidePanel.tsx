/*
 * Shows the state of the game and its controls in a column of fixed width. The mode decides the
 * middle part: seats and their lock between people, the difficulty against the bot. It keeps no
 * state: table, moves and verdict come in from the caller, and presses go back through the
 * callbacks, so the panel and the compact bar can't drift apart in what they show of the game.
 */
import { ArrowUpDown, Bot, Lock, LockOpen, RotateCcw, Undo2, Users } from 'lucide-react'
import { useId } from 'react'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Segments } from '@/ui/Segments'
import { Switch } from '@/ui/Switch'
import { useApp } from '../../catalogue/useApps'
import { ChessPiece, offBoard } from '../board/ChessPiece'
import { type ChessRole, letterOf } from '../ChessTable'
import { useTranslation } from '../texts'
import type { ChessControls } from './ChessControls'
import { difficulties } from './chessChoices'
import { MoveList } from './MoveList'
import { StatusBadge } from './StatusBadge'

/**
 * Shared by the section headings here and in Seats, so that they stay alike.
 */
const heading = 'text-xs font-medium text-quiet'

/** Beside the board, where there is room for it. */
export function ChessSidePanel(controls: ChessControls) {
  const { t } = useTranslation()
  // The title comes from the catalogue of apps, not from the chess texts.
  const { title } = useApp('chess')
  // The seat controls aren't taken out here, because Seats receives the whole object and picks its
  // own. setMode is called with true for either mode, so a change made in this panel goes out to
  // everybody.
  const { table, moves, verdict, isOthersGame, canUndo, setDifficulty, setMode, flip, undo, reset } = controls
  // The history takes the height that is left but keeps a minimum. In a low window the whole panel
  // scrolls, and the list isn't squeezed away.
  return (
    <aside className="flex w-76 shrink-0 flex-col overflow-y-auto border-l border-line">
      <div className="flex flex-col gap-4 border-b border-line p-4">
        <div className="flex items-start justify-between gap-2">
          <div className="min-w-0">
            <h3 className="truncate text-base/5 font-bold">{title}</h3>
            <p className="truncate text-xs/5 text-quiet">{t('Multiplayer Voice Activity')}</p>
          </div>
          <StatusBadge verdict={verdict} />
        </div>
        <div className="flex flex-col gap-2">
          <h4 className={heading}>{t('Mode Permainan')}</h4>
          <Segments
            label={t('Mode Permainan')}
            value={table.mode}
            onChange={(mode) => setMode(mode, true)}
            options={[
              { value: 'pvp', title: t('Lawan Orang'), icon: <Users aria-hidden /> },
              { value: 'vs-bot', title: t('Lawan Bot'), icon: <Bot aria-hidden /> },
            ]}
          />
        </div>
        {table.mode === 'pvp' ? (
          <Seats {...controls} />
        ) : (
          <div className="flex flex-col gap-2">
            <h4 className={heading}>{t('Tingkat Kesulitan Bot')}</h4>
            <Segments
              label={t('Tingkat Kesulitan Bot')}
              value={table.difficulty}
              onChange={setDifficulty}
              options={difficulties.map(({ value, label }) => ({ value, title: t(label) }))}
            />
          </div>
        )}
      </div>
      <div className="flex min-h-28 flex-1 flex-col px-2 py-3">
        <div className="flex justify-between px-2 pb-2">
          <h4 className={heading}>{t('Riwayat Langkah')}</h4>
          <span className="text-xs text-quiet tabular-nums">{t('{{count}} langkah', { count: moves.length })}</span>
        </div>
        <MoveList moves={moves} className="flex-1" />
      </div>
      <div className="grid grid-cols-3 gap-2 p-4 pt-1">
        <Button type="button" variant="secondary" disabled={isOthersGame} onClick={reset}>
          <RotateCcw aria-hidden />
          {t('Ulang')}
        </Button>
        <Button type="button" variant="secondary" onClick={flip}>
          <ArrowUpDown aria-hidden />
          {t('Putar')}
        </Button>
        <Button type="button" variant="secondary" disabled={!canUndo} onClick={undo}>
          <Undo2 aria-hidden />
          {t('Undo')}
        </Button>
      </div>
    </aside>
  )
}

/**
 * Lists both seats with their holders and lets a person take one. Whether a seat can be taken is
 * decided by canClaim alone; this component doesn't look at the lock or at the holder for that.
 * The lock is a separate matter, and is disabled for those who watch. A press changes nothing here
 * directly: the seat looks taken once the table comes back with its new holder.
 */
function Seats({ table, ownId, isOthersGame, canClaim, claim, setFreePlay }: ChessControls) {
  const { t } = useTranslation()
  // Joins the label to the switch, with an id that stays unique if the panel is drawn more than
  // once.
  const lock = useId()
  // White first, and the names double as the keys of the table under which the holders are found.
  const roles: ChessRole[] = ['white', 'black']
  // The switch shows the lock while the table stores its opposite, so the value is turned round
  // both ways. With isFreePlay false the switch is on; switching it off hands over isLocked false,
  // and setFreePlay receives true.
  return (
    <div className="flex flex-col gap-2">
      <div className="flex items-center justify-between gap-2">
        <h4 className={heading}>{t('Kursi Pemain')}</h4>
        <div className="flex items-center gap-2 text-xs text-quiet">
          <label htmlFor={lock} className="flex items-center gap-1.5 [&>svg]:size-3.5">
            {table.isFreePlay ? <LockOpen aria-hidden /> : <Lock aria-hidden />}
            <span>{t(table.isFreePlay ? 'Bebas (Siapa Saja)' : 'Terkunci')}</span>
          </label>
          <Switch
            id={lock}
            aria-label={t('Kunci kursi pemain')}
            checked={!table.isFreePlay}
            disabled={isOthersGame}
            onCheckedChange={(isLocked) => setFreePlay(!isLocked)}
          />
        </div>
      </div>
      {roles.map((role) => {
        // Null while nobody sits there; the button then invites people to take the colour.
        const holder = table[role]
        // Compared by id, since names may be alike or change. An empty seat gives undefined, which
        // matches no id. One person can hold both seats, and then both are marked.
        const isMine = holder?.id === ownId
        // aria-pressed tells a screen reader what the tinted border shows to the eye: that this
        // seat is one's own.
        return (
          <button
            key={role}
            type="button"
            aria-pressed={isMine}
            disabled={!canClaim(role)}
            onClick={() => claim(role)}
            className={mergeClassNames(
              'flex h-9 items-center gap-2 rounded-lg border border-border px-2 text-sm font-medium transition-colors duration-120 enabled:hover:bg-hover pointer-coarse:h-11',
              isMine && 'border-primary/60 bg-tint enabled:hover:bg-tint',
              !holder && 'text-quiet',
            )}
          >
            <ChessPiece type="k" color={letterOf(role)} className={offBoard(letterOf(role), 'size-6 shrink-0')} />
            <span className="truncate">{holder?.name || t(role === 'white' ? 'Ambil Putih' : 'Ambil Hitam')}</span>
          </button>
        )
      })}
    </div>
  )
}
