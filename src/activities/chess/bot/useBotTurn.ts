/*
 * Keeps a worker thinking for as long as it is the bot's turn. Each run of the effect starts a new
 * worker, posts the question after a short pause, and passes the answer to onMove or the trouble
 * to onFailure. When the turn, position or difficulty changes, the timer is cleared and the worker
 * ended, so no late answer lands on another position.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { BotAnswer, BotQuestion } from './BotMessages'
import type { BotDifficulty } from './pickBotMove'

const pauseBeforeMove = 450

type BotTurn = {
  isBotTurn: boolean
  position: string
  difficulty: BotDifficulty
  onMove(move: { from: string; to: string; promotion?: string }): void
  onFailure(): void
}

/** Answers a move whenever the bot is to play. Whatever changes meanwhile ends its thinking. Answers whether it thinks. */
export function useBotTurn({ isBotTurn, position, difficulty, onMove, onFailure }: BotTurn): boolean {
  // Ties a failure to its position: the next position differs from it, so the bot counts as
  // thinking again.
  const [failedPosition, setFailedPosition] = useState('')
  // An effect event sees the latest onMove without being a dependency; otherwise a new callback at
  // each render would start the thinking over.
  const answer = useEffectEvent(onMove)
  const fail = useEffectEvent((failure: unknown) => {
    console.error('Error during bot move calculation:', failure)
    setFailedPosition(position)
    onFailure()
  })

  useEffect(() => {
    if (!isBotTurn) return
    setFailedPosition('')
    const worker = new Worker(new URL('./botWorker.ts', import.meta.url), { type: 'module' })
    worker.onerror = (event) => fail(event.message)
    worker.onmessage = ({ data }: MessageEvent<BotAnswer>) => (data ? answer(data) : fail('No legal move'))
    const question: BotQuestion = { position, difficulty }
    const timer = setTimeout(() => worker.postMessage(question), pauseBeforeMove)
    return () => {
      clearTimeout(timer)
      worker.terminate()
    }
  }, [isBotTurn, position, difficulty])

  return isBotTurn && failedPosition !== position
}
