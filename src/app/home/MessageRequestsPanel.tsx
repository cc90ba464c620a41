/*
 * Draws the message requests kept in the home state and passes the three answers on from the main
 * area's props.
 */
import { MessageRequestsView } from '@/inbox/requests/MessageRequestsView'
import type { MainContentProps } from '../layout/regions/MainContentProps'

export default function MessageRequestsPanel({ home, onOpenSidebar, ...answers }: MainContentProps) {
  // `refetch` goes down as `onLook`, so the view decides when to ask again.
  const { requests, arrival, refetch } = home.messageRequests
  return (
    <MessageRequestsView
      requests={requests}
      arrival={arrival}
      onAccept={answers.handleAcceptMessageRequest}
      onIgnore={answers.handleIgnoreMessageRequest}
      onReportSpam={answers.handleSpamMessageRequest}
      onLook={refetch}
      onOpenSidebar={onOpenSidebar}
    />
  )
}
