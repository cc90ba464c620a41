/*
 * Lays out the navigation beside the page, or one at a time on a narrow screen, and carries out
 * what is chosen in the menu. A choice first sets the expanded item, then reports a section to the
 * owner if the page has to change, and brings the page into view. A section within a page is
 * scrolled to only after a delay, because the owner has to draw its page first. Menu and page
 * share the scroll container's state: the sections found in view there are the ones marked in the
 * menu.
 */
import { ArrowLeft, X } from 'lucide-react'
import { type MouseEvent, useEffect, useRef, useState } from 'react'
import { Button } from '../Button'
import { IconButton } from '../IconButton'
import { mergeClassNames } from '../mergeClassNames'
import { smoothScroll } from '../smoothScroll'
import { useTranslation } from '../texts'
import { DIALOG_LAYOUT } from '../tokens'
import { findSection, whenSectionThere } from './findVisibleSections'
import type { MobileView, SettingsDialogShellProps } from './SettingsDialogShellProps'
import { SettingsMenu } from './SettingsMenu'
import { hasOwnPage, type SettingsNavItem } from './settingsNav'
import { useVisibleSections } from './useVisibleSections'

type SettingsPanesProps = Omit<SettingsDialogShellProps, 'open' | 'onOpenChange' | 'className'> & {
  title: string
  activeItem?: SettingsNavItem
  expandedId?: string
  onExpand(id: string | undefined): void
  onClose(): void
}

/** The new page is drawn and laid out before one of its sections can be looked up. */
const afterPageChange = (run: () => void) => requestAnimationFrame(() => setTimeout(run, 80))

/** A narrow screen hides the pressed control together with its pane; the focus must not go with it. */
function passFocus(target: HTMLElement | null | undefined): void {
  // An element inside a `display: none` pane has no client rects, and the browser may already have
  // moved the focus to the body. Where the focused control is still visible, as with both panes
  // side by side, the focus stays put.
  const focused = document.activeElement
  if (!focused || focused === document.body || focused.getClientRects().length === 0) target?.focus()
}

/** Mounted each time the dialog opens: a narrow screen then starts with the owner's choice of pane. */
export function SettingsPanes({
  title,
  sidebarHeader,
  groups,
  listedGroups = groups,
  activeSection,
  activeItem,
  onSectionChange,
  expandedId,
  onExpand,
  footerAction,
  children,
  contentClassName,
  initialMobileView = 'menu',
  contentScrollRef,
  onClose,
}: SettingsPanesProps) {
  const { t } = useTranslation()
  // The choice is stored with the initial view it was made under and holds only while that stays
  // the same. After "menu" was chosen under "menu", an owner that switches to "detail" gets
  // "detail".
  const [chosenView, setChosenView] = useState<{ initial: MobileView; view: MobileView }>()
  const view = chosenView?.initial === initialMobileView ? chosenView.view : initialMobileView
  const menu = useRef<HTMLElement>(null)
  const heading = useRef<HTMLHeadingElement>(null)
  const show = (next: MobileView) => {
    setChosenView({ initial: initialMobileView, view: next })
    // Waits a frame so that the new pane is no longer hidden, since a hidden element can't take
    // the focus. If the active item isn't listed, there is no target and nothing is focused.
    requestAnimationFrame(() => passFocus(next === 'detail' ? heading.current : menu.current?.querySelector('[aria-current="page"]')))
  }

  const ownScrollRef = useRef<HTMLDivElement>(null)
  const scrollRef = contentScrollRef ?? ownScrollRef
  const sectionIds = activeItem?.subItems?.map((sub) => sub.id) ?? []
  const [foundIds, setVisibleIds] = useVisibleSections(scrollRef, activeSection, sectionIds)
  // A section with a page of its own has no neighbours to scroll between, so it counts as the
  // visible one whatever was found.
  const visibleIds = hasOwnPage(activeSection) ? [activeSection] : foundIds

  const activeId = activeItem?.id
  // biome-ignore lint/correctness/useExhaustiveDependencies: whichever item becomes active may lie out of sight
  useEffect(() => {
    // "nearest" leaves the menu alone when the row is already in view. The effect follows the
    // item, not the section, so moving within one page doesn't scroll the menu.
    menu.current?.querySelector('[aria-current="page"]')?.scrollIntoView({ block: 'nearest' })
  }, [activeId])

  const activeSubItem = activeItem?.subItems?.find((sub) => sub.id === activeSection)

  const chooseItem = (item: SettingsNavItem) => {
    onExpand(item.id)
    // Such an item is an action, not a page: no section is reported, and the pane and scroll
    // position stay as they are.
    if (item.onClick) {
      item.onClick()
      return
    }
    onSectionChange(item.id)
    show('detail')
    // All pages share this container, so a new page would otherwise begin at the offset of the
    // last one.
    scrollRef.current?.scrollTo({ top: 0 })
  }

  const jumpTo = (sectionId: string) => {
    const container = scrollRef.current
    if (!container) return
    whenSectionThere(container, sectionId, (section) => {
      // Both edges are measured against the viewport; adding `scrollTop` turns their distance into
      // an offset within the content. With `scrollTop` 300, edges at 450 and 100 and a margin of
      // 20, the target is 300 + 350 - 20 = 630.
      const distance = section.getBoundingClientRect().top - container.getBoundingClientRect().top
      // A margin of 0 or one that can't be parsed falls back to 20, so a section never ends up
      // flush with the top edge by default.
      const margin = Number.parseFloat(getComputedStyle(section).scrollMarginTop) || 20
      container.scrollTo({ top: container.scrollTop + distance - margin, behavior: smoothScroll() })
    })
    // Marks the target in the menu at once, without waiting for the section to be there or the
    // scrolling to end.
    setVisibleIds([sectionId])
  }

  const chooseSection = (item: SettingsNavItem, sectionId: string) => {
    onExpand(item.id)
    show('detail')
    // A section with its own page is reported under its own id and needs no jump.
    if (hasOwnPage(sectionId)) {
      onSectionChange(sectionId)
      return
    }
    // The item being active isn't enough: one of its sections may have a page of its own open, in
    // which case the item's shared page isn't drawn. From "account-family" to "account-info",
    // "account" is therefore reported first.
    const isPageShowing = activeItem?.id === item.id && !hasOwnPage(activeSection)
    const isOnPage = scrollRef.current !== null && findSection(scrollRef.current, sectionId) !== null // a page may show something else for a while
    // When the page is showing and holds the section, nothing is reported and only the jump
    // follows. If the section isn't there, the item is reported even though it is already active,
    // so that the owner can bring its page back.
    if (!isPageShowing || !isOnPage) onSectionChange(item.id)
    afterPageChange(() => jumpTo(sectionId))
  }

  // Preventing the default of mousedown keeps the focus in the field being edited; the click still
  // arrives.
  const keepCaret = (event: MouseEvent) => event.preventDefault() // the owner may ask first, and stay open
  // Used in both headers, of which only one shows at a time: the menu's header is hidden on a wide
  // screen, and a narrow one shows a single pane.
  const closeButton = <IconButton icon={X} label={t('Tutup')} onMouseDown={keepCaret} onClick={onClose} />

  return (
    <>
      <div
        className={mergeClassNames(
          'min-h-0 w-full shrink-0 flex-1 flex-col border-line bg-sidebar text-sidebar-foreground min-[48rem]:flex min-[48rem]:w-56 min-[48rem]:flex-none min-[48rem]:border-r min-[64rem]:w-64',
          view === 'menu' ? 'flex' : 'hidden',
        )}
      >
        <div className="flex h-14 shrink-0 items-center justify-between border-b border-line pr-3 pl-4 min-[48rem]:hidden">
          <span className="truncate text-base/5 font-bold">{title}</span>
          {closeButton}
        </div>
        <div className={mergeClassNames('flex min-h-0 flex-1 flex-col gap-4', DIALOG_LAYOUT.SIDEBAR_PADDING)}>
          {sidebarHeader}
          <SettingsMenu
            ref={menu}
            title={title}
            groups={listedGroups}
            activeItem={activeItem}
            activeSection={activeSection}
            visibleIds={visibleIds}
            expandedId={expandedId}
            onExpand={onExpand}
            onChoose={chooseItem}
            onChooseSection={chooseSection}
          />
          {footerAction && <div className="shrink-0 border-t border-line pt-3">{footerAction}</div>}
        </div>
      </div>

      <div className={mergeClassNames('min-h-0 min-w-0 flex-1 flex-col min-[48rem]:flex', view === 'detail' ? 'flex' : 'hidden')}>
        <header className={mergeClassNames(DIALOG_LAYOUT.HEADER_CONTAINER, 'gap-2')}>
          <Button type="button" variant="ghost" size="sm" className="-ml-2 min-[48rem]:hidden" onClick={() => show('menu')}>
            <ArrowLeft aria-hidden />
            <span className="max-[15rem]:sr-only">{t('Menu')}</span>
          </Button>
          <div className="flex min-w-0 flex-1 items-center gap-2 [&_svg]:size-4.5 [&_svg]:shrink-0 [&_svg]:text-quiet">
            {activeItem?.icon}
            <h2 ref={heading} tabIndex={-1} className="truncate text-base/5 font-bold -outline-offset-2">
              {activeSubItem?.label ?? activeItem?.label ?? title}
            </h2>
          </div>
          {closeButton}
        </header>
        <div ref={scrollRef} data-slot="settings-page" className={mergeClassNames(DIALOG_LAYOUT.BODY_PADDING, contentClassName)}>
          {children}
        </div>
      </div>
    </>
  )
}
