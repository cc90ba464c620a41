/*
 * Turns a conversation into the assistant's next reply: a text and the tool calls it proposes,
 * none of which is run here. `runAgentCompletion` checks the key and hands the turn to
 * `askService`, which sends it with `ask`, reads the body with `readReply` and then settles the
 * channel and recipients of each call. `askService` gives a reply object on success and a plain
 * string, the reason, on failure; that difference in type decides whether the offline parser has
 * to answer. No state is kept between turns, so the caller passes the conversation each time.
 */
import type { KnownText } from '@/core/KnownText'
import type { AiMessage } from '@/core/records'
import { isRecord } from '@/core/shapes'
import { type Translate, translatorFor } from '@/ui/translation/translate'
import type { AgentContext } from './agentContext'
import { agentToolDefinitions } from './agentToolDefinitions'
import { type AiEngineConfig, aiModelName, aiServiceEndpoints, defaultModel, isUsableKey, servedModel } from './aiEngineConfig'
import { type AiToolCall, proposeCall, textArgument } from './aiToolCall'
import { buildAgentSystemPrompt } from './buildAgentSystemPrompt'
import { withChannel } from './findChannel'
import { findRecipients, withRecipients } from './findRecipients'
import { type AgentReply, offlineIntentParser } from './offlineIntentParser'

type Turn = {
  messages: Pick<AiMessage, 'role' | 'content'>[]
  context: AgentContext
  config: AiEngineConfig
  /** The language of what isn't the model's own words: Indonesian unless told. */
  t?: Translate
}

/**
 * Counts single messages, not exchanges: six are three questions with their answers. The system
 * prompt comes on top, so at most seven are sent.
 */
const remembered = 6
/**
 * Milliseconds to wait before an offline answer when no request is made.
 */
const offlineDelay = 450

/**
 * Looks for the user's last message, which needn't be the last one of all; empty if the user said
 * nothing.
 */
const lastPrompt = ({ messages }: Turn): string => messages.findLast(({ role }) => role === 'user')?.content ?? ''

/**
 * The model is a parameter of its own because a second attempt may name another than `config`
 * does. The promise also resolves for error statuses, so the caller has to look at `ok`.
 */
function ask({ messages, context, config, t = translatorFor('id') }: Turn, model: string): Promise<Response> {
  // Copies just the two fields, so whatever else a message carries stays out of the request.
  const recent = messages.slice(-remembered).map(({ role, content }) => ({ role, content }))
  return fetch(aiServiceEndpoints.GROQ_CHAT_COMPLETIONS, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${config.apiKey.trim()}` },
    body: JSON.stringify({
      model,
      messages: [{ role: 'system', content: buildAgentSystemPrompt(context, t) }, ...recent],
      tools: agentToolDefinitions,
      tool_choice: 'auto',
      temperature: config.temperature,
    }),
  })
}

/** Nothing if the model's arguments aren't a record: the card that shows the call reads them by name. */
function readCall(call: unknown, place: number): AiToolCall | undefined {
  // Wrong shapes are thrown into the same `catch` that takes JSON errors, so one bad call is
  // dropped with a warning and the others stay.
  try {
    if (!isRecord(call) || !isRecord(call.function)) throw new TypeError('not a function call')
    const { name, arguments: text } = call.function
    // A missing or empty text counts as no arguments, which lets a tool be called without them.
    const args = typeof text === 'string' && text ? text : '{}'
    const parsed: unknown = JSON.parse(args)
    if (typeof name !== 'string' || !isRecord(parsed)) throw new TypeError('arguments are not a record')
    // The place keeps made-up ids apart within one reply: two calls read at time 1000 become
    // `call_1000` and `call_1001`.
    return proposeCall(typeof call.id === 'string' && call.id ? call.id : `call_${Date.now() + place}`, name, parsed, args)
  } catch (failure) {
    console.warn('Failed to parse tool call args', failure)
    return undefined
  }
}

/**
 * Each level falls back to something empty instead of throwing, so a body of `{}` yields no calls
 * and the sentence that says the model answered nothing.
 */
function readReply(body: unknown, t: Translate): AgentReply {
  const choices = isRecord(body) && Array.isArray(body.choices) ? body.choices : []
  const message = isRecord(choices[0]) && isRecord(choices[0].message) ? choices[0].message : {}
  const calls: unknown[] = Array.isArray(message.tool_calls) ? message.tool_calls : []
  const toolCalls = calls.map(readCall).filter((call) => call !== undefined)
  // Chosen by the calls that survived: if all were unreadable, a reply without text counts as
  // silence.
  const silence = t(toolCalls.length > 0 ? 'Saya telah menyiapkan perintah berikut untuk dijalankan:' : 'Model AI tidak menjawab apa pun.')
  return { replyText: typeof message.content === 'string' && message.content ? message.content : silence, toolCalls }
}

const noAnswer: KnownText = 'Layanan AI tidak menjawab. Ini jawaban bawaan Tovik, tanpa model:'

/** The model's reply, or why there is none. */
async function askService(turn: Turn): Promise<AgentReply | KnownText> {
  const model = servedModel(turn.config.model)
  let response = await ask(turn, model)
  // A 404 is taken to mean that the service doesn't know the model. Asking again for the default
  // one would only repeat the request, so that case isn't retried. The flag keeps describing the
  // first response, and later adds the note on who answered.
  const isMissing = response.status === 404 && model !== defaultModel
  if (isMissing) response = await ask(turn, defaultModel)
  if (response.ok) {
    const { t = translatorFor('id') } = turn
    const reply = readReply(await response.json(), t)
    const source = isMissing ? `\n\n*${t('Dijawab oleh {{name}}', { name: aiModelName(defaultModel) })}*` : ''
    const { people = [] } = turn.context
    // Fixes the place and the people now, so that the card shows whom the message will reach
    // before it is confirmed.
    const settle = (call: AiToolCall) =>
      withRecipients(withChannel(call, turn.context), findRecipients(people, textArgument(call, 'recipient')))
    return { replyText: reply.replyText + source, toolCalls: reply.toolCalls.map(settle) }
  }
  // An error page may not be JSON; the empty record keeps that from hiding the status.
  const body: unknown = await response.json().catch(() => ({}))
  console.warn('Groq API returned error status:', response.status, body)
  const isKeyRefused = response.status === 401 || response.status === 403
  return isKeyRefused ? 'Layanan AI menolak kunci Anda. Ini jawaban bawaan Tovik, tanpa model:' : noAnswer
}

/** One turn of the assistant. Without a usable key, and whenever the service fails, the offline parser answers. */
export async function runAgentCompletion(turn: Turn): Promise<AgentReply> {
  const answerOffline = () => offlineIntentParser(lastPrompt(turn), turn.context, turn.t)
  if (!isUsableKey(turn.config.apiKey)) {
    await new Promise((resolve) => setTimeout(resolve, offlineDelay))
    return answerOffline()
  }
  // Also catches a successful response whose body isn't JSON, since `askService` parses it inside
  // the same promise.
  const answer = await askService(turn).catch((failure) => {
    console.warn('Groq API call failed with network error, using local parser fallback', failure)
    return noAnswer
  })
  if (typeof answer !== 'string') return answer
  const { t = translatorFor('id') } = turn
  const { replyText, toolCalls } = answerOffline()
  // The reason comes first, then the offline answer, whose tool calls are kept as they are.
  return { replyText: `${t(answer)}\n\n${replyText}`, toolCalls }
}
