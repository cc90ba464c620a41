/*
 * Lists the navigation groups and turns what happens in a row into calls that name the item. It
 * holds no state: which item is active and which one is expanded come from above, and presses go
 * back there.
 */
import type { Ref } from 'react'
import { SettingsNavRow } from './SettingsNavRow'
import type { SettingsNavGroup, SettingsNavItem } from './settingsNav'

type SettingsMenuProps = {
  ref: Ref<HTMLElement>
  title: string
  groups: SettingsNavGroup[]
  /**
   * Compared by identity, so a filtered list must hold the same item objects; a copy with the same
   * id would not be marked active.
   */
  activeItem?: SettingsNavItem
  activeSection: string
  visibleIds: string[]
  expandedId?: string
  /**
   * Only one item is expanded at a time. With "a" expanded, toggling "a" sends undefined and
   * closes it, while toggling "b" sends "b" and replaces it.
   */
  onExpand(id: string | undefined): void
  onChoose(item: SettingsNavItem): void
  onChooseSection(item: SettingsNavItem, sectionId: string): void
}

/**
 * `row` collects what each row gets unchanged: `activeSection` and `visibleIds`.
 */
export function SettingsMenu({
  ref,
  title,
  groups,
  activeItem,
  expandedId,
  onExpand,
  onChoose,
  onChooseSection,
  ...row
}: SettingsMenuProps) {
  return (
    <nav
      ref={ref}
      aria-label={title}
      className="-mx-1 -mb-4 min-h-0 flex-1 scroll-pb-8 overflow-y-auto mask-b-from-[calc(100%-1.5rem)] px-1 pb-6"
    >
      {groups.map((group, index) => (
        <section key={group.key ?? group.title ?? index} className="mb-4 last:mb-0">
          {group.title && (
            <h3 className="truncate px-2.5 pb-1 text-3xs font-bold tracking-wide text-quiet uppercase md:text-2xs">{group.title}</h3>
          )}
          <ul className="space-y-px">
            {group.items.map((item) => (
              <SettingsNavRow
                key={item.id}
                {...row}
                item={item}
                isActive={item === activeItem}
                isExpanded={item.id === expandedId}
                onChoose={() => onChoose(item)}
                onChooseSection={(section) => onChooseSection(item, section.id)}
                onToggle={() => onExpand(item.id === expandedId ? undefined : item.id)}
              />
            ))}
          </ul>
        </section>
      ))}
    </nav>
  )
}
