import { useChannelsSidebarWidth } from '@/chat/sidebar/useChannelsSidebarWidth'
import type { LayoutProps } from '../../layout/LayoutProps'
import type { ControllerState } from '../useControllerState'
import { useChannelsSidebarProps } from './useChannelsSidebarProps'
import { useContentProps } from './useContentProps'
import { useMembersSidebarProps } from './useMembersSidebarProps'
import { useModalProps } from './useModalProps'
import { useRailProps } from './useRailProps'
import { useUserDockProps } from './useUserDockProps'

/** Each region gets what it shows and nothing else. A bundle is a hook, so that it stays the same until something in it changes. */
export function useLayoutProps(state: ControllerState): LayoutProps {
  const { shell } = state
  return {
    ...useChannelsSidebarWidth(),
    isMobileChannelsOpen: shell.isMobileChannelsOpen,
    setIsMobileChannelsOpen: shell.setIsMobileChannelsOpen,
    isMobileMembersOpen: shell.isMobileMembersOpen,
    setIsMobileMembersOpen: shell.setIsMobileMembersOpen,
    isDesktopSidebarCollapsed: shell.isDesktopSidebarCollapsed,
    railProps: useRailProps(state),
    channelsSidebarProps: useChannelsSidebarProps(state),
    userDockProps: useUserDockProps(state),
    membersSidebarProps: useMembersSidebarProps(state),
    contentProps: useContentProps(state),
    modalProps: useModalProps(state),
  }
}
