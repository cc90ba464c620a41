import { isRecord, type UnknownRecord } from '@/core/shapes'

type AiToolCallStatus = 'pending' | 'executed' | 'cancelled'
/** `hasWaited`: the message stood in its channel, but the service hadn't taken it yet. */
export type AiToolCallResult = { success: true; message: string; targetId?: string; hasWaited?: true }

/** An action that the assistant proposes; it runs only when the person confirms it. */
export type AiToolCall = {
  id: string
  type: 'function'
  function: { name: string; arguments: string }
  parsedArgs: UnknownRecord
  /** Where a message to a channel goes: the place that the card names. */
  channelId?: string
  /** Whoever may be meant by the recipient of a private message: it goes out only to one. */
  recipientIds?: string[]
  status: AiToolCallStatus
  result?: AiToolCallResult
}

/** A stored call can come from anywhere, and a screen that trips over one would do so at every start. */
export function isToolCall(value: unknown): value is AiToolCall {
  return isRecord(value) && typeof value.id === 'string' && isRecord(value.function) && isRecord(value.parsedArgs)
}

/** An argument as text; the model may leave one out or send a number. */
export function textArgument(call: AiToolCall, name: string): string {
  const value = call.parsedArgs[name]
  return typeof value === 'string' || typeof value === 'number' ? String(value) : ''
}

export const proposeCall = (id: string, name: string, parsedArgs: UnknownRecord, text = JSON.stringify(parsedArgs)): AiToolCall => ({
  id,
  type: 'function',
  function: { name, arguments: text },
  parsedArgs,
  status: 'pending',
})
