/*
 * Lists the slash commands that fit the text, lights the selected one and reports the one that is
 * picked. The selection comes from the parent while the focus is in the text box. Once Tab has
 * brought the focus to a row, the arrow keys move the focus itself from row to row, and Enter
 * presses the focused button. Escape and the back gesture both call onClose.
 */
import { CornerDownLeft } from 'lucide-react'
import { type KeyboardEvent, useEffect, useRef } from 'react'
import { BackGesture } from '@/ui/BackGesture'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { translateIfKnown } from '@/ui/translation/translate'
import { completionPanel, completionRow } from '../completionClasses'
import { fitAbove } from '../fitAbove'
import { useTranslation } from '../texts'
import type { SlashCommandEntry } from './slashCommands'

type SlashCommandMenuProps = {
  entries: SlashCommandEntry[]
  /**
   * Moves the light and the scroll position, not the focus. It may lie beyond the end when the
   * entries have become fewer.
   */
  selectedIndex: number
  onSelectCommand(command: string): void
  /** Leads back to the text. */
  onClose(): void
}

/**
 * What the colony's apps can be told to do. Enter in the text box sends the text as it stands; so the Tab key leads from
 * there to the lit command, and Enter then takes it.
 */
export function SlashCommandMenu({ entries, selectedIndex, onSelectCommand, onClose }: SlashCommandMenuProps) {
  const { t } = useTranslation()
  // Its children must be the rows alone, since both the scrolling and the arrow keys count on
  // their order.
  const list = useRef<HTMLDivElement>(null)
  useEffect(() => {
    // With "nearest" the list stays still while the lit row is already in view. An index without a
    // row does nothing.
    list.current?.children[selectedIndex]?.scrollIntoView({ block: 'nearest' })
  }, [selectedIndex])

  // Hears the keys of a focused row as they bubble up to the section. Keys pressed in the text box
  // reach it only if that box lies inside the section, which it does not.
  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const { key, target } = event
    const row = target instanceof Element ? target : undefined
    // The neighbours of the focused button are the rows before and after it. At either end there
    // is none, and the focus stays where it is.
    const next = key === 'ArrowDown' ? row?.nextElementSibling : key === 'ArrowUp' ? row?.previousElementSibling : undefined
    if (next instanceof HTMLElement) next.focus()
    if (key === 'Escape') onClose()
    // Keeps the list from scrolling by itself on an arrow that has moved the focus. Other keys,
    // Tab and Enter among them, keep what the browser does with them.
    if (next || key === 'Escape') event.preventDefault()
  }

  // Stands after the hooks, which must run in the same order at each draw.
  if (entries.length === 0) return null
  // One row has to stay in the Tab order. With 3 entries and a selectedIndex of 5 there is no such
  // entry, so row 0 takes the place.
  const reachable = entries[selectedIndex] ? selectedIndex : 0
  return (
    <section
      ref={fitAbove}
      aria-label={t('Perintah')}
      onKeyDown={onKeyDown}
      className={mergeClassNames(completionPanel, 'flex max-h-[min(20rem,var(--room,20rem))] flex-col p-0')}
    >
      <BackGesture onBack={onClose} />
      <header className="flex shrink-0 flex-wrap items-center gap-x-1 gap-y-0.5 border-b border-line px-3 py-2 text-xs text-quiet">
        <span className="mr-auto font-semibold">{`${t('Perintah')} (${entries.length})`}</span>
        <span className="flex items-center gap-1 pointer-coarse:hidden">
          {t('Gunakan')} <Key>↑</Key> <Key>↓</Key>
          <span className="-ml-1">, {t('lalu')}</span> <Key>Tab</Key> {t('dan')} <Key>Enter</Key>
        </span>
      </header>
      <div ref={list} className="min-h-0 overflow-y-auto overscroll-y-contain p-1">
        {entries.map((entry, index) => (
          <CommandRow
            key={`${entry.botId} ${entry.command}`}
            entry={entry}
            isLit={index === selectedIndex}
            isReachable={index === reachable}
            onSelect={onSelectCommand}
          />
        ))}
      </div>
    </section>
  )
}

const Key = ({ children }: { children: string }) => (
  <kbd className="rounded-sm border border-line px-1 font-mono text-3xs/4">{children}</kbd>
)

/**
 * Lit and reachable are separate: the first is the colour of the selection, the second decides
 * whether Tab stops here. They differ when the selection points past the end.
 */
type CommandRowProps = { entry: SlashCommandEntry; isLit: boolean; isReachable: boolean; onSelect(command: string): void }

/**
 * Rows with a tabIndex of -1 are skipped by Tab but can still be focused from code, which the
 * arrow keys of the menu rely on.
 */
function CommandRow({ entry, isLit, isReachable, onSelect }: CommandRowProps) {
  const { t } = useTranslation()
  const { command, botName, botIcon, description } = entry
  return (
    <button
      type="button"
      tabIndex={isReachable ? 0 : -1}
      onPointerDown={(event) => event.preventDefault()} // the focus stays in the text
      onClick={() => onSelect(command)}
      className={mergeClassNames(
        completionRow,
        'group h-12 gap-3 outline-offset-[-2px] hover:bg-hover pointer-coarse:h-12',
        isLit && 'bg-accent text-accent-foreground hover:bg-accent',
      )}
    >
      <span aria-hidden className="grid size-8 shrink-0 place-items-center rounded-lg bg-press text-base">
        {botIcon}
      </span>
      <span className="min-w-0 flex-1">
        <span className="flex items-center gap-1.5">
          <span className="truncate font-mono text-[0.8125rem] font-medium">{command}</span>
          <span className="min-w-0 shrink-[9] truncate text-xs text-quiet">· {botName}</span>
          <span className="rounded-sm bg-press px-1 text-3xs font-bold text-quiet">Demo</span>
        </span>
        <span className="block truncate text-xs text-quiet">{translateIfKnown(description, t)}</span>
      </span>
      <span className="hidden shrink-0 items-center gap-1 text-xs text-quiet group-hover:flex pointer-coarse:hidden!">
        {t('Pilih')} <CornerDownLeft aria-hidden className="size-3.5" />
      </span>
    </button>
  )
}
