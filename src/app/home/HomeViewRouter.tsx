import type { MainContentProps } from '../layout/regions/MainContent'
import { HomeOverview } from './HomeOverview'

/** What the main area shows while no channel is open. */
export function HomeViewRouter(props: MainContentProps) {
  const { colonies, dmChannels, currentUser, setActiveColonyId, setActiveChannelId, onOpenSidebar, onOpenLoginDialog, t } = props
  const openColony = (id: string) => {
    setActiveColonyId(id)
    setActiveChannelId('')
  }
  return (
    <HomeOverview
      colonies={colonies}
      dmChannels={dmChannels}
      currentUser={currentUser}
      onOpenColony={openColony}
      onOpenConversation={setActiveChannelId}
      onOpenSidebar={onOpenSidebar}
      onOpenLoginDialog={onOpenLoginDialog}
      t={t}
    />
  )
}
