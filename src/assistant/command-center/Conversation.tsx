/*
 * Connects a session's messages with the cards that act on them. useToolCalls gets the session id,
 * the world, the actions and the update callback, and returns the operations that the cards call.
 * The cards reach MessageList as a render function, so the list can place them without knowing
 * about tools; the remaining props pass through to it untouched.
 */
import type { CurrentUser } from '@/core/records'
import type { Artifact } from '../artifacts/artifact'
import type { AiMessage, AiSession, MessagesUpdate } from '../sessions/aiSession'
import { isAvailable, type ToolActions, type ToolWorld } from '../tool-calls/runToolCall'
import { ToolCallCard } from '../tool-calls/ToolCallCard'
import { useToolCalls } from '../tool-calls/useToolCalls'
import { MessageList } from './MessageList'

type ConversationProps = {
  session: AiSession
  isBusy: boolean
  currentUser?: CurrentUser | null
  activeArtifactId?: string
  /**
   * The list reports only the artifact; the session id is added here on the way up.
   */
  onOpenArtifact(sessionId: string, artifact: Artifact): void
  world: ToolWorld
  actions: ToolActions
  onUpdateSessionMessages(id: string, update: MessagesUpdate): unknown
}

/** What was said, and under each reply the cards of the actions that it proposes. */
export function Conversation({ session, onOpenArtifact, world, actions, onUpdateSessionMessages, ...list }: ConversationProps) {
  const toolCalls = useToolCalls({ sessionId: session.id, world, actions, onUpdateSessionMessages })

  // A message without tool calls gives undefined, which React renders as nothing. The handlers
  // pass message.id along with the call because the two together say which card is meant.
  const renderToolCalls = (message: AiMessage) =>
    message.toolCalls?.map((call) => (
      <ToolCallCard
        key={call.id}
        toolCall={call}
        isAvailable={isAvailable(call, actions)}
        people={world.people}
        onExecute={() => toolCalls.executeToolCall(message.id, call)}
        onChooseRecipient={(userId) => toolCalls.chooseRecipient(message.id, call.id, userId)}
        onCancel={() => toolCalls.cancelToolCall(message.id, call.id)}
      />
    ))

  return (
    <MessageList
      {...list}
      messages={session.messages}
      onOpenArtifact={(artifact) => onOpenArtifact(session.id, artifact)}
      renderToolCalls={renderToolCalls}
    />
  )
}
