/*
 * Draws an already split table, with the inline markup of each cell rendered on its own. The
 * column's place links a cell to its alignment, for the head and the rows alike. Wide tables
 * scroll inside their own frame and do not stretch the reply.
 */
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { Alignment } from './markdownTable'
import { renderInlineMarkdown } from './renderInlineMarkdown'

type MarkdownTableProps = { head: string[]; alignments: Alignment[]; rows: string[][] }

/**
 * Every alignment needs an entry here, which the Record type enforces.
 */
const alignmentClasses: Record<Alignment, string> = { left: 'text-left', center: 'text-center', right: 'text-right' }

// Cells have no identity but their place.
const placed = <T,>(list: T[]) => list.map((entry, place) => ({ entry, place }))

export function MarkdownTable({ head, alignments, rows }: MarkdownTableProps) {
  // A column beyond the given alignments falls back to left: with just one alignment, right, the
  // first column is set right and the second left. Rows are not padded, so a short row simply has
  // fewer cells.
  const cellClasses = (place: number) => mergeClassNames('px-2.5 py-1.5', alignmentClasses[alignments[place] ?? 'left'])
  return (
    <div className="my-2.5 overflow-x-auto rounded-lg border border-line first:mt-0 last:mb-0">
      <table className="w-full min-w-[340px] text-sm tabular-nums">
        <thead className="text-xs text-quiet">
          <tr>
            {placed(head).map(({ entry, place }) => (
              <th key={place} className={mergeClassNames(cellClasses(place), 'font-semibold')}>
                {renderInlineMarkdown(entry)}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {placed(rows).map(({ entry: cells, place: row }) => (
            <tr key={row} className="odd:bg-muted">
              {placed(cells).map(({ entry, place }) => (
                <td key={place} className={cellClasses(place)}>
                  {renderInlineMarkdown(entry)}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  )
}
