import { MessageRequestsView } from '@/inbox/requests/MessageRequestsView'
import type { MainContentProps } from '../layout/regions/MainContentProps'

export default function MessageRequestsPanel({ home, onOpenSidebar }: MainContentProps) {
  const { requests, arrival, refetch, handleAccept, handleIgnore, handleSpam } = home.messageRequests
  return (
    <MessageRequestsView
      requests={requests}
      arrival={arrival}
      onAccept={handleAccept}
      onIgnore={handleIgnore}
      onReportSpam={handleSpam}
      onLook={refetch}
      onOpenSidebar={onOpenSidebar}
    />
  )
}
