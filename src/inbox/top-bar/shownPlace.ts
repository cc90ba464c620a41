/*
 * Works out the title and icon that name the place a person is in. shownPlace is a pure function
 * that tries the candidates in a fixed order: the colony's channel, the colony, the chosen page of
 * home, and last a conversation by its own name. Titles marked isProper are shown as they are, the
 * others are keys for translation.
 */
import {
  AtSign,
  Bell,
  Calendar,
  CircleCheckBig,
  Hash,
  Hexagon,
  LayoutGrid,
  type LucideIcon,
  Mail,
  Phone,
  Radio,
  SquareKanban,
  Trophy,
  Users,
  Volume2,
} from 'lucide-react'
import type { HomeView } from '@/core/HomeView'
import type { KnownText } from '@/core/KnownText'
import type { Channel, Colony } from '@/core/records'

type ShownView = HomeView | 'servers' // as older versions called the colonies

export type Place = {
  activeColony: Colony | undefined
  activeChannel: Channel | undefined
  isHome: boolean
  homeView: ShownView | null
}

/** A proper name reads the same in every language. Without an icon a colony shows its first letter. */
export type ShownPlace = ({ title: string; isProper: true } | { title: KnownText; isProper?: false }) & {
  /**
   * The two strings are no components, so whoever draws the icon has to tell them apart from a
   * LucideIcon first.
   */
  icon?: LucideIcon | 'tovik' | 'colony'
}

/**
 * The full Record makes the compiler demand an entry for each new view; shownPlace indexes it
 * without a fallback.
 */
const pages: Record<ShownView, ShownPlace> = {
  ai: { title: 'Tovik Agent', isProper: true, icon: 'tovik' },
  friends: { title: 'Teman', icon: Users },
  apps: { title: 'Halaman Aplikasi', icon: LayoutGrid },
  colonies: { title: 'Colony', icon: Hexagon },
  servers: { title: 'Colony', icon: Hexagon },
  quests: { title: 'Quests', icon: Trophy },
  calendar: { title: 'Kalender', icon: Calendar },
  assignments: { title: 'Tugas Saya', icon: CircleCheckBig },
  calls: { title: 'Panggilan', icon: Phone },
  'message-requests': { title: 'Permintaan Pesan', icon: Mail },
  notifications: { title: 'Notifikasi', icon: Bell },
}

/**
 * Partial, so that a lookup may be undefined and the fallback in iconOf stays required.
 */
const channelIcons: Partial<Record<string, LucideIcon>> = { voice: Volume2, stage: Radio, kanban: SquareKanban }

/**
 * Conversations are recognised before the type is looked at, by flag, id prefix or category, since
 * any one of them may be missing. 'gdm-1' gives Users, 'dm-a-b' gives AtSign.
 */
function iconOf({ id, isGroupDm, isDirectMessage, category, type = 'text' }: Channel): LucideIcon {
  if (isGroupDm || id.startsWith('gdm-')) return Users
  if (isDirectMessage || id.startsWith('dm-') || category === 'DIRECT MESSAGES') return AtSign
  return channelIcons[type] ?? Hash
}

/** Where the person is. At home the page that was chosen last names the place, also while a conversation is open. */
export function shownPlace({ activeColony, activeChannel, isHome, homeView }: Place): ShownPlace {
  const channel: ShownPlace | undefined = activeChannel && { title: activeChannel.name, isProper: true, icon: iconOf(activeChannel) }
  // Comes before homeView, which may still hold a page while a colony is open.
  if (activeColony && !isHome) {
    if (channel) return channel
    return activeColony.name ? { title: activeColony.name, isProper: true, icon: 'colony' } : { title: 'Server', icon: 'colony' }
  }
  if (homeView) return pages[homeView]
  if (isHome && !activeChannel) return pages.ai
  // The last title is reached only away from home, with no colony, page or channel.
  return channel ?? { title: 'Quorvane', isProper: true }
}
