/*
 * Draws one navigation item: a button that chooses it and, if it has sub-items, a second button
 * that folds them out below. Choosing and toggling are separate calls, so a submenu can be opened
 * without leaving the current page. The parent decides on both states and passes them in.
 */
import { ChevronRight } from 'lucide-react'
import { IconButton } from '../IconButton'
import { mergeClassNames } from '../mergeClassNames'
import { useTranslation } from '../texts'
import { SettingsSubItems } from './SettingsSubItems'
import type { SettingsNavItem, SettingsSubItem } from './settingsNav'

type SettingsNavRowProps = {
  item: SettingsNavItem
  isActive: boolean
  /**
   * Has no effect on an item without sub-items, so the parent may expand whatever item was chosen
   * without checking.
   */
  isExpanded: boolean
  activeSection: string
  visibleIds: string[]
  onChoose(): void
  onChooseSection(section: SettingsSubItem): void
  onToggle(): void
}

export function SettingsNavRow({
  item,
  isActive,
  isExpanded,
  activeSection,
  visibleIds,
  onChoose,
  onChooseSection,
  onToggle,
}: SettingsNavRowProps) {
  const { t } = useTranslation()
  const { label, icon, badge, isDanger, subItems = [] } = item
  // Missing and empty sub-items count the same: no toggle, and on a narrow screen a chevron that
  // points on to the page.
  const canExpand = subItems.length > 0
  // The toggle lies over the row as a sibling of the main button, since buttons can't be nested;
  // `pr-9` keeps the label clear of it. SettingsPanes finds the active row by
  // `aria-current="page"` to scroll to it and focus it, so that attribute must stay.
  return (
    <li>
      <div className="relative flex items-center">
        <button
          type="button"
          aria-current={isActive ? 'page' : undefined}
          className={mergeClassNames(
            'flex min-h-9 w-full min-w-0 items-center gap-2.5 rounded-md px-2.5 text-left text-sm transition-colors focus-visible:-outline-offset-2 min-[48rem]:min-h-8 pointer-coarse:min-h-11',
            '[&_svg]:size-4 [&_svg]:shrink-0',
            isDanger ? 'text-danger-text' : 'text-quiet hover:text-foreground',
            isActive ? 'bg-sidebar-accent font-semibold shadow-rest' : 'font-medium hover:bg-hover',
            isActive && !isDanger && 'text-foreground',
            canExpand && 'pr-9',
          )}
          onClick={onChoose}
        >
          {icon}
          <span className="flex-1 truncate">{label}</span>
          {badge}
          {!canExpand && <ChevronRight aria-hidden className="opacity-60 min-[48rem]:hidden" />}
        </button>
        {canExpand && (
          <IconButton
            icon={ChevronRight}
            label={isExpanded ? t('Tutup submenu') : t('Buka submenu')}
            size="icon-xs"
            aria-expanded={isExpanded}
            className="absolute right-1.5 aria-expanded:bg-transparent aria-expanded:hover:bg-press"
            iconClassName={mergeClassNames('size-3.5 transition-transform duration-200', isExpanded && 'rotate-90')}
            onClick={onToggle}
          />
        )}
      </div>
      {canExpand && isExpanded && (
        <SettingsSubItems
          subItems={subItems}
          activeSection={activeSection}
          visibleIds={visibleIds}
          isItemActive={isActive}
          onChoose={onChooseSection}
        />
      )}
    </li>
  )
}
