/*
 * Gives the colony rail its actions: each tile leads to a home view, a colony, a conversation or a
 * dialog. Colonies and adding a friend pass through `requireAuth`, which receives the action
 * together with a title and a reason to show. The remaining props go to `ServerRail` as they came.
 */
import type { RailFriendEntry } from '@/colonies/rail/buildRailFriendEntries'
import { ServerRail, type ServerRailProps } from '@/colonies/rail/ServerRail'
import { homeColonyId } from '@/core/localCache'
import type { RequireAuth } from '@/core/session/RequireAuth'
import type { Peer } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { beginColony } from '../../beginColony'
import type { HomeView } from '../../homeViews'
import { useTranslation } from '../../texts'

/**
 * These six are set below, after `{...props}`, so they would win over a caller's values. Leaving
 * them out of the type keeps a caller from passing them in vain.
 */
type Bound = 'isAiActive' | 'onSelectAiCenter' | 'onSelectServer' | 'onSelectFriend' | 'onOpenCreateServer' | 'onOpenAddFriend'

export type RailPanelProps = Omit<ServerRailProps, Bound> & {
  homeView: HomeView | null
  setHomeView(view: HomeView | null): void
  goToHomeView(view: HomeView): void
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  handleStartDM(peer: Peer): void
  requireAuth: RequireAuth
}

/** The rail, and where its tiles lead. */
export function RailPanel(props: RailPanelProps) {
  const { activeServerId, activeChannelId, homeView, goToHomeView, setActiveColonyId, setActiveChannelId, requireAuth } = props
  const { t } = useTranslation()

  const openColony = (id: string) => {
    // Home is no colony to sign in for, so it returns before `requireAuth`.
    if (id === homeColonyId) return goToHomeView('apps')
    // Both ids change together, or the channel of the previous colony would stay selected in the
    // new one.
    const open = () => {
      setActiveColonyId(id)
      setActiveChannelId('') // its first channel
    }
    requireAuth(open, t('Akses Colony'), t('Masuk ke Quorvane untuk mengakses saluran dan mengobrol di colony ini.'))
  }

  /** One that exists already names the place itself, whatever page was open before. */
  const openConversation = (friend: RailFriendEntry) => {
    // A friend whose `dmChannelId` isn't among `dmChannels` leaves the home view as
    // `handleStartDM` left it.
    props.handleStartDM(friend)
    if (props.dmChannels.some(({ id }) => id === friend.dmChannelId)) props.setHomeView(null)
  }

  // A `homeView` of null counts as 'ai'. At home without a channel, null lights the assistant's
  // tile and 'apps' doesn't; an open channel puts it out in either case.
  return (
    <ServerRail
      {...props}
      isAiActive={activeServerId === homeColonyId && !activeChannelId && (homeView ?? 'ai') === 'ai'}
      onSelectAiCenter={() => goToHomeView('ai')}
      onSelectServer={openColony}
      onSelectFriend={openConversation}
      onOpenCreateServer={() => beginColony(requireAuth, t)}
      onOpenAddFriend={() =>
        requireAuth(
          () => announce('quorvane_open_add_friend'),
          t('Tambah Teman Baru'),
          t('Masuk ke Quorvane untuk menambahkan teman baru.'),
        )
      }
    />
  )
}
