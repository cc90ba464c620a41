/*
 * Renders the ways to the home pages as two groups with a line between them. A single record
 * describes the pages, and both groups are filtered from it. The caller decides which page is
 * active and how many requests wait, and learns of a click through `onOpen`.
 */
import { Calendar, CircleCheckBig, Compass, Hexagon, type LucideIcon, Mail, Trophy, Users } from 'lucide-react'
import type { HomeView } from '@/core/HomeView'
import type { KnownText } from '@/core/KnownText'
import { useTranslation } from '../../texts'
import { CountBadge } from '../SidebarBadges'
import { SidebarRow } from '../SidebarRow'

/** These have a way in of their own: the assistant in the rail, the others in the inbox. */
type PageElsewhere = 'ai' | 'calls' | 'notifications'
export type HomePage = Exclude<HomeView, PageElsewhere>

/**
 * `isWithPeople` puts a page into the group below the line.
 */
type Entry = { label: KnownText; icon: LucideIcon; isWithPeople?: boolean }

/**
 * The record type demands an entry for every page: a new `HomeView` doesn't compile until it is
 * described here or excluded above.
 */
const entries: Record<HomePage, Entry> = {
  apps: { label: 'Halaman Aplikasi', icon: Compass },
  colonies: { label: 'Colony', icon: Hexagon },
  calendar: { label: 'Kalender', icon: Calendar },
  assignments: { label: 'Tugas Saya', icon: CircleCheckBig },
  friends: { label: 'Teman', icon: Users, isWithPeople: true },
  'message-requests': { label: 'Permintaan Pesan', icon: Mail, isWithPeople: true },
  quests: { label: 'Quests', icon: Trophy, isWithPeople: true },
}
/**
 * `Object.keys` returns these keys in the order they are written, which is therefore the order on
 * screen within each group. It is typed as `string[]`, hence the cast.
 */
const pages = Object.keys(entries) as HomePage[]

type HomeNavigationProps = {
  /** None while a conversation is open. */
  activePage: string | null
  /** How many requests wait there. */
  badges: Partial<Record<HomePage, number>>
  onOpen(page: HomePage): void
}

export function HomeNavigation({ activePage, badges, onOpen }: HomeNavigationProps) {
  const { t } = useTranslation()
  const renderEntry = (page: HomePage) => {
    // `Icon` needs its capital: JSX takes a lowercase name for an HTML element.
    const { label, icon: Icon } = entries[page]
    return (
      <SidebarRow
        key={page}
        icon={<Icon aria-hidden strokeWidth={1.75} />}
        name={t(label)}
        isActive={page === activePage}
        badge={<CountBadge count={badges[page]} label="{{count}} permintaan" />}
        onClick={() => onOpen(page)}
      />
    )
  }
  return (
    <nav aria-label={t('Halaman')} className="space-y-px">
      {pages.filter((page) => !entries[page].isWithPeople).map(renderEntry)}
      <hr className="mx-2 my-2 border-line" />
      {pages.filter((page) => entries[page].isWithPeople).map(renderEntry)}
    </nav>
  )
}
