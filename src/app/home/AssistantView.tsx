/*
 * Feeds the assistant's command center with the user's colonies, channels and people, and sends
 * the messages it writes. Messages to a channel and to a person both end in sendFor, which rejects
 * when nothing was sent, so the command center can tell failure from waiting. Opening apps and
 * launching activities go out as window events.
 */
import { AiCommandCenter } from '@/assistant/command-center/AiCommandCenter'
import { useTakenCorner } from '@/calls/floating/useCallHasRow'
import { buildDmChannelId } from '@/core/people'
import type { CurrentUser } from '@/core/records'
import { senderOf } from '@/core/senderOf'
import { isRefused } from '@/core/services/answers'
import { messagesApi } from '@/core/services/messagesApi'
import { announce } from '@/core/windowEvents'
import type { MainContentProps } from '../layout/regions/MainContentProps'

/** Answers whether the message is out or still waits; one that the service refused, or that has no receiver, must fail. */
async function sendFor(user: CurrentUser | null, channelId: string | undefined, content: string, clientId: string): Promise<boolean> {
  // Without a user or a channel id no request is made, and the undefined result fails on the next
  // line like a refusal.
  const message = user && channelId ? await messagesApi.sendMessage(channelId, { ...senderOf(user), content, clientId }) : undefined
  if (!message || isRefused(message)) throw new Error('The message was not sent.')
  // A message that carries a delivery value has not gone out yet, so the answer is false; without
  // one it is true.
  return !message.delivery
}

/**
 * One constant array, so the prop keeps its identity between renders instead of being a new empty
 * list each time.
 */
const nobody: MainContentProps['people'] = []

export default function AssistantView(props: MainContentProps) {
  const { colonies, channels, people, friends, home, currentUser, requireAuth, handleStartDM, onOpenSidebar } = props
  useTakenCorner()

  // Opens the conversation and then sends into it. An unknown userId leaves the channel id
  // undefined, so nothing is opened and sendFor rejects. The same happens to the sending when
  // nobody is signed in, whatever id was built from the missing user.
  const sendDirectMessage = async (userId: string, text: string, clientId: string) => {
    const person = people.find(({ id }) => id === userId)
    if (person) handleStartDM(person)
    return sendFor(currentUser, person && buildDmChannelId(currentUser?.id, person.id), text, clientId)
  }

  return (
    <AiCommandCenter
      colonies={colonies}
      channels={channels}
      people={home.friends.arrival === 'here' ? people : nobody} // else a stranger may be taken for the friend of that name
      friends={friends}
      currentUser={currentUser}
      requireAuth={requireAuth}
      onOpenSidebar={onOpenSidebar}
      onOpenApps={() => announce('quorvane:navigate-home', 'apps')}
      onLaunchStandalone={(appId) => announce('quorvane_launch_standalone', { appId })}
      onSendMessageToChannel={(channelId, text, clientId) => sendFor(currentUser, channelId, text, clientId)}
      onSendDirectMessage={sendDirectMessage}
    />
  )
}
