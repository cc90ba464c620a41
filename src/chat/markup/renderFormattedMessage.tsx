import { createElement, Fragment, type ReactNode } from 'react'
import type { Emoji } from '@/core/records'
import { assistant } from '../messages/assistant'
import { mayHoldEmoji, OwnEmoji, useOwnEmojis } from './OwnEmojis'
import { countMarkup, type Piece, splitMarkup } from './splitMarkup'

const assistantMentions = ['@tovik', '@tovik-agent']

function MentionChip({ mention }: { mention: string }) {
  const isAssistant = assistantMentions.includes(mention.toLowerCase())
  return (
    <span className="inline-block max-w-full rounded-sm bg-tint px-1.25 leading-5 font-semibold text-link">
      {isAssistant && <img src={assistant.picture} alt="" className="mr-0.75 inline-block size-3.75 align-[-2px]" />}
      {mention}
    </span>
  )
}

/** Pieces of a text stand where they stand: they need no keys. */
const inOrder = (nodes: ReactNode[]) => createElement(Fragment, null, ...nodes)

const drawPart = (part: string | Emoji) => (typeof part === 'string' ? part : <OwnEmoji {...part} />)

function Words({ text }: { text: string }) {
  const parts = useOwnEmojis(text)
  return <span key={parts.length}>{inOrder(parts.map(drawPart))}</span>
}

/** Text without any markup but the colony's own emoji. */
export const drawWords = (text?: string) => (text && mayHoldEmoji(text) ? <Words text={text} /> : text)

const drawings: Record<Piece['kind'], (text: string) => ReactNode> = {
  text: drawWords,
  bold: (text) => <strong className="font-bold text-foreground">{drawWords(text)}</strong>,
  code: (text) => (
    <code className="rounded-sm border border-line bg-muted px-1.25 py-px font-mono text-[0.8125rem]/4.5 text-foreground">{text}</code>
  ),
  mention: (text) => <MentionChip mention={text} />,
  link: (text) => (
    <a href={text} target="_blank" rel="noopener noreferrer" className="text-link underline-offset-3 hover:underline">
      {text}
    </a>
  ),
}

const lineBreak = <br />

const drawLine = (line: string) => inOrder(splitMarkup(line).map(({ kind, text }) => drawings[kind](text)))

/** Nobody writes as much by hand, and a page can't draw thousands of links, emoji or lines one by one for each message. */
const mostMarks = 1_000

/** Whether a text is drawn mark by mark: each emoji is one, and so is each new line. The words between them cost next to nothing. */
export function useIsFormatted(text = ''): boolean {
  const isShort = text.length < mostMarks
  const parts = useOwnEmojis(isShort ? '' : text)
  if (isShort) return true
  const emojis = (parts.length - 1) / 2 // one between two texts
  return emojis + countMarkup(text) + text.split('\n').length <= mostMarks
}

/** What people write, as they meant it: bold, code, mentions, links and the colony's own emoji. Everything else is text, never markup. */
export const renderFormattedMessage = (text: string): ReactNode =>
  inOrder(text.split('\n').flatMap((line, at) => (at > 0 ? [lineBreak, drawLine(line)] : [drawLine(line)])))
