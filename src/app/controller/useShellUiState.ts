/*
 * Holds the state of the screen's frame and hands it out with the functions that change it. The
 * rail's mode and the sidebar's fold are read from storage at the start and written back on
 * change; the rest lasts as long as the hook is mounted. Window events move the channel drawer,
 * and a key shortcut folds the sidebar.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import { listen } from '@/core/windowEvents'
import { isTyping } from '@/ui/isTyping'
import { BREAKPOINTS } from '@/ui/tokens'
import type { Translate } from '@/ui/translation/translate'
import { readPlace } from '../address'
import type { HomeView } from '../homeViews'

type RailMode = 'friends' | 'servers'

type Input = {
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  t: Translate
}

/**
 * Anything but 'servers' in storage, including nothing at all, gives the friends' mode.
 */
const readRailMode = (): RailMode => (readItem('quorvane_rail_mode') === 'servers' ? 'servers' : 'friends')

/** An open conversation belongs to the friends' page. */
function firstHomeView(): HomeView {
  // A home view named in the address wins. Without one, the home colony with a channel gives
  // 'friends', and everything else 'ai'.
  const { homeView, colonyId, channelId } = readPlace()
  return homeView ?? (colonyId === homeColonyId && channelId ? 'friends' : 'ai')
}

/** The frame of the screen: home view, drawers, the sidebar's fold, the rail's mode. */
export function useShellUiState({ setActiveColonyId, setActiveChannelId, t }: Input) {
  const [homeView, setHomeView] = useState<HomeView | null>(firstHomeView)
  const [railMode, setRailMode] = useState(readRailMode)
  const [collapsedCategories, setCollapsedCategories] = useState<Record<string, boolean>>({})
  const [isMobileChannelsOpen, setIsMobileChannelsOpen] = useState(false)
  const [isMobileMembersOpen, setIsMobileMembersOpen] = useState(false)
  const [isDesktopSidebarCollapsed, collapseDesktopSidebar] = useState(() => readItem('quorvane_desktop_sidebar_collapsed'))

  const [showMemberList, setShowMemberList] = useState(false)

  // State and storage change together, so the fold survives a reload; callers go through here
  // rather than through the bare state setter.
  const setIsDesktopSidebarCollapsed = (isCollapsed: boolean) => {
    collapseDesktopSidebar(isCollapsed)
    writeItem('quorvane_desktop_sidebar_collapsed', isCollapsed)
  }
  const toggleDesktopSidebarCollapsed = () => setIsDesktopSidebarCollapsed(!isDesktopSidebarCollapsed)

  /** Brings the channels back: beside the main area, or in a drawer where there is no room. */
  const openSidebar = () => {
    // Both steps may apply: on a narrow window a folded sidebar is unfolded and the drawer opens
    // as well.
    if (isDesktopSidebarCollapsed) setIsDesktopSidebarCollapsed(false)
    if (window.innerWidth < BREAKPOINTS.TABLET) setIsMobileChannelsOpen(true)
  }

  const handleToggleRailMode = () => {
    const mode = railMode === 'servers' ? 'friends' : 'servers'
    setRailMode(mode)
    writeItem('quorvane_rail_mode', mode)
    // Switching the mode also leaves the open channel. Were its id kept, the home view chosen
    // below would not match the place.
    setActiveColonyId(homeColonyId)
    setActiveChannelId('')
    setHomeView(mode === 'friends' ? 'friends' : 'colonies')
    toast.info(t(mode === 'friends' ? 'Beralih ke Mode Teman' : 'Beralih ke Mode Colony'))
  }

  /** Whoever founds or joins a colony must find it there. */
  const showColoniesInRail = () => {
    // Unlike the toggle, this leaves the open colony, channel and home view alone.
    setRailMode('servers')
    writeItem('quorvane_rail_mode', 'servers')
  }

  const onKey = useEffectEvent((event: KeyboardEvent) => {
    // Ctrl+B or Cmd+B counts, with Caps Lock too. While somebody types, the keys keep their usual
    // effect, as preventDefault comes after this check.
    if (!(event.ctrlKey || event.metaKey) || event.key.toLowerCase() !== 'b' || isTyping(event.target)) return
    event.preventDefault()
    toggleDesktopSidebarCollapsed()
  })
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => onKey(event)
    window.addEventListener('keydown', onKeyDown)
    return () => window.removeEventListener('keydown', onKeyDown)
  }, [])
  // The listener is registered once, so it flips the latest value instead of one remembered from
  // the first render.
  useEffect(() => listen('quorvane_toggle_mobile_channels', () => setIsMobileChannelsOpen((isOpen) => !isOpen)), [])
  useEffect(() => listen('quorvane_close_mobile_channels', () => setIsMobileChannelsOpen(false)), [])

  return {
    homeView,
    setHomeView,
    railMode,
    showColoniesInRail,
    handleToggleRailMode,
    collapsedCategories,
    setCollapsedCategories,
    isMobileChannelsOpen,
    setIsMobileChannelsOpen,
    isMobileMembersOpen,
    setIsMobileMembersOpen,
    isDesktopSidebarCollapsed,
    toggleDesktopSidebarCollapsed,
    openSidebar,
    showMemberList,
    setShowMemberList,
  }
}
