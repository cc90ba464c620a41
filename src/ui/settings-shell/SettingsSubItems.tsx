/*
 * Lists a page's sections as buttons and draws a marker beside those that are in view or chosen. A
 * marked row draws its own piece of the bar and asks isInView about the rows above and below, so
 * that pieces which touch read as one. It keeps no state: the marks follow from the props, and a
 * click goes out through onChoose.
 */
import { mergeClassNames } from '../mergeClassNames'
import type { SettingsSubItem } from './settingsNav'

type SettingsSubItemsProps = {
  subItems: SettingsSubItem[]
  activeSection: string
  visibleIds: string[]
  isItemActive: boolean
  onChoose(section: SettingsSubItem): void
}

/** The sections of a page, beside a line on which the ones in view are marked by one bar. */
export function SettingsSubItems({ subItems, activeSection, visibleIds, isItemActive, onChoose }: SettingsSubItemsProps) {
  // Also takes -1 and the index past the end, since the first and last rows ask about neighbours
  // they lack: those are out of view. While visibleIds is empty, the first section of an active
  // item stands in.
  const isInView = (index: number) => {
    const id = subItems[index]?.id
    if (id === undefined) return false
    return visibleIds.includes(id) || (visibleIds.length === 0 && index === 0 && isItemActive)
  }
  return (
    <ul className="my-1 ml-3 border-l border-line">
      {subItems.map((section, index) => {
        // With b and c in view out of a to d, b has a round top and a flush bottom, c the reverse:
        // one bar.
        const isMarked = isInView(index) || section.id === activeSection
        return (
          <li key={section.id} className="relative">
            {isMarked && (
              <span
                aria-hidden
                data-slot="section-marker"
                className={mergeClassNames(
                  'absolute -left-px w-0.5 bg-link',
                  isInView(index - 1) ? 'top-0' : 'top-1 rounded-t-full',
                  isInView(index + 1) ? 'bottom-0' : 'bottom-1 rounded-b-full',
                )}
              />
            )}
            <button
              type="button"
              aria-current={isMarked ? 'true' : undefined}
              className={mergeClassNames(
                'flex min-h-8 w-full items-center rounded-md pr-3 pl-5.75 text-left text-xs transition-colors focus-visible:-outline-offset-2 md:min-h-7 pointer-coarse:min-h-11',
                isMarked ? 'font-semibold text-foreground' : 'text-quiet hover:text-foreground',
              )}
              onClick={() => onChoose(section)}
            >
              <span className="truncate">{section.label}</span>
            </button>
          </li>
        )
      })}
    </ul>
  )
}
