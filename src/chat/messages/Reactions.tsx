/*
 * Draws one button for each emoji in the reactions record, with the number of people behind it,
 * and reports a click as the emoji alone. It keeps no state: a button looks pressed when userId is
 * in that emoji's list, so it changes only when new reactions come in.
 */
import type { Message } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'

type ReactionsProps = {
  /**
   * Emoji to the ids of those who chose it. An emoji with an empty list would still be drawn, with
   * a 0.
   */
  reactions: NonNullable<Message['reactions']>
  userId: string
  /** For those who may not react. */
  isOff: boolean
  onToggle(emoji: string): void
}

export function Reactions({ reactions, userId, isOff, onToggle }: ReactionsProps) {
  return (
    <div data-slot="reactions" className="mt-1.5 flex flex-wrap gap-1 pointer-coarse:mt-2.5 pointer-coarse:gap-y-3">
      {Object.entries(reactions).map(([emoji, people]) => (
        <button
          key={emoji}
          type="button"
          disabled={isOff}
          aria-pressed={people.includes(userId)}
          onClick={() => onToggle(emoji)}
          className={mergeClassNames(
            'relative flex h-6.5 touch-target items-center pointer-coarse:h-8 gap-1.5 rounded-full border border-transparent bg-muted px-2 text-xs font-semibold text-soft tabular-nums transition-colors enabled:hover:border-border',
            people.includes(userId) && 'border-primary/55 bg-tint text-link enabled:hover:border-link',
          )}
        >
          <span className="text-sm">{emoji}</span>
          <span>{people.length}</span>
        </button>
      ))}
    </div>
  )
}
