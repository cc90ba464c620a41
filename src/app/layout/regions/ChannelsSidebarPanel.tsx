import { AtSign, PanelLeftClose, Plus, Search, UsersRound } from 'lucide-react'
import { AiSessionsSidebar } from '@/assistant/sessions/AiSessionsSidebar'
import { channelIcons } from '@/chat/header/channelIcons'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony, CurrentUser, Person } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { HubIcon } from '@/ui/people/HubIcon'
import type { Translate } from '@/ui/translation/translate'
import type { Setter } from '../../controller/Setter'
import type { RequireAuth } from '../../controller/useDirectMessages'
import type { HomeView } from '../../homeViews'

export type ChannelsSidebarPanelProps = {
  currentUser: CurrentUser | null
  requireAuth: RequireAuth
  isHome: boolean
  activeColony: Colony | undefined
  channels: Channel[]
  colonyChannels: Channel[]
  dmChannels: Channel[]
  activeChannelId: string
  setActiveChannelId(id: string): void
  setColonies: Setter<Colony[]>
  activeCallChannelId: string | null
  setActiveCallChannelId(id: string | null): void
  activeCallCounts: Record<string, number>
  homeView: HomeView | null
  setHomeView(view: HomeView): void
  collapsedCategories: Record<string, boolean>
  setCollapsedCategories: Setter<Record<string, boolean>>
  allKnownMembers: Person[]
  onCloseDM(channelId: string): void
  onToggleCollapseSidebar(): void
  setIsCreateChannelOpen(isOpen: boolean): void
  setIsDmSearchOpen(isOpen: boolean): void
  t: Translate
}

export function ChannelsSidebarPanel(props: ChannelsSidebarPanelProps & { onItemClick?(): void }) {
  const { isHome, activeColony, colonyChannels, dmChannels, activeChannelId, setActiveChannelId, onToggleCollapseSidebar, onItemClick, t } =
    props
  if (isHome && !activeChannelId && (props.homeView ?? 'ai') === 'ai') {
    return (
      <AiSessionsSidebar
        currentUser={props.currentUser}
        requireAuth={props.requireAuth}
        onToggleCollapseSidebar={onToggleCollapseSidebar}
      />
    )
  }
  const channels = isHome ? dmChannels : colonyChannels
  const open = (id: string) => {
    setActiveChannelId(id)
    onItemClick?.()
  }
  return (
    <aside className="flex h-full min-h-0 flex-col">
      <header className="flex h-12 shrink-0 items-center gap-2 pr-2 pl-3">
        {activeColony && activeColony.id !== homeColonyId && (
          <span className="grid size-6 shrink-0 place-items-center overflow-hidden rounded-lg">
            <HubIcon hub={activeColony} className="rounded-lg text-3xs" />
          </span>
        )}
        <h2 className="min-w-0 flex-1 truncate text-sm font-bold">{isHome ? t('Pesan Langsung') : activeColony?.name}</h2>
        <StartButton {...props} />
        <IconButton icon={PanelLeftClose} label={t('Tutup Sidebar')} className="hidden lg:flex" onClick={onToggleCollapseSidebar} />
      </header>
      <ul className="min-h-0 flex-1 space-y-px overflow-y-auto px-1 pb-4 lg:pr-2">
        {channels.map((channel) => (
          <li key={channel.id}>
            <ChannelRow channel={channel} isActive={channel.id === activeChannelId} onOpen={open} />
          </li>
        ))}
      </ul>
    </aside>
  )
}

/** The way to a new conversation, or to a new channel. */
function StartButton({ isHome, requireAuth, setIsDmSearchOpen, setIsCreateChannelOpen, t }: ChannelsSidebarPanelProps) {
  const searchConversations = () =>
    requireAuth(() => setIsDmSearchOpen(true), t('Cari Percakapan'), t('Masuk ke Quorvane untuk memulai obrolan langsung.'))
  const createChannel = () =>
    requireAuth(
      () => setIsCreateChannelOpen(true),
      t('Buat Saluran'),
      t('Masuk ke Quorvane untuk membuat saluran obrolan atau panggilan suara.'),
    )
  return isHome ? (
    <IconButton icon={Search} label={t('Cari Percakapan')} onClick={searchConversations} />
  ) : (
    <IconButton icon={Plus} label={t('Buat Saluran')} onClick={createChannel} />
  )
}

type ChannelRowProps = { channel: Channel; isActive: boolean; onOpen(id: string): void }

function ChannelRow({ channel, isActive, onOpen }: ChannelRowProps) {
  const Icon = channel.isGroupDm ? UsersRound : channel.isDirectMessage ? AtSign : channelIcons[channel.type ?? 'text']
  const isUnread = (channel.unreadCount ?? 0) > 0
  return (
    <button
      type="button"
      aria-current={isActive || undefined}
      onClick={() => onOpen(channel.id)}
      className={mergeClassNames(
        'flex h-9 w-full items-center gap-2 rounded-md px-2 text-left text-sm font-medium text-quiet transition-colors hover:bg-hover lg:h-7.5 pointer-coarse:h-11',
        isUnread && 'font-semibold text-foreground',
        isActive && 'bg-accent font-semibold text-accent-foreground hover:bg-accent',
      )}
    >
      <Icon aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
      <span className="min-w-0 flex-1 truncate">{channel.name}</span>
      {isUnread && !isActive && <span className="mr-1.25 size-1.5 shrink-0 rounded-full bg-foreground" />}
    </button>
  )
}
