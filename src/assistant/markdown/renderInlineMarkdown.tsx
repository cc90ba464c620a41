/*
 * Turns the inline nodes of one line into React nodes, choosing the element by each node's kind.
 * Strong and emphasis send their children through the same function, so nesting goes as deep as
 * the parser's result; the other kinds are leaves. Strings are passed as React children and thus
 * appear as written, markup characters included.
 */
import type { ReactNode } from 'react'
import { type Inline, parseInlineMarkdown } from './parseInlineMarkdown'

const link = 'break-words text-link underline underline-offset-3'
const code = 'rounded-sm border border-line bg-muted px-1.25 py-px font-mono text-[0.8125rem] break-words text-foreground'
const chip = 'inline-block rounded-sm bg-tint px-1.25 font-semibold text-link'

/**
 * `key` is the position that map passes in. It has to be unique among siblings only, so nested
 * lists may start at 0 again; a bare string needs none.
 */
function renderInline(inline: Inline, key: number): ReactNode {
  switch (inline.kind) {
    case 'text':
      return inline.text
    case 'break':
      return <br key={key} />
    case 'strong':
      return (
        <strong key={key} className="font-bold text-foreground">
          {inline.children.map(renderInline)}
        </strong>
      )
    case 'emphasis':
      return <em key={key}>{inline.children.map(renderInline)}</em>
    case 'strike':
      return <del key={key}>{inline.text}</del>
    case 'code':
      return (
        <code key={key} className={code}>
          {inline.text}
        </code>
      )
    case 'chip':
      return (
        <span key={key} className={chip}>
          {inline.text}
        </span>
      )
    case 'link':
      return (
        <a key={key} href={inline.address} target="_blank" rel="noopener noreferrer" className={link}>
          {inline.text}
        </a>
      )
  }
}

/** The markup inside one line or cell. */
export const renderInlineMarkdown = (text: string): ReactNode[] => parseInlineMarkdown(text).map(renderInline)
