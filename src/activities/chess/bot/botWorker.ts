import { Chess } from 'chess.js'
import type { BotAnswer, BotQuestion } from './BotMessages'
import { pickBotMove } from './pickBotMove'

/** The bot thinks beside the page, so that nothing there stutters. */
self.onmessage = ({ data: { position, difficulty } }: MessageEvent<BotQuestion>) => {
  const move = pickBotMove(new Chess(position), difficulty)
  const answer: BotAnswer = move ? { from: move.from, to: move.to, promotion: move.promotion } : null
  self.postMessage(answer)
}
