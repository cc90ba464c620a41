/*
 * Lays out the rail, the channel list and the user dock as one column, with a handle for its width
 * on the right edge. It keeps no state: the width, the folded flag and the resize handlers come
 * from the parent, and the three contents come as render functions. Folding removes the list, the
 * dock and the handle together.
 */
import type { PointerEvent, ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { LAYOUT_SIZES } from '@/ui/tokens'
import { useTranslation } from '../texts'

export type SidebarWidth = {
  sidebarWidth: number
  isResizingSidebar: boolean
  handleSidebarResizeStart?(event: PointerEvent): void
  handleSidebarResizeReset?(): void
}

type Props = {
  sidebarWidth: number
  isResizingSidebar: boolean
  onResizeStart?(event: PointerEvent): void
  onResizeReset?(): void
  isSidebarCollapsed: boolean
  /**
   * Called in both states; the two functions below are called just while the sidebar is unfolded,
   * so a folded one builds neither list nor dock.
   */
  renderHubRail(): ReactNode
  renderChannelsSidebarContent(): ReactNode
  renderUserBottomDock(): ReactNode
}

/** The left column of wide windows. The rail always stays, so that a folded sidebar can be brought back from there. */
export function DesktopSidebarFrame(props: Props) {
  const { sidebarWidth, isResizingSidebar, onResizeStart, onResizeReset, isSidebarCollapsed } = props
  const { t } = useTranslation()
  // The dock floats over the foot of both columns, so the list must keep that room free. With
  // Tailwind's default spacing `pb-15` is 3.75rem: 3.25rem of dock plus the 0.5rem of `bottom-2`.
  // With a call bar inside it is 6.5rem, from 6rem plus 0.5rem. Change `--dock` and these paddings
  // together.
  return (
    <div className="group/column relative hidden shrink-0 lg:flex">
      <div
        className={mergeClassNames(
          'shrink-0 pb-2',
          !isSidebarCollapsed && '[--dock:3.25rem] group-has-data-[slot=call-bar]/column:[--dock:6rem]',
          LAYOUT_SIZES.RAIL_WIDTH,
        )}
      >
        {props.renderHubRail()}
      </div>
      {!isSidebarCollapsed && (
        <>
          <div className="flex min-h-0 flex-col pb-15 group-has-data-[slot=call-bar]/column:pb-26" style={{ width: sidebarWidth }}>
            {props.renderChannelsSidebarContent()}
          </div>
          <div className="absolute inset-x-2 bottom-2 z-10">{props.renderUserBottomDock()}</div>
          <button
            type="button"
            tabIndex={-1}
            aria-label={t('Ubah lebar sidebar')}
            title={t('Tarik untuk mengubah lebar, klik dua kali untuk mengembalikan')}
            onPointerDown={onResizeStart}
            onDoubleClick={onResizeReset}
            className={mergeClassNames(
              'absolute inset-y-0 -right-1 z-20 w-2 touch-none cursor-col-resize after:absolute after:inset-y-2 after:left-1/2 after:w-0.5 after:-translate-x-1/2 after:rounded-full after:transition-colors hover:after:bg-link',
              isResizingSidebar && 'after:bg-link',
            )}
          >
            {/* Over everything, so that no frame of the page swallows the pointer's way. */}
            {isResizingSidebar && <span className="fixed inset-0 cursor-col-resize" />}
          </button>
        </>
      )}
    </div>
  )
}
