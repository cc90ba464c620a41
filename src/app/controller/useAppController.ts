import { useState } from 'react'
import { defaultColonies, homeColonyId } from '@/core/localCache'
import { withoutForeign } from '@/core/outbox/outbox'
import { useAuthSession } from '@/core/session/useAuthSession'
import { useSocket } from '@/core/socket/SocketProvider'
import { useTheme } from '@/ui/theme/useTheme'
import { useTranslation } from '@/ui/translation/useTranslation'
import type { LayoutProps } from '../layout/LayoutProps'
import { useUrlStateSync } from '../useUrlStateSync'
import { sendText } from './sendText'
import { unreadCountsOf } from './unreadCounts'
import { useCallState } from './useCallState'
import { useColonyChannelState } from './useColonyChannelState'
import { useCommunityDataLoader } from './useCommunityDataLoader'
import { useDerivedChannels } from './useDerivedChannels'
import { useDirectMessages } from './useDirectMessages'
import { useMessagesMap } from './useMessagesMap'
import { useRealtimeCommunityEvents } from './useRealtimeCommunityEvents'
import { useReconnections } from './useReconnections'
import { useShellUiState } from './useShellUiState'

export function useAppController(): LayoutProps {
  const { t, locale, setLocale } = useTranslation()
  const { theme, setTheme } = useTheme()
  const socket = useSocket()
  const place = useColonyChannelState({ onOpenCreateColony: () => {}, onOpenAddFriend: () => {} })
  const session = useAuthSession({
    t,
    onResetAppState: () => {
      place.setColonies(defaultColonies)
      place.setChannels([])
      place.setActiveColonyId(homeColonyId)
      place.setActiveChannelId('')
    },
  })
  const { currentUser } = session
  const call = useCallState({ socket })
  const [messagesMap] = useMessagesMap()
  const [showMemberList, setShowMemberList] = useState(true)
  const derived = useDerivedChannels({
    ...place,
    currentUser,
    people: place.directory,
    onVoiceChannelOpened: call.setActiveCallChannelId,
  })
  const { activeChannel } = derived
  const reconnections = useReconnections(socket)
  useRealtimeCommunityEvents({ ...place, socket, currentUser, setActiveCallCounts: call.setActiveCallCounts })
  useCommunityDataLoader({ ...place, currentUser, reconnections })
  const shell = useShellUiState({ ...place, ...derived, t })
  useUrlStateSync({ ...place, ...shell, selectedActivityAppId: call.selectedActivityAppId })
  const people = useDirectMessages({ ...place, ...derived, ...shell, friendsList: [], currentUser, requireAuth: session.requireAuth, t })

  const onOpenLoginDialog = () => {
    session.setAuthFeatureInfo({
      title: t('Login ke Quorvane'),
      desc: t('Masuk dengan Google OAuth atau Single Sign-On (SSO) perusahaan untuk mengakses seluruh fitur.'),
    })
    session.setIsAuthRequiredOpen(true)
  }

  return {
    ...shell,
    sidebarWidth: 240,
    isResizingSidebar: false,
    handleSidebarResizeStart: () => {},
    handleSidebarResizeReset: () => {},
    railProps: { ...place, ...shell, unreadCounts: unreadCountsOf(place.channels, 0), currentUser, requireAuth: session.requireAuth, t },
    channelsSidebarProps: { ...place, ...derived, onToggleCollapseSidebar: shell.toggleDesktopSidebarCollapsed, t },
    userDockProps: {
      currentUser,
      currentUserName: people.currentUserName,
      theme,
      setTheme,
      locale,
      setLocale,
      handleLogout: session.handleLogout,
      onOpenLoginDialog,
      t,
    },
    membersSidebarProps: { displayMembers: people.displayMembers, t },
    contentProps: {
      activeChannel,
      filteredMessages: withoutForeign(activeChannel ? (messagesMap[activeChannel.id] ?? []) : []),
      currentUser,
      showMemberList,
      setShowMemberList,
      setIsMobileMembersOpen: shell.setIsMobileMembersOpen,
      handleSendMessage: (text) => {
        session.requireAuth(() => activeChannel && currentUser && sendText(text, activeChannel, currentUser))
      },
      onOpenSidebar: () => shell.setIsMobileChannelsOpen(true),
      onOpenLoginDialog,
      t,
    },
    modalProps: session,
    t,
  }
}
