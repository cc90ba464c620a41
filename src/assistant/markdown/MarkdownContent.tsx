/*
 * Renders a reply by first lifting the artifacts out of its text, then parsing the remaining text
 * into blocks and drawing each block by its kind. Artifacts stored with the reply and those found
 * in the text form one list, which markers in the text refer to by id. The same opening callback
 * serves artifact cards and code blocks, and text inside most blocks goes on to the inline
 * renderer.
 */
import { mergeClassNames } from '@/ui/mergeClassNames'
import { ArtifactCard } from '../artifacts/ArtifactCard'
import type { Artifact } from '../artifacts/artifact'
import { extractArtifacts } from '../artifacts/extractArtifacts'
import { CodeBlock } from './CodeBlock'
import { MarkdownTable } from './MarkdownTable'
import { type Indent, type MarkdownBlock, parseMarkdown } from './parseMarkdown'
import { renderInlineMarkdown } from './renderInlineMarkdown'

/**
 * What each block may need beyond its own data; it is built once per render and shared by all
 * blocks.
 */
type BlockContext = { artifacts: Artifact[]; activeArtifactId?: string; onOpenArtifact?(artifact: Artifact): void }

/**
 * Written out as whole class names, since Tailwind finds classes by scanning the source and would
 * miss ones put together at run time.
 */
const indentClasses: Record<Indent, string> = { 0: 'pl-1', 1: 'pl-3.5', 2: 'pl-6' }
const headings = {
  2: { Tag: 'h2', classes: 'text-lg font-extrabold' },
  3: { Tag: 'h3', classes: 'text-[1rem] font-bold' },
  4: { Tag: 'h4', classes: 'font-bold' },
  5: { Tag: 'h5', classes: 'font-bold text-soft' },
} as const

/**
 * The box merely shows the state: it takes no pointer, no tab stop and no change. readOnly also
 * tells React that a checked value without a change handler is intended.
 */
function TaskItem({ text, isDone }: { text: string; isDone: boolean }) {
  return (
    <div className="flex gap-2 pl-1">
      <input
        type="checkbox"
        checked={isDone}
        readOnly
        tabIndex={-1}
        aria-label={text}
        className="pointer-events-none mt-1 size-3.5 shrink-0 accent-fill"
      />
      <span className={mergeClassNames('min-w-0', isDone && 'text-quiet line-through')}>{renderInlineMarkdown(text)}</span>
    </div>
  )
}

function ArtifactMarker({ id, artifacts, activeArtifactId, onOpenArtifact }: BlockContext & { id: string }) {
  // A marker may name either the id or the identifier. The first match wins, so the order of the
  // list matters.
  const artifact = artifacts.find((entry) => entry.id === id || entry.identifier === id)
  if (!artifact) return null
  // Without an active id no card is highlighted; otherwise either of the two names may match.
  const isActive = activeArtifactId !== undefined && [artifact.id, artifact.identifier].includes(activeArtifactId)
  return <ArtifactCard artifact={artifact} isActive={isActive} onClick={() => onOpenArtifact?.(artifact)} />
}

function Block({ block, context }: { block: MarkdownBlock; context: BlockContext }) {
  switch (block.kind) {
    case 'artifact':
      return <ArtifactMarker id={block.id} {...context} />
    case 'code':
      return <CodeBlock language={block.language} code={block.code} onOpenAsArtifact={context.onOpenArtifact} />
    case 'space':
      // A spacer directly after another is hidden, so three blank lines in a row take the height
      // of one.
      return <div className="blank-line h-2 [.blank-line+&]:hidden" />
    case 'rule':
      return <hr className="my-2.5 border-line" />
    case 'table':
      // The block is spread into the props, so its field names must stay the same as those of
      // MarkdownTable.
      return <MarkdownTable {...block} />
    case 'task':
      return <TaskItem {...block} />
    case 'heading': {
      // The level picks the tag as well as the look: level 3 gives an h3 in bold.
      const { Tag, classes } = headings[block.level]
      return <Tag className={mergeClassNames('mt-1 text-foreground first:mt-0', classes)}>{renderInlineMarkdown(block.text)}</Tag>
    }
    case 'quote':
      return <blockquote className="border-l-3 border-border pl-3 text-quiet italic">{renderInlineMarkdown(block.text)}</blockquote>
    case 'item':
      // The mark is a text of its own and not a list marker of the browser, so numbers appear just
      // as the parser delivers them.
      return (
        <div className={mergeClassNames('flex gap-1.5', indentClasses[block.indent])}>
          <span className={mergeClassNames('shrink-0 text-quiet', block.mark !== '•' && 'font-mono text-[0.8125rem]')}>{block.mark}</span>
          <span className="min-w-0">{renderInlineMarkdown(block.text)}</span>
        </div>
      )
    case 'paragraph':
      return <p className="text-pretty">{renderInlineMarkdown(block.text)}</p>
  }
}

type MarkdownContentProps = {
  content?: string
  className?: string
  /** Those stored with the reply: they win over the ones found in its text again. */
  artifacts?: Artifact[]
  activeArtifactId?: string
  /**
   * When it is missing, cards still show but a click does nothing, and code blocks lose their
   * button.
   */
  onOpenArtifact?(artifact: Artifact): void
}

/** A reply of the assistant in its own small dialect. Whatever no rule names is shown as it was written. */
export function MarkdownContent({ content, className, artifacts = [], activeArtifactId, onOpenArtifact }: MarkdownContentProps) {
  if (!content) return null
  const { cleanContent, artifacts: found } = extractArtifacts(content, artifacts)
  // Stored artifacts come first, and a found one with the same id is dropped. With a stored a and
  // found a and b, the list is the stored a, then b.
  const known = [...artifacts, ...found.filter(({ id }) => !artifacts.some((artifact) => artifact.id === id))]
  const context = { artifacts: known, activeArtifactId, onOpenArtifact }
  return (
    <div className={mergeClassNames('min-w-0 text-base break-words text-soft', className)}>
      {parseMarkdown(cleanContent).map((block, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines have no identity but their place.
        <Block key={place} block={block} context={context} />
      ))}
    </div>
  )
}
