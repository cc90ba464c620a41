/*
 * Two modal panels for narrow windows, one from each side, both made by a small shared wrapper
 * around the sheet. Nothing here holds state: the caller owns both open flags, and a drawer that
 * closes itself reports through the matching setter. The contents come from the caller's render
 * functions, which run at every render, also while the drawers are shut, so they must not count on
 * being visible.
 */
import type { ReactNode } from 'react'
import { focusPanel } from './focusPanel'
import { mergeClassNames } from './mergeClassNames'
import { Sheet, SheetContent, SheetHeader, SheetTitle } from './Sheet'
import { useTranslation } from './texts'
import { LAYOUT_SIZES } from './tokens'

type MobileNavDrawersProps = {
  isMobileChannelsOpen: boolean
  setIsMobileChannelsOpen(open: boolean): void
  isMobileMembersOpen: boolean
  setIsMobileMembersOpen(open: boolean): void
  renderHubRail(): ReactNode
  /**
   * Gets a `close` that sets the left drawer's flag to false, so that the list can shut it once a
   * choice is made.
   */
  renderChannelsSidebarContent(close: () => void): ReactNode
  renderMembersSidebarContent(): ReactNode
  renderUserBottomDock(): ReactNode
}

/** The channels from the left and the members from the right, where the window is too narrow to keep them in view. */
export function MobileNavDrawers({
  isMobileChannelsOpen,
  setIsMobileChannelsOpen,
  isMobileMembersOpen,
  setIsMobileMembersOpen,
  renderHubRail,
  renderChannelsSidebarContent,
  renderMembersSidebarContent,
  renderUserBottomDock,
}: MobileNavDrawersProps) {
  const { t } = useTranslation()
  return (
    <>
      <Drawer
        side="left"
        title={t('Navigasi Channel & Hub')}
        width={LAYOUT_SIZES.DRAWER_WIDTH}
        open={isMobileChannelsOpen}
        onOpenChange={setIsMobileChannelsOpen}
      >
        <div className="flex min-h-0 flex-1">
          <div className={mergeClassNames('shrink-0', LAYOUT_SIZES.RAIL_WIDTH)}>{renderHubRail()}</div>
          <div className="min-w-0 flex-1">{renderChannelsSidebarContent(() => setIsMobileChannelsOpen(false))}</div>
        </div>
        {renderUserBottomDock()}
      </Drawer>
      <Drawer
        side="right"
        title={t('Anggota Colony')}
        width={LAYOUT_SIZES.MEMBERS_DRAWER_WIDTH}
        open={isMobileMembersOpen}
        onOpenChange={setIsMobileMembersOpen}
      >
        {renderMembersSidebarContent()}
      </Drawer>
    </>
  )
}

type DrawerProps = {
  side: 'left' | 'right'
  title: string
  /**
   * A class and not a number; it reaches the sheet behind the classes of its side, which bring a
   * width of their own.
   */
  width: string
  open: boolean
  onOpenChange(open: boolean): void
  children: ReactNode
}

/**
 * The title is heard and not seen. It is still a SheetTitle, since that one tells the sheet that a
 * name is given, and the sheet then leaves out its own.
 */
function Drawer({ side, title, width, open, onOpenChange, children }: DrawerProps) {
  return (
    <Sheet open={open} onOpenChange={onOpenChange}>
      <SheetContent
        side={side}
        hideCloseButton
        onOpenAutoFocus={focusPanel} // its first button would open a hint
        className={mergeClassNames('gap-0 border-sidebar-border bg-sidebar text-sidebar-foreground', width)}
      >
        <SheetHeader className="sr-only">
          <SheetTitle>{title}</SheetTitle>
        </SheetHeader>
        {children}
      </SheetContent>
    </Sheet>
  )
}
