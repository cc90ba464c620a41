/*
 * Builds the whole screen from one bundle of props per region. The top bar and the call strip
 * stand above a row that holds the left column, the drawers, the main area and the dialogs. Rail,
 * channel list and dock are described once as render functions and used by both the desktop column
 * and the mobile drawers, while the member list is shared by the drawers and the main area. Most
 * regions sit in a `Pane` that is told what to show if they fail.
 */
import { CallStrip } from '@/calls/floating/CallStrip'
import { AppTopBar } from '@/inbox/top-bar/AppTopBar'
import { DialogBones } from '@/ui/DialogBones'
import { loadLater } from '@/ui/loadLater'
import { Pane, showSmallFailure } from '@/ui/page/Pane'
import { TooltipProvider } from '@/ui/Tooltip'
import { useWanted } from '@/ui/useWanted'
import { ModalLayer } from '../dialogs/ModalLayer'
import { DesktopSidebarFrame } from './DesktopSidebarFrame'
import type { LayoutProps } from './LayoutProps'
import { ChannelsSidebarPanel } from './regions/ChannelsSidebarPanel'
import { ListBones } from './regions/ListBones'
import { MainContent } from './regions/MainContent'
import { MembersSidebarPanel } from './regions/MembersSidebarPanel'
import { RailPanel } from './regions/RailPanel'
import { SkipToContent } from './regions/SkipToContent'
import { UserBottomDock } from './regions/UserBottomDock'

/**
 * Imported on demand, which keeps the drawers out of the code that the first screen needs.
 */
const MobileNavDrawers = loadLater(async () => (await import('@/ui/MobileNavDrawers')).MobileNavDrawers)

/** The one screen: its left column stands beside the main area, or in drawers where the window is narrow. */
export function MainLayout({
  railProps,
  channelsSidebarProps,
  userDockProps,
  membersSidebarProps,
  contentProps,
  modalProps,
  ...frame
}: LayoutProps) {
  // `frame` holds what is left after the region bundles: the sidebar's width and resize handlers,
  // and the open flags with their setters.
  const { isDesktopSidebarCollapsed, isMobileChannelsOpen, isMobileMembersOpen } = frame
  // One flag serves both drawers, since a single component holds them: opening either the channels
  // or the members asks for it.
  const areDrawersWanted = useWanted(isMobileChannelsOpen || isMobileMembersOpen)
  const renderHubRail = () => (
    <Pane name="rail" renderFailure={showSmallFailure}>
      <RailPanel {...railProps} />
    </Pane>
  )
  // The desktop column calls this without an argument, so `onItemClick` is undefined there; the
  // drawers can pass a callback. It stands after the spread, and the bundle's type leaves it out,
  // so there is one source for it.
  const renderChannelsSidebarContent = (onItemClick?: () => void) => (
    <Pane name="sidebar" loading={<ListBones />}>
      <ChannelsSidebarPanel {...channelsSidebarProps} onItemClick={onItemClick} />
    </Pane>
  )
  const renderUserBottomDock = () => (
    <Pane name="dock" renderFailure={showSmallFailure}>
      <UserBottomDock {...userDockProps} />
    </Pane>
  )
  // Not given to the desktop column: on wide windows `MainContent` places the members at the right
  // of an open channel.
  const renderMembersSidebarContent = () => (
    <Pane name="members" loading={<ListBones />}>
      <MembersSidebarPanel {...membersSidebarProps} />
    </Pane>
  )

  // The bar's pane is named after the channel, for example `bar c1`, so its name changes with the
  // channel. A failed call strip or drawer leaves nothing behind, whereas a failed bar shows the
  // small notice. The drawers wrap the dock in padding of their own, because the positioning in
  // `DesktopSidebarFrame` does not reach them.
  return (
    <TooltipProvider delayDuration={200}>
      <div
        data-sidebar-collapsed={isDesktopSidebarCollapsed}
        className="flex h-full min-h-0 flex-col overflow-hidden bg-sidebar text-sidebar-foreground"
      >
        <SkipToContent />
        <Pane name={`bar ${contentProps.activeChannel?.id}`} renderFailure={showSmallFailure}>
          <AppTopBar
            activeColony={contentProps.activeColony}
            activeChannel={contentProps.activeChannel}
            isHome={contentProps.isHome}
            homeView={contentProps.homeView}
            currentUserId={contentProps.currentUser?.id}
          />
        </Pane>
        <Pane name="call strip" renderFailure={() => null}>
          <CallStrip />
        </Pane>
        <div className="flex min-h-0 flex-1">
          <DesktopSidebarFrame
            sidebarWidth={frame.sidebarWidth}
            isResizingSidebar={frame.isResizingSidebar}
            onResizeStart={frame.handleSidebarResizeStart}
            onResizeReset={frame.handleSidebarResizeReset}
            isSidebarCollapsed={isDesktopSidebarCollapsed}
            renderHubRail={renderHubRail}
            renderChannelsSidebarContent={renderChannelsSidebarContent}
            renderUserBottomDock={renderUserBottomDock}
          />
          <Pane name="drawers" loading={<DialogBones />} renderFailure={() => null}>
            {areDrawersWanted && (
              <MobileNavDrawers
                isMobileChannelsOpen={isMobileChannelsOpen}
                setIsMobileChannelsOpen={frame.setIsMobileChannelsOpen}
                isMobileMembersOpen={isMobileMembersOpen}
                setIsMobileMembersOpen={frame.setIsMobileMembersOpen}
                renderHubRail={renderHubRail}
                renderChannelsSidebarContent={renderChannelsSidebarContent}
                renderMembersSidebarContent={renderMembersSidebarContent}
                renderUserBottomDock={() => <div className="p-2 pt-0">{renderUserBottomDock()}</div>}
              />
            )}
          </Pane>
          <MainContent {...contentProps} renderMembersSidebarContent={renderMembersSidebarContent} />
          <ModalLayer {...modalProps} />
        </div>
      </div>
    </TooltipProvider>
  )
}
