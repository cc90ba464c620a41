/*
 * Connects the friends state to its view and opens the conversation search for a signed-in user.
 */
import { FriendsView } from '@/inbox/friends/FriendsView'
import type { MainContentProps } from '../layout/regions/MainContentProps'
import { useTranslation } from '../texts'

export default function FriendsPagePanel({ home, conversationDialogs, requireAuth, ...props }: MainContentProps) {
  const { t } = useTranslation()
  // These two setters are taken out because the view receives them under other names; the rest of
  // the state is spread and must match the view's props.
  const { setFriendsTab, setFriendsSearchQuery, ...friends } = home.friends
  // The query is cleared before the dialog opens, so an earlier search does not come back with its
  // old results.
  const searchConversations = () => {
    conversationDialogs.setDmSearchQuery('')
    conversationDialogs.setIsDmSearchOpen(true)
  }
  return (
    <FriendsView
      {...friends}
      onTabChange={setFriendsTab}
      onSearchChange={setFriendsSearchQuery}
      currentUser={props.currentUser}
      people={props.people}
      requireAuth={requireAuth}
      onStartDM={props.handleStartDM}
      onOpenDmSearch={() => requireAuth(searchConversations, t('Cari Percakapan'), t('Masuk ke Quorvane untuk memulai obrolan langsung.'))}
      onOpenSidebar={props.onOpenSidebar}
    />
  )
}
