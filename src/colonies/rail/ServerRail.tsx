/*
 * Builds the app's rail: fixed tiles on top, then a list that holds either friends or colonies,
 * depending on railMode. The source records are turned into one common item shape, so the list
 * below need not know which kind it shows. Selection, mode and the collapsed sidebar belong to the
 * parent; the tiles report clicks through its callbacks.
 */
import { Hexagon, House, type LucideIcon, PanelLeftOpen, Plus, UserRoundPlus, UsersRound } from 'lucide-react'
import { Suspense } from 'react'
import { isUnreadConversation } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony, CurrentUser, Friend, Person } from '@/core/records'
import { AppLogo } from '@/ui/brand/AppLogo'
import { loadLater } from '@/ui/loadLater'
import { useTranslation } from '../texts'
import { buildRailFriendEntries, type RailFriendEntry } from './buildRailFriendEntries'
import { RailList } from './RailList'
import { RailTile } from './RailTile'
import { colonyItem, friendItem, isOpenConversation } from './railItems'
import { railUnreadTotal, totalOf, type UnreadCounts, unreadLabels } from './railUnread'
import { useShownAppIcon } from './useShownAppIcon'

/**
 * Needed for a chosen icon other than the default one; the plain logo stands in while it loads.
 */
const AppIcon = loadLater(async () => (await import('@/ui/brand/AppIcon')).AppIcon)

export type ServerRailProps = {
  /**
   * May contain the home colony, which is filtered out of the list because it has a fixed tile of
   * its own.
   */
  servers: Colony[]
  activeServerId: string
  activeChannelId: string
  unreadCounts: UnreadCounts
  /** Ids of colonies where something was written since. */
  news: string[]
  /**
   * With null, the check for an open conversation gets no user id.
   */
  currentUser: CurrentUser | null
  /** Friends, and whoever one writes with. */
  contacts: Friend[]
  /** Nobody is shown before the friends are here: the faces would change places. */
  areFriendsAwaited: boolean
  /**
   * An unread conversation among these marks the home tile with news, in both modes.
   */
  dmChannels: Channel[]
  people: Person[]
  railMode: 'friends' | 'servers'
  onToggleRailMode(): void
  /**
   * While true, the home tile is not shown as active, even if the home colony is the selected one.
   */
  isAiActive: boolean
  onSelectAiCenter(): void
  onSelectServer(id: string): void
  onSelectFriend(friend: RailFriendEntry): void
  onOpenCreateServer(): void
  onOpenAddFriend(): void
  /**
   * Brings up an extra tile for opening the sidebar again.
   */
  isSidebarCollapsed: boolean
  onToggleCollapseSidebar(): void
}

/** The narrow column at the left edge: the ways home, and one's colonies or friends. */
export function ServerRail(props: ServerRailProps) {
  const { activeServerId, activeChannelId, currentUser, unreadCounts, railMode, isAiActive, onSelectServer } = props
  const { t } = useTranslation()
  const appIcon = useShownAppIcon()
  const isFriendsMode = railMode === 'friends'
  // Picks the folder set and the unread wording further down, so friends and colonies are grouped
  // separately.
  const content = isFriendsMode ? 'friends' : 'colonies'
  // Empty in colony mode, and also while the friends are awaited; the list then has no rows, but
  // the mode and add tiles above it remain.
  const entries = isFriendsMode && !props.areFriendsAwaited ? buildRailFriendEntries(props) : []
  const colonies = props.servers.filter(({ id }) => id !== homeColonyId)
  // In friends mode the mode tile's unread number is worked out from the counts and the entries,
  // in colony mode from these items.
  const items = isFriendsMode ? entries.map((entry) => friendItem(entry, props)) : colonies.map((colony) => colonyItem(colony, props, t))
  // Moves the active mark from the home tile to the friend's. In colony mode there are no entries,
  // so this is false and the home tile keeps the mark during a conversation.
  const isWithFriend = entries.some((entry) => isOpenConversation(entry, activeChannelId, currentUser?.id))

  return (
    <nav id="quorvane-mini-rail" aria-label={t('Colony & teman')} className="flex h-full w-14 flex-col items-center gap-2 pt-2 lg:pt-1">
      <RailTile label="Tovik Agent" isActive={isAiActive} onClick={props.onSelectAiCenter} className="bg-sidebar-accent">
        {appIcon === 'default' ? (
          plainLogo
        ) : (
          <Suspense fallback={plainLogo}>
            <AppIcon iconId={appIcon} rounded="rounded-tile" />
          </Suspense>
        )}
      </RailTile>
      <RailTile
        label={t('Hub Fitur & Pesan Langsung')}
        isActive={activeServerId === homeColonyId && !isAiActive && !isWithFriend}
        unread={unreadCounts[homeColonyId]}
        unreadLabel="{{count}} notifikasi"
        news={props.dmChannels.some(isUnreadConversation) && t('Belum dibaca')}
        onClick={() => onSelectServer(homeColonyId)}
        className="bg-sidebar-accent"
      >
        <RailIcon icon={House} />
      </RailTile>
      {props.isSidebarCollapsed && (
        <RailTile
          label={t('Buka Sidebar (Ctrl+B)')}
          hint={
            <>
              {t('Buka Sidebar')} <kbd className="ml-1 text-quiet">Ctrl+B</kbd>
            </>
          }
          className={plain}
          onClick={props.onToggleCollapseSidebar}
        >
          <RailIcon icon={PanelLeftOpen} />
        </RailTile>
      )}
      <RailList content={content} items={items}>
        <RailTile
          label={t(isFriendsMode ? 'Mode Teman. Klik untuk ganti ke Mode Colony' : 'Mode Colony. Klik untuk ganti ke Mode Teman')}
          hint={t(isFriendsMode ? 'Mode: Teman (Klik untuk Mode Colony)' : 'Mode: Colony (Klik untuk Mode Teman)')}
          unread={isFriendsMode ? railUnreadTotal(unreadCounts, entries) : totalOf(items)}
          unreadLabel={unreadLabels[content]}
          news={items.some(({ hasNews }) => hasNews) && t('Belum dibaca')}
          className={plain}
          onClick={props.onToggleRailMode}
        >
          <RailIcon icon={isFriendsMode ? UsersRound : Hexagon} />
        </RailTile>
        <RailTile
          label={t(isFriendsMode ? 'Tambah Teman Baru' : 'Buat Colony Baru')}
          className={plain}
          onClick={isFriendsMode ? props.onOpenAddFriend : props.onOpenCreateServer}
        >
          <RailIcon icon={isFriendsMode ? UserRoundPlus : Plus} />
        </RailTile>
      </RailList>
    </nav>
  )
}

/**
 * One element for both the default icon and the loading fallback, so the two look the same.
 */
const plainLogo = <AppLogo size={26} />
/**
 * For the tiles that act on the rail or sidebar; the fixed tiles above them have a filled
 * background instead.
 */
const plain = 'text-quiet hover:bg-press hover:text-foreground'

/**
 * The prop is renamed to Icon because JSX takes a lower-case name for an HTML tag. The picture is
 * hidden from screen readers, as the tile's label already names the button.
 */
const RailIcon = ({ icon: Icon }: { icon: LucideIcon }) => <Icon aria-hidden className="size-4.75" strokeWidth={1.75} />
