import type { ModalLayerProps } from '../dialogs/ModalLayer'
import type { SidebarWidth } from './DesktopSidebarFrame'
import type { ChannelsSidebarPanelProps } from './regions/ChannelsSidebarPanel'
import type { MainContentProps } from './regions/MainContentProps'
import type { MembersSidebarPanelProps } from './regions/MembersSidebarPanel'
import type { RailPanelProps } from './regions/RailPanel'
import type { UserBottomDockProps } from './regions/UserBottomDock'

/** One bundle for each region of the screen. A bundle stays the same object until something in it changes. */
export type LayoutProps = SidebarWidth & {
  isMobileChannelsOpen: boolean
  setIsMobileChannelsOpen(isOpen: boolean): void
  isMobileMembersOpen: boolean
  setIsMobileMembersOpen(isOpen: boolean): void
  isDesktopSidebarCollapsed: boolean
  railProps: RailPanelProps
  channelsSidebarProps: ChannelsSidebarPanelProps
  userDockProps: UserBottomDockProps
  membersSidebarProps: MembersSidebarPanelProps
  contentProps: MainContentProps
  modalProps: ModalLayerProps
}
