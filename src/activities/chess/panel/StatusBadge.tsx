/*
 * Shows the verdict on the game as a small label, announced to screen readers through its status
 * role when the text changes.
 */
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { ChessVerdict } from '../ChessLine'
import { useTranslation } from '../texts'
import { statusText } from './chessChoices'

export function StatusBadge({ verdict }: { verdict: ChessVerdict }) {
  const { t } = useTranslation()
  // Check turns the label red. It pulses only while the game goes on, so a checkmate is red but
  // still.
  return (
    <span
      role="status"
      className={mergeClassNames(
        'shrink-0 rounded-full bg-tint px-2.5 py-0.5 text-xs font-semibold text-link',
        verdict.isCheck && 'bg-danger-tint text-danger-text',
        verdict.isCheck && !verdict.isGameOver && 'animate-pulse motion-reduce:animate-none',
      )}
    >
      {t(statusText(verdict))}
    </span>
  )
}
