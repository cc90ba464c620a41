/*
 * Puts the sign-in check and the colony rights between the sidebar's buttons and the dialogs they
 * open. The parent passes plain setters, and this panel turns them into the callbacks that
 * `ChannelsSidebar` expects, handing the action to `requireAuth` along with a translated title and
 * reason where there is one.
 */
import { ChannelsSidebar, type ChannelsSidebarProps } from '@/chat/sidebar/ChannelsSidebar'
import { useOwnRights } from '@/core/ownRights'
import { beginColony } from '../../beginColony'
import { administrationPages } from '../../dialogs/administrationPages'
import { useTranslation } from '../../texts'

/**
 * Props that the parent's bundle may not carry, because they are set here. `onOpenCreateChannel`
 * is not among them: the parent still supplies it and the panel wraps it.
 */
type Bound =
  | 'onOpenCreateColony'
  | 'onOpenInvite'
  | 'onOpenServerSettings'
  | 'administration'
  | 'onOpenDmSearch'
  | 'onOpenCreateGroupDm'
  | 'onItemClick'

export type ChannelsSidebarPanelProps = Omit<ChannelsSidebarProps, Bound> & {
  openColonySettings(section: string): void
  setIsInviteOpen(isOpen: boolean): void
  setIsDmSearchOpen(isOpen: boolean): void
  setDmSearchQuery(query: string): void
  setIsCreateGroupDmOpen(isOpen: boolean): void
}

/** The lists beside the page. Whatever opens a dialog from here asks for a sign-in first. */
export function ChannelsSidebarPanel(props: ChannelsSidebarPanelProps & { onItemClick?(): void }) {
  // One by one: `props` is another object at every change, and with it every row would be drawn anew.
  const { requireAuth, setIsDmSearchOpen, setDmSearchQuery, setIsCreateGroupDmOpen } = props
  const { setIsInviteOpen, openColonySettings, onOpenCreateChannel } = props
  const { t } = useTranslation()
  const may = useOwnRights()
  // Passed on just for those who hold the `invite` right; for others the sidebar gets undefined in
  // its place.
  const invite = () => requireAuth(() => setIsInviteOpen(true), t('Undang Teman'), t('Masuk untuk membagikan tautan undangan colony.'))
  const searchConversations = () => {
    // The query is emptied first, so the dialog does not open with the words of an earlier search.
    // Both steps wait inside `open` and run when `requireAuth` calls it.
    const open = () => {
      setDmSearchQuery('')
      setIsDmSearchOpen(true)
    }
    requireAuth(open, t('Cari Percakapan'), t('Masuk ke Quorvane untuk memulai obrolan langsung.'))
  }
  // The spread has to come first. If it came last, the parent's bare `onOpenCreateChannel` would
  // replace the wrapped one and skip the sign-in.
  return (
    <ChannelsSidebar
      {...props}
      onOpenDmSearch={searchConversations}
      onOpenCreateGroupDm={() =>
        requireAuth(() => setIsCreateGroupDmOpen(true), t('Buat Grup'), t('Masuk ke Quorvane untuk membuat obrolan grup.'))
      }
      administration={administrationPages}
      onOpenServerSettings={(section) => requireAuth(() => openColonySettings(section))}
      onOpenCreateColony={() => beginColony(requireAuth, t)}
      onOpenInvite={may('invite') ? invite : undefined}
      onOpenCreateChannel={(...place) =>
        requireAuth(
          () => onOpenCreateChannel(...place),
          t('Buat Saluran'),
          t('Masuk ke Quorvane untuk membuat saluran obrolan atau panggilan suara.'),
        )
      }
    />
  )
}
