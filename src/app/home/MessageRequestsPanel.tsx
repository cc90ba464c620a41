import { MessageRequestsView } from '@/inbox/requests/MessageRequestsView'
import type { MainContentProps } from '../layout/regions/MainContent'

export default function MessageRequestsPanel({ home, onOpenSidebar }: MainContentProps) {
  const { requests, refetch, handleAccept, handleIgnore, handleSpam } = home.messageRequests
  return (
    <MessageRequestsView
      requests={requests}
      onAccept={handleAccept}
      onIgnore={handleIgnore}
      onReportSpam={handleSpam}
      onLook={refetch}
      onOpenSidebar={onOpenSidebar}
    />
  )
}
