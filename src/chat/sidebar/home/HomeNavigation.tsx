import { Calendar, CircleCheckBig, Compass, Hexagon, type LucideIcon, Mail, Trophy, Users } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { useTranslation } from '../../texts'
import { CountBadge } from '../SidebarBadges'
import { SidebarRow } from '../SidebarRow'

const groups = [
  [
    { page: 'apps', label: 'Halaman Aplikasi', icon: Compass },
    { page: 'colonies', label: 'Colony', icon: Hexagon },
    { page: 'calendar', label: 'Kalender', icon: Calendar },
    { page: 'assignments', label: 'Tugas Saya', icon: CircleCheckBig },
  ],
  [
    { page: 'friends', label: 'Halaman Teman', icon: Users },
    { page: 'message-requests', label: 'Permintaan Pesan', icon: Mail },
    { page: 'quests', label: 'Quests', icon: Trophy },
  ],
] as const

export type HomePage = (typeof groups)[number][number]['page']

type Entry = { page: HomePage; label: KnownText; icon: LucideIcon }

type HomeNavigationProps = {
  /** None while a conversation is open. */
  activePage: string | null
  /** How many wait there. */
  badges: Partial<Record<HomePage, number>>
  onOpen(page: HomePage): void
}

export function HomeNavigation({ activePage, badges, onOpen }: HomeNavigationProps) {
  const { t } = useTranslation()
  const renderEntry = ({ page, label, icon: Icon }: Entry) => (
    <SidebarRow
      key={page}
      icon={<Icon aria-hidden strokeWidth={1.75} />}
      name={t(label)}
      isActive={page === activePage}
      badge={<CountBadge count={badges[page]} />}
      onClick={() => onOpen(page)}
    />
  )
  return (
    <nav aria-label={t('Halaman')} className="space-y-px">
      {groups[0].map(renderEntry)}
      <hr className="mx-2 my-2 border-line" />
      {groups[1].map(renderEntry)}
    </nav>
  )
}
