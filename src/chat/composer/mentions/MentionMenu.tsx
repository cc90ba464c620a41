/*
 * Shows the suggestions for a mention and reports the one that is clicked or pointed at. The
 * parent owns the selected index, and both its changes and the pointer end up there, so one row is
 * lit at a time. The list draws a first stretch of rows and grows as the selection or the
 * scrolling nears its end. Without suggestions the list is taken away, and its growth starts anew
 * the next time.
 */
import { memo, type UIEvent, useEffect, useState } from 'react'
import { BackGesture } from '@/ui/BackGesture'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { completionPanel, completionRow } from '../completionClasses'
import { fitAbove } from '../fitAbove'
import { useTranslation } from '../texts'
import type { MentionSuggestion } from './buildMentionSuggestions'

type MentionMenuProps = {
  id: string
  /**
   * Comes with people in front: the heading for members is drawn only when the first suggestion is
   * one.
   */
  suggestions: MentionSuggestion[]
  selectedIndex: number
  onSelect(suggestion: MentionSuggestion): void
  onHoverIndex(index: number): void
  onClose(): void
}

/**
 * The rows and the scrolling effect must build the same id; row 3 of the menu "m" is "m-3".
 */
export const mentionRowId = (menuId: string, index: number): string => `${menuId}-${index}`

/** People, groups and roles to call. The keys belong to the text box, which keeps the focus. */
export const MentionMenu = (props: MentionMenuProps) => props.suggestions.length > 0 && <MentionList {...props} />

/**
 * How many rows are drawn beyond the furthest point reached.
 */
const step = 100

/** A colony may have thousands of members: further rows come when they are scrolled to, so that the "@" itself costs nothing. */
function MentionList({ id, suggestions, selectedIndex, onSelect, onHoverIndex, onClose }: MentionMenuProps) {
  const { t } = useTranslation()
  // Counts the rows that scrolling has asked for, not the rows drawn.
  const [reached, setReached] = useState(0)
  // At first rows 0 to 99 are drawn. With the selection at 150 there are 250, so the selected row
  // exists before the effect looks for it. A slice past the end just gives what there is.
  const shown = suggestions.slice(0, Math.max(reached, selectedIndex) + step)

  // Runs after the draw, when a newly added row is already in the document.
  useEffect(() => {
    document.getElementById(mentionRowId(id, selectedIndex))?.scrollIntoView({ block: 'nearest' })
  }, [id, selectedIndex])

  const onScroll = ({ currentTarget }: UIEvent<HTMLElement>) => {
    const { scrollTop, clientHeight, scrollHeight } = currentTarget
    // True when less than one further view is left below. With a view of 288 and a content of
    // 3600, that is from a scrollTop above 3024; 100 rows then become 200.
    if (scrollTop + 2 * clientHeight > scrollHeight) setReached(shown.length)
  }

  return (
    <div
      ref={fitAbove}
      id={id}
      role="listbox"
      aria-label={t('Members')}
      onScroll={onScroll}
      className={mergeClassNames(completionPanel, 'max-h-[min(18rem,var(--room,18rem))]')}
    >
      <BackGesture onBack={onClose} />
      {suggestions[0]?.type === 'member' && <p className="px-2 pt-1 pb-1.5 text-xs font-semibold text-quiet">{t('Members')}</p>}
      {shown.map((suggestion, index) => (
        <MentionRow
          key={suggestion.id}
          id={mentionRowId(id, index)}
          suggestion={suggestion}
          isLit={index === selectedIndex}
          index={index}
          onSelect={onSelect}
          onHoverIndex={onHoverIndex}
        />
      ))}
    </div>
  )
}

type MentionRowProps = Pick<MentionMenuProps, 'id' | 'onSelect' | 'onHoverIndex'> & {
  suggestion: MentionSuggestion
  index: number
  isLit: boolean
}

/**
 * When the light moves, only the row that loses it and the row that gains it need drawing again,
 * as long as the suggestion and both callbacks keep their identity. Moves of the pointer over the
 * lit row report nothing.
 */
const MentionRow = memo(function MentionRow({ id, suggestion, index, isLit, onSelect, onHoverIndex }: MentionRowProps) {
  const { t } = useTranslation()
  // The tag goes before the description. The assistant has both and shows its tag, while roles and
  // the calls to everybody have no tag and show the translated description.
  const { type, label, tag, avatar, status, description, color } = suggestion
  return (
    <button
      type="button"
      id={id}
      role="option"
      aria-selected={isLit}
      tabIndex={-1}
      onPointerMove={() => isLit || onHoverIndex(index)}
      onPointerDown={(event) => event.preventDefault()} // the focus stays in the text
      onClick={() => onSelect(suggestion)}
      className={mergeClassNames(completionRow, isLit && 'bg-accent text-accent-foreground')}
    >
      {type === 'member' && (
        <UserAvatar name={label} imageUrl={avatar} size={24} status={status} showStatus className="[--face-ring:var(--popover)]" />
      )}
      <span className="max-w-3/4 shrink-0 truncate font-medium" style={{ color }}>
        {label}
      </span>
      {suggestion.id === 'special_tovik' && <span className="rounded-sm bg-tint px-1 text-3xs font-bold text-link">AI</span>}
      <span className="ml-auto min-w-0 truncate pl-3 text-xs text-quiet">{tag ?? (description && t(description))}</span>
    </button>
  )
})
