/*
 * Holds one person's chess table and keeps it in step with the others in the channel. The table
 * lives in a live value that event handlers and actions read and write at once, while the
 * component draws from it. Own actions change the table first and then send the result with its
 * stamp; what others send goes through chessEvents, which gives back the next table. Against the
 * bot, the moves stay here and are not sent.
 */
import { useEffect, useState } from 'react'
import { createLiveValue, useLiveValue } from '@/core/liveValue'
import { celebrate } from '@/ui/celebrate'
import { createTimers } from '../createTimers'
import { flagIn, numberIn } from '../payloadFields'
import { type Hearing, useActivityEvents } from '../useActivityEvents'
import { useNameOf } from '../useNameOf'
import { isMate, newLine, play, takeBack } from './ChessLine'
import {
  type ChessMode,
  type ChessRole,
  type ChessSeat,
  type ChessTable,
  change,
  chessSnapshots,
  currentLine,
  isWatching,
  newTable,
} from './ChessTable'
import { seatIn, stateOf, withLine, withReset, withState } from './chessEvents'
import { useTranslation } from './texts'

type Move = { from: string; to: string; promotion?: string }

/** The game and who plays it, in step with everybody who plays it too. */
export function useChessTable(channelId: string, me: ChessSeat, isHere: (userId: string) => boolean, tell: (text: string) => void) {
  const { t } = useTranslation()
  // Several events may come before the next drawing: each must see what the one before has changed.
  const [live] = useState(() => createLiveValue<ChessTable>(chessSnapshots.get(channelId) ?? newTable))
  // For drawing only; the handlers and actions below use live.read(), as this value may be older
  // than the last event.
  const table = useLiveValue(live)
  const [timers] = useState(createTimers)
  // Stops answers that are still waiting once the component is gone.
  useEffect(() => timers.stop, [timers])
  const nameOf = useNameOf()
  // Puts the current name on a seat for display, or else the one it was claimed with. The stored
  // table and what is sent keep the seat as it was.
  const named = (seat: ChessSeat | null) => seat && { ...seat, name: nameOf({ userId: seat.id }) ?? seat.name }
  // On leaving, the last table is handed to the snapshots, where the live value looks first when
  // it is created.
  useEffect(() => {
    chessSnapshots.enter(channelId)
    return () => chessSnapshots.leave(channelId, live.read())
  }, [channelId, live])

  /** Only those who play with each other hear this. Answers whether it is news. */
  const takeOver = (next: (table: ChessTable) => ChessTable): boolean => {
    // News is told by identity: a refused line gives back the same object. Against the bot nothing
    // is written, so the answer is false and no message appears.
    const before = live.read()
    if (before.mode === 'pvp') live.write(next)
    return live.read() !== before
  }
  /** A locked game hears its players alone, whatever the pages of others send. */
  const fromPlayers = (hear: Hearing): Hearing => {
    // Asked anew for every event, so a lock that has just been heard counts for the very next one.
    const isHeard = ({ userId }: { userId?: string }) => live.read().isFreePlay || !isWatching(live.read(), userId, isHere)
    const guard =
      (take: Hearing[string]): Hearing[string] =>
      (payload, from) =>
        void (isHeard(from) && take(payload, from))
    return Object.fromEntries(Object.entries(hear).map(([action, take]) => [action, guard(take)]))
  }

  // A question about the state stands outside fromPlayers, so that those who only watch a locked
  // game get an answer too.
  const send = useActivityEvents(
    channelId,
    {
      CHESS_QUERY_STATE: () => {
        // Two who meet before anybody has begun play each other.
        live.write((latest) => (latest.isNewcomer ? { ...latest, mode: 'pvp', isNewcomer: false } : latest))
        // The table is read when the answer goes out, not when the question came, so moves made in
        // between are included.
        if (live.read().mode === 'pvp') timers.answer('state', () => send('CHESS_SYNC_STATE', stateOf(live.read())))
      },
      ...fromPlayers({
        CHESS_SYNC_STATE: (payload) => {
          const { mode, isNewcomer } = live.read()
          // Who has chosen the bot is left in peace. A newcomer takes the game over, even though
          // their mode isn't 'pvp' yet.
          if (mode === 'pvp' || isNewcomer) live.write((latest) => withState(latest, payload, me.id))
        },
        CHESS_MOVE: (payload, from) => {
          // An event that brings nothing new ends here, so a repeated move neither celebrates nor
          // tells twice.
          if (!takeOver((latest) => withLine(latest, payload, 'Failed to parse remote chess move'))) return
          if (isMate(live.read().line)) {
            void celebrate({ particleCount: 100, spread: 70, height: 0.6 })
            // A mate replaces the usual message. A move under one's own id is taken over without
            // being announced.
            tell(t('🎉 Skakmat! Permainan selesai.'))
          } else if (from.userId !== me.id) tell(t('{{name}} telah melangkah.', { name: nameOf(from) ?? t('Pemain') }))
        },
        CHESS_UNDO: (payload) => {
          if (takeOver((latest) => withLine(latest, payload, 'Failed to undo remote chess move'))) tell(t('Langkah terakhir dibatalkan.'))
        },
        CHESS_RESET: (payload) => {
          if (takeOver((latest) => withReset(latest, payload))) tell(t('Papan catur telah direset.'))
        },
        CHESS_CLAIM_ROLE: (payload, from) => {
          const { role } = payload
          // Also narrows the type, so that role can serve as a key of the table below.
          if (role !== 'white' && role !== 'black') return
          const player = seatIn(payload, 'player')
          // Written without takeOver, so seats are kept up to date during a game against the bot
          // as well.
          live.write((latest) => change(latest, role, player, numberIn(payload, 'stamp')))
          const name = nameOf(from)
          if (player && name) tell(t(role === 'white' ? '{{name}} mengambil bidak Putih' : '{{name}} mengambil bidak Hitam', { name }))
        },
        CHESS_MODE_CHANGE: ({ mode }) => {
          // Hearing the mode one already has does nothing, which also avoids another question
          // about the state.
          if ((mode !== 'pvp' && mode !== 'vs-bot') || mode === live.read().mode) return
          live.write((latest) => ({ ...latest, mode, isNewcomer: false }))
          // Moves of the others were ignored while this person played the bot, so the shared game
          // has to be asked for.
          if (mode === 'pvp') send('CHESS_QUERY_STATE', {})
        },
        CHESS_TOGGLE_FREEPLAY: (payload) => {
          const isFreePlay = flagIn(payload, 'isFreePlay')
          if (isFreePlay !== undefined) live.write((latest) => change(latest, 'isFreePlay', isFreePlay, numberIn(payload, 'stamp')))
        },
      }),
    },
    (ask) => {
      // A newcomer has nothing to offer and just asks. Who plays with people also sends their own
      // state, and the stamps settle what is newer.
      const { mode, isNewcomer } = live.read()
      if (mode === 'pvp' || isNewcomer) ask('CHESS_QUERY_STATE', {})
      if (mode === 'pvp') ask('CHESS_SYNC_STATE', stateOf(live.read())) // what was played without a connection
    },
  )

  /** Puts another game on the board in front of this person, and tells the others when they play it too. */
  const setLine = (line: ChessTable['line'], action: string, payload: object = {}) => {
    // The bot's game has its own place, so playing the bot leaves the shared line untouched.
    live.write((latest) => (latest.mode === 'pvp' ? change(latest, 'line', line) : { ...latest, botLine: line, isNewcomer: false }))
    const { mode, stamps } = live.read()
    // The stamp is read back after the write, because change sets it there. Sent without it, the
    // others couldn't tell how new the line is.
    if (mode === 'pvp') send(action, { ...payload, stamp: stamps.line })
  }

  return {
    table: { ...table, white: named(table.white), black: named(table.black) },
    /** What is this person's own business. */
    choose: (choice: Partial<Pick<ChessTable, 'orientation' | 'difficulty'>>) => live.write((latest) => ({ ...latest, ...choice })),
    /** Answers the game after the move, or null when the rules forbid it. */
    play(move: Move) {
      // This calls the imported play: a method's own name isn't in scope inside it. It starts from
      // the live table, so a second move before the next drawing builds on the first.
      const line = play(currentLine(live.read()), move)
      if (!line) return null
      const { position: fen } = line
      setLine(line, 'CHESS_MOVE', { fen, move, history: line.moves, playerName: me.name, turn: fen.split(' ')[1] })
      return line
    },
    undo() {
      // Against the bot, its reply goes together with one's own move: of e4, e5, Nf3, Nc6 the
      // first two remain. Between people, just the last move is taken back.
      const line = takeBack(currentLine(live.read()), live.read().mode === 'vs-bot' ? 2 : 1)
      setLine(line, 'CHESS_UNDO', { fen: line.position, history: line.moves })
    },
    reset() {
      // No position is sent, as withReset puts the starting line in place by itself.
      setLine(newLine, 'CHESS_RESET')
      tell(t('Papan catur diatur ulang.'))
    },
    claim(role: ChessRole) {
      live.write((latest) => change(latest, role, me))
      // Each seat has its own stamp, so claiming White doesn't compete with a claim on Black.
      send('CHESS_CLAIM_ROLE', { role, player: me, stamp: live.read().stamps[role] })
      tell(t(role === 'white' ? 'Anda bermain sebagai Putih' : 'Anda bermain sebagai Hitam'))
    },
    setMode(mode: ChessMode, isForEverybody: boolean) {
      live.write((latest) => ({ ...latest, mode, isNewcomer: false }))
      // The mode goes out before the question: a state is answered only in 'pvp', and this lets
      // the others change over first.
      if (isForEverybody) send('CHESS_MODE_CHANGE', { mode })
      if (mode === 'pvp') send('CHESS_QUERY_STATE', {})
    },
    setFreePlay(isFreePlay: boolean) {
      live.write((latest) => change(latest, 'isFreePlay', isFreePlay))
      // Sent after the write, so that the stamp is the one this change was given.
      send('CHESS_TOGGLE_FREEPLAY', { isFreePlay, stamp: live.read().stamps.isFreePlay })
    },
  }
}
