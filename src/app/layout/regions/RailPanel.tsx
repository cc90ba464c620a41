import { House, type LucideIcon, PanelLeftOpen } from 'lucide-react'
import type { ReactNode } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony, CurrentUser, Person } from '@/core/records'
import { AppLogo } from '@/ui/brand/AppLogo'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { HubIcon } from '@/ui/people/HubIcon'
import { Tooltip } from '@/ui/Tooltip'
import type { Translate } from '@/ui/translation/translate'
import { formatUnreadCount } from '@/ui/unreadCount'
import type { UnreadCounts } from '../../controller/unreadCounts'
import type { Peer, RequireAuth } from '../../controller/useDirectMessages'
import type { RailMode } from '../../controller/useShellUiState'
import type { HomeView } from '../../homeViews'

export type RailPanelProps = {
  colonies: Colony[]
  activeColonyId: string
  setActiveColonyId(id: string): void
  channels: Channel[]
  dmChannels: Channel[]
  activeChannelId: string
  setActiveChannelId(id: string): void
  unreadCounts: UnreadCounts
  currentUser: CurrentUser | null
  requireAuth: RequireAuth
  members: Person[]
  railMode: RailMode
  onToggleRailMode(): void
  homeView: HomeView | null
  setHomeView(view: HomeView): void
  goToHomeView(view: HomeView): void
  handleStartDM(peer: Peer): void
  isSidebarCollapsed: boolean
  onToggleCollapseSidebar(): void
  t: Translate
}

export function RailPanel(props: RailPanelProps) {
  const { colonies, activeColonyId, activeChannelId, homeView, unreadCounts, requireAuth, t } = props
  const isAtHome = activeColonyId === homeColonyId
  const isAiActive = isAtHome && !activeChannelId && (homeView ?? 'ai') === 'ai'

  const openColony = (id: string) => {
    const open = () => {
      props.setActiveColonyId(id)
      props.setActiveChannelId('') // its first channel
    }
    requireAuth(open, t('Akses Colony'), t('Masuk ke Quorvane untuk mengakses saluran dan mengobrol di colony ini.'))
  }

  return (
    <nav id="quorvane-mini-rail" className="flex h-full w-14 flex-col items-center gap-2 overflow-y-auto pt-1 pb-18 no-scrollbar">
      <Tile label="Tovik Agent" isActive={isAiActive} onClick={() => props.goToHomeView('ai')} className="bg-sidebar-accent">
        <AppLogo size={24} />
      </Tile>
      <Tile
        label={t('Hub Fitur & Pesan Langsung')}
        isActive={isAtHome && !isAiActive}
        unread={unreadCounts[homeColonyId]}
        onClick={() => props.goToHomeView('apps')}
        className="bg-sidebar-accent"
      >
        <RailIcon icon={House} />
      </Tile>
      {props.isSidebarCollapsed && (
        <Tile label={t('Buka Sidebar')} isActive={false} className="text-quiet" onClick={props.onToggleCollapseSidebar}>
          <RailIcon icon={PanelLeftOpen} />
        </Tile>
      )}
      <hr className="my-0.5 w-6 shrink-0 border-sidebar-border" />
      {colonies
        .filter(({ id }) => id !== homeColonyId)
        .map((colony) => (
          <Tile
            key={colony.id}
            label={colony.name}
            isActive={colony.id === activeColonyId}
            unread={unreadCounts[colony.id] ?? colony.unreadCount}
            onClick={() => openColony(colony.id)}
            className="bg-sidebar-accent"
          >
            <HubIcon hub={colony} />
          </Tile>
        ))}
    </nav>
  )
}

const RailIcon = ({ icon: Icon }: { icon: LucideIcon }) => <Icon aria-hidden className="size-5" strokeWidth={1.75} />

type TileProps = { label: string; isActive: boolean; unread?: number; className?: string; onClick(): void; children: ReactNode }

function Tile({ label, isActive, unread = 0, className, onClick, children }: TileProps) {
  return (
    <div className="group relative grid h-10 w-14 shrink-0 place-items-center">
      <span
        className={mergeClassNames(
          'absolute left-0 w-0.75 rounded-r-sm bg-foreground transition-[height] duration-120',
          isActive ? 'h-8' : unread > 0 ? 'h-2 group-hover:h-4' : 'h-0 group-hover:h-4',
        )}
      />
      <Tooltip label={label} side="right" delay={150}>
        <button
          type="button"
          aria-label={label}
          aria-current={isActive || undefined}
          onClick={onClick}
          className={mergeClassNames('grid size-10 place-items-center overflow-hidden rounded-tile', className)}
        >
          {children}
        </button>
      </Tooltip>
      {unread > 0 && (
        <span className="pointer-events-none absolute right-1.25 -bottom-0.75 min-w-4 rounded-full bg-alert px-1.25 text-center text-2xs font-bold text-white tabular-nums ring-[2.5px] ring-sidebar">
          {formatUnreadCount(unread)}
        </span>
      )}
    </div>
  )
}
