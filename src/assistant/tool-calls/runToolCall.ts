/*
 * Turns a confirmed call into one action of the application and an outcome to tell about.
 * `runToolCall` finds the function by the tool's name; that one resolves the arguments against
 * `world`, calls the action and answers through `done`, `waits` or a failure. Nothing is stored
 * here: `useToolCalls` shows the outcome, marks the call as executed and keeps it from running
 * twice. Names are resolved before anything is sent, so a failed lookup reaches no action.
 */
import { knownAppId } from '@/activities/knownAppId'
import type { KnownText } from '@/core/KnownText'
import type { TranslationValues } from '@/ui/translation/translate'
import type { AgentContext } from '../agent/agentContext'
import { type AiToolCall, type AiToolCallResult, textArgument } from '../agent/aiToolCall'
import { findChannel } from '../agent/findChannel'
import { recipientIdsOf } from '../agent/findRecipients'

/** What the assistant can do in the application. An action that is missing isn't available. */
export type ToolActions = {
  onOpenApps?(): void
  onLaunchStandalone?(appId: string): void
  onLaunchActivity?(appId: string, isInChannel: boolean): void
  /** Answers whether the service has it. The `clientId` is the same wherever the card is pressed: the message goes out once. */
  onSendMessageToChannel?(channelId: string, text: string, clientId: string): Promise<boolean>
  onSendDirectMessage?(userId: string, text: string, clientId: string): Promise<boolean>
}

/** `notice` is told in passing; a failure leaves the call as it was, to be tried again. */
type ToolOutcome = { notice: KnownText; values?: TranslationValues; result: AiToolCallResult } | { failure: KnownText }

export type ToolWorld = Pick<AgentContext, 'colonies' | 'channels' | 'people'>
type Run = (call: AiToolCall, actions: ToolActions, world: ToolWorld, clientId: string) => Promise<ToolOutcome>

const done = (notice: KnownText, values: TranslationValues, message: string, targetId?: string): ToolOutcome => ({
  notice,
  values,
  result: { success: true, message, ...(targetId && { targetId }) },
})

/**
 * Counts as a success, so the call ends up executed and can't be pressed again; `hasWaited` is
 * what tells it from a delivered message.
 */
const waits = (place: string, targetId?: string): ToolOutcome => ({
  notice: 'Ditulis tanpa koneksi. Lihat di percakapannya apakah sudah terkirim.',
  result: { success: true, message: `Menunggu koneksi: ${place}.`, ...(targetId && { targetId }), hasWaited: true },
})

export const opensAppList = (call: AiToolCall): boolean => ['apps-view', 'apps'].includes(textArgument(call, 'appId'))

export function isAvailable(call: AiToolCall, actions: ToolActions): boolean {
  // Other tools pass here even if their action is absent; the functions that send check that
  // themselves.
  if (call.function.name !== 'launch_application') return true
  return Boolean(opensAppList(call) ? actions.onOpenApps : (actions.onLaunchStandalone ?? actions.onLaunchActivity))
}

const launchApplication: Run = async (call, actions) => {
  if (!isAvailable(call, actions)) return { failure: 'Aplikasi ini belum tersedia.' }
  if (opensAppList(call)) {
    actions.onOpenApps?.()
    return done('Halaman Aplikasi & Aktivitas dibuka! 🚀', {}, 'Halaman Aplikasi & Aktivitas berhasil dibuka.')
  }
  // Launches the id that `knownAppId` answers and not the one in the call: 'quorvane-chess'
  // becomes 'chess'. An id it doesn't know ends as a failure.
  const appId = knownAppId(textArgument(call, 'appId'), [])
  if (!appId) return { failure: 'Aplikasi ini belum tersedia.' }
  const name = textArgument(call, 'appName') || appId
  if (actions.onLaunchStandalone) {
    actions.onLaunchStandalone(appId)
    return done('Aplikasi {{name}} dibuka! 🚀', { name }, `Aplikasi ${name} berhasil dibuka dalam mode standalone.`)
  }
  actions.onLaunchActivity?.(appId, false)
  return done('Aplikasi {{name}} diluncurkan! 🚀', { name }, `Aplikasi ${name} berhasil dibuka di workspace.`)
}

const sendToChannel: Run = async (call, actions, world, clientId) => {
  const failed: ToolOutcome = { failure: 'Gagal mengirim pesan ke saluran.' }
  const colonyName = textArgument(call, 'colonyName')
  const channelName = textArgument(call, 'channelName')
  const content = textArgument(call, 'content')
  const named = findChannel(world, colonyName, channelName)
  // A colony was named but not found. Without this, 'pengumuman' in an unknown 'Gamma' could go to
  // a channel of that name in another colony.
  const isElsewhere = colonyName !== '' && !named.colony
  // A `channelId` on the call outranks the names. If `world` no longer has that id, the call fails
  // instead of falling back on a channel that merely has a fitting name.
  const channel = call.channelId ? world.channels.find(({ id }) => id === call.channelId) : isElsewhere ? undefined : named.channel
  if (!channel) return { failure: 'Saluran dengan nama ini tidak ditemukan.' }
  if (!content || !actions.onSendMessageToChannel) return failed
  try {
    // Three endings: true is sent, false is written but waiting, and a rejection is a failure. The
    // `await` has to stay inside the `try`, or a rejection would get past the `catch`.
    if (!(await actions.onSendMessageToChannel(channel.id, content, clientId))) return waits(`#${channelName}`, channel.id)
  } catch {
    return failed
  }
  return done(
    'Pesan berhasil dikirim ke #{{channelName}}!',
    { channelName },
    `Terkirim ke #${channelName} di ${named.colony?.name ?? colonyName}.`,
    channel.id,
  )
}

const sendDirectly: Run = async (call, actions, { people = [] }, clientId) => {
  const failed: ToolOutcome = { failure: 'Gagal mengirim pesan langsung.' }
  const content = textArgument(call, 'content')
  const [recipientId, another] = recipientIdsOf(call, people)
  // A second id stops the sending as surely as none at all: `['u1', 'u2']` fails before the action
  // is called, since a private message must have one receiver.
  if (!recipientId || another || !content || !actions.onSendDirectMessage) return failed
  // Only for the wording; the message goes to the id, even if nobody in `people` has it.
  const recipient = people.find(({ id }) => id === recipientId)?.name || textArgument(call, 'recipient')
  try {
    if (!(await actions.onSendDirectMessage(recipientId, content, clientId))) return waits(recipient)
  } catch {
    return failed
  }
  return done('Pesan langsung berhasil dikirim ke {{recipient}}!', { recipient }, `Pesan langsung terkirim ke ${recipient}.`)
}

const tools = new Map<string, Run>([
  ['launch_application', launchApplication],
  ['send_colony_channel_message', sendToChannel],
  ['send_direct_message', sendDirectly],
])

/** Runs an action that the person has confirmed. */
export const runToolCall: Run = async (call, actions, world, clientId) =>
  (await tools.get(call.function.name)?.(call, actions, world, clientId)) ?? { failure: 'Aplikasi ini belum tersedia.' }
