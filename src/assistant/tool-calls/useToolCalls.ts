import type { KnownText } from '@/core/KnownText'
import { toast } from '@/core/toast'
import type { AiToolCall } from '../agent/aiToolCall'
import type { AiMessage, MessagesUpdate } from '../sessions/aiSession'
import { useTranslation } from '../texts'
import { runToolCall, type ToolActions, type ToolWorld } from './runToolCall'

type Input = {
  sessionId: string | undefined
  world: ToolWorld
  actions: ToolActions
  onUpdateSessionMessages(id: string, update: MessagesUpdate): unknown
}

type Change = Partial<Pick<AiToolCall, 'status' | 'result' | 'recipientIds'>>

const patchToolCall = (messages: AiMessage[], messageId: string, callId: string, change: Change): AiMessage[] =>
  messages.map((message) =>
    message.id === messageId
      ? { ...message, toolCalls: message.toolCalls?.map((call) => (call.id === callId ? { ...call, ...change } : call)) }
      : message,
  )

/** Calls that run or have run. Sending a private message leaves this view, so its cards can't remember. */
const started = new Set<string>()

/** What the buttons of the cards do. A call runs once, and its outcome goes to the session that held the card. */
export function useToolCalls({ sessionId, world, actions, onUpdateSessionMessages }: Input) {
  const { t } = useTranslation()

  const updateToolCall = (messageId: string, callId: string, change: Change) => {
    if (sessionId) onUpdateSessionMessages(sessionId, (messages) => patchToolCall(messages, messageId, callId, change))
  }

  /** Answers the reason when it failed. */
  const executeToolCall = async (messageId: string, call: AiToolCall): Promise<KnownText | undefined> => {
    const key = `${sessionId} ${messageId} ${call.id}`
    if (!sessionId || started.has(key)) return undefined
    started.add(key)
    const outcome = await runToolCall(call, actions, world, `${messageId}_${call.id}`.slice(0, 100))
    if ('failure' in outcome) {
      started.delete(key)
      toast.error(t(outcome.failure))
      return outcome.failure
    }
    toast[outcome.result.hasWaited ? 'info' : 'success'](t(outcome.notice, outcome.values))
    updateToolCall(messageId, call.id, { status: 'executed', result: outcome.result })
    return undefined
  }

  return {
    executeToolCall,
    cancelToolCall: (messageId: string, callId: string) => updateToolCall(messageId, callId, { status: 'cancelled' }),
    chooseRecipient: (messageId: string, callId: string, userId: string) => updateToolCall(messageId, callId, { recipientIds: [userId] }),
  }
}
