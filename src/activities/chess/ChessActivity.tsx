/*
 * Brings one chess game to the screen, against the bot or between people in the channel. The table
 * from useChessTable is the single source: its current line gives the position, judge gives the
 * verdict, and both decide who may move, whether the bot is asked and which controls are open.
 * Moves from the board and from the bot go through the same play action, whose result is judged at
 * once for the closing message. The controls go to a side panel or a compact bar, depending on the
 * window.
 */
import type { Color } from 'chess.js'
import { Bot } from 'lucide-react'
import { celebrate } from '@/ui/celebrate'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useDeviceMode } from '@/ui/useDeviceMode'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import { useActivityNotice } from '../useActivityNotice'
import { ChessBoard } from './board/ChessBoard'
import { PlayerRow } from './board/PlayerRow'
import { useBotTurn } from './bot/useBotTurn'
import { canTakeBack, judge } from './ChessLine'
import { type ChessRole, type ChessSeat, currentLine, isWatching, letterOf } from './ChessTable'
import { capturedPieces } from './capturedPieces'
import { ChessCompactBar } from './panel/ChessCompactBar'
import type { ChessControls } from './panel/ChessControls'
import { ChessSidePanel } from './panel/ChessSidePanel'
import { useTranslation } from './texts'
import { useChessTable } from './useChessTable'

const widthForPanel = 1280
/** In a lower window, a phone on its side, nothing may stand below the board. */
const leastHeight = 500
const otherRole = (role: ChessRole): ChessRole => (role === 'white' ? 'black' : 'white')
const botNames = { easy: 'Bot (mudah)', medium: 'Bot (sedang)', hard: 'Bot (sulit)' } as const

/** Against the bot, alone; or against each other, on one board for the whole channel. */
export function ChessActivity({ channel, currentUser, currentUserName, participants }: ActivityPaneProps) {
  const { t } = useTranslation()
  const { width, height } = useDeviceMode()
  // A window of 800 by 600 gets the compact bar, since 800 is below 1280. At 800 by 400 the height
  // is under 500, so 640 is wide enough and the panel stands beside the board.
  const hasPanel = width >= (height < leastHeight ? 640 : widthForPanel)
  const { notice, tell } = useActivityNotice(hasPanel ? undefined : 'top-1') // the controls stand below

  const me: ChessSeat = {
    id: currentUser?.id || currentUserName || 'local-player',
    name: currentUserName || currentUser?.firstName || t('Pemain'),
    avatar: currentUser?.imageUrl ?? null,
  }
  // The own id counts as present even when the participants don't list it.
  const isHere = (userId: string) => userId === me.id || participants.some((person) => person.userId === userId)
  const { table, choose, ...actions } = useChessTable(channel.id, me, isHere, tell)
  const { orientation, difficulty } = table
  const line = currentLine(table)
  const { position } = line
  const verdict = judge(line)
  const isWithBot = table.mode === 'vs-bot'
  const ownColor = letterOf(orientation)

  const isBotThinking = useBotTurn({
    isBotTurn: isWithBot && !verdict.isGameOver && verdict.turn !== ownColor,
    position,
    difficulty,
    // The move is judged on the line that play returns, because verdict still describes the
    // position before it. Without a new line the old verdict stands in.
    onMove: (move) => {
      const next = actions.play(move)
      const { isCheckmate, isDraw } = next ? judge(next) : verdict
      if (isCheckmate) tell(t('Skakmat! Bot memenangkan permainan.'))
      else if (isDraw) tell(t('Permainan berakhir remis.'))
    },
    onFailure: () => tell(t('Bot tidak dapat melangkah. Atur ulang papan atau batalkan langkah terakhir.')),
  })

  // A finished game or the wrong turn rules out a move before seats are looked at. Then, with free
  // play off and white to move, an empty white seat lets anybody move, while a taken one lets its
  // holder alone do so.
  const canMove = (color: Color): boolean => {
    if (verdict.isGameOver || color !== verdict.turn) return false
    if (isWithBot) return color === ownColor
    const holder = table[color === 'w' ? 'white' : 'black']
    return table.isFreePlay || !holder || holder.id === me.id
  }

  // Stays false against the bot, where seats play no part; renderPlayer then puts this person on
  // the near side.
  const isSeated = !isWithBot && [table.white, table.black].some((seat) => seat?.id === me.id)
  const isOthersGame = !isWithBot && isWatching(table, me.id, isHere)

  const controls: ChessControls = {
    table,
    moves: line.moves,
    verdict,
    ownId: me.id,
    isOthersGame,
    // A seat whose holder has left the channel can be claimed, so nobody blocks a colour by going
    // away.
    canClaim(role) {
      const holder = table[role]
      return table.isFreePlay || !holder || holder.id === me.id || !isHere(holder.id)
    },
    canUndo: !isOthersGame && !verdict.isGameOver && canTakeBack(line) && !isBotThinking,
    ...actions,
    // Choosing a strength also switches to the bot, for this person alone.
    setDifficulty: (chosen) => {
      choose({ difficulty: chosen })
      actions.setMode('vs-bot', false)
    },
    // Somebody who watches a game of others can change the mode for themselves, but not for
    // everybody: the flag is dropped while isOthersGame holds.
    setMode: (mode, isForEverybody) => {
      if (mode === 'vs-bot' && isForEverybody) choose({ orientation: 'white' })
      actions.setMode(mode, isForEverybody && !isOthersGame)
    },
    // Turns the board too, so that the claimed colour lies at the bottom.
    claim: (role) => {
      choose({ orientation: role })
      actions.claim(role)
    },
    flip: () => choose({ orientation: otherRole(orientation) }),
  }

  // The near side falls back to this person when its seat is empty and they hold neither seat; the
  // name then carries no colour. Somebody seated as black who flips the board to an empty white
  // seat sees the waiting text there instead.
  const renderPlayer = (role: ChessRole) => {
    const isOwnSide = role === orientation
    const isBot = isWithBot && !isOwnSide
    const holder = isWithBot ? null : table[role]
    const player = holder ?? (isOwnSide && !isSeated ? me : null)
    // White's row shows the black pieces that are gone, and the other way round.
    const takenColor = letterOf(otherRole(role))
    const name = isBot
      ? t(botNames[difficulty])
      : !player
        ? t(role === 'white' ? 'Putih (Menunggu)' : 'Hitam (Menunggu)')
        : holder || isWithBot
          ? t(role === 'white' ? '{{name}} (Putih)' : '{{name}} (Hitam)', { name: player.name })
          : player.name // has no seat, and so no colour
    const face = player ? (
      <UserAvatar name={player.name} imageUrl={player.avatar} size={28} />
    ) : (
      <span className="grid size-7 shrink-0 place-items-center rounded-full bg-muted text-quiet">
        {isBot && <Bot aria-hidden className="size-4" />}
      </span>
    )
    return (
      <PlayerRow
        face={face}
        name={name}
        note={isBot && isBotThinking ? t('[berpikir...]') : undefined}
        taken={capturedPieces(position, takenColor)}
        takenColor={takenColor}
      />
    )
  }

  return (
    <div className={mergeClassNames('relative flex min-h-0 flex-1', !hasPanel && 'flex-col')}>
      <div className="grid min-h-0 min-w-0 flex-1 place-items-center p-3 [container-type:size]">
        <section
          aria-label={t('Papan catur')}
          className="w-[min(100cqw,100cqh-var(--names))] [--names:5.5rem] [@container_(height<16rem)]:[--names:0rem]"
        >
          {renderPlayer(otherRole(orientation))}
          <ChessBoard
            position={position}
            orientation={orientation}
            canMove={canMove}
            onMove={(move) => {
              // The answer tells the board whether the move was accepted. Mate is celebrated here
              // and not in the bot's onMove, as this path carries the moves made on this board.
              const next = actions.play(move)
              if (next && judge(next).isCheckmate) {
                void celebrate({ particleCount: 120, spread: 80, height: 0.6 })
                tell(t('🎉 Skakmat! Anda menang!'))
              }
              return next !== null
            }}
          />
          {renderPlayer(orientation)}
        </section>
      </div>
      {hasPanel ? <ChessSidePanel {...controls} /> : <ChessCompactBar {...controls} tell={tell} />}
      {notice}
    </div>
  )
}
