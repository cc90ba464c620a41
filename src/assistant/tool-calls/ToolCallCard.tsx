/*
 * Draws a proposed call as a card. The name of the tool picks a function that turns the call's
 * arguments into a `Face`, and the component lays that out with the message, the problem, the
 * possible recipients and the buttons. The card never changes the call itself: its buttons go
 * through the callbacks, and it looks different once `toolCall` comes back with another status or
 * recipient. Only the running flag and the latest failure are kept here, so both are gone when the
 * card unmounts.
 */
import { Check, Play, SendHorizontal } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { PersonRow } from '@/ui/lists/PersonRow'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import type { Translate } from '@/ui/translation/translate'
import type { Reachable } from '../agent/agentContext'
import { type AiToolCall, textArgument } from '../agent/aiToolCall'
import { recipientIdsOf } from '../agent/findRecipients'
import { useTranslation } from '../texts'
import { opensAppList } from './runToolCall'

/**
 * What differs between the tools. With a `person`, the avatar takes the place of `icon`.
 * `doneLabel` is shown for an executed call, except when its result has waited for a connection.
 */
type Face = {
  icon: ReactNode
  person?: Reachable
  title: string
  subtitle: string
  doneLabel: string
  actionIcon: ReactNode
  actionLabel: string
}
type Draw = (call: AiToolCall, t: Translate, people: Reachable[]) => Face

const drawLaunch: Draw = (call, t) => {
  // `||` rather than `??`, so that an empty name falls back on the id too.
  const name = textArgument(call, 'appName') || textArgument(call, 'appId')
  const isList = opensAppList(call)
  return {
    icon: <Play aria-hidden className="size-4.5 text-warn-text" />,
    title: isList ? t('Buka: Aplikasi & Aktivitas') : t('Luncurkan Aplikasi: {{name}}', { name }),
    subtitle: isList ? t('Katalog & eksplorasi aplikasi resmi Quorvane') : t('Di halaman sendiri'),
    doneLabel: t('Diluncurkan'),
    actionIcon: <Play aria-hidden />,
    actionLabel: t('Buka Aplikasi Sekarang'),
  }
}

const drawChannelMessage: Draw = (call, t) => {
  const channel = textArgument(call, 'channelName')
  return {
    icon: '📢',
    title: t('Kirim Pesan ke Saluran #{{channel}}', { channel }),
    subtitle: t('Colony: {{name}}', { name: textArgument(call, 'colonyName') }),
    doneLabel: t('Terkirim'),
    actionIcon: <SendHorizontal aria-hidden />,
    actionLabel: t('Kirim ke #{{channel}} Sekarang', { channel }),
  }
}

/**
 * The people behind the ids, in the order of `people` and not of the ids. An id that nobody in the
 * list has is dropped, so this can be shorter than what `recipientIdsOf` answers.
 */
function recipientsOf(call: AiToolCall, people: Reachable[]): Reachable[] {
  const ids = recipientIdsOf(call, people)
  return people.filter(({ id }) => ids.includes(id))
}

const handleOf = ({ username }: Reachable): string => (username ? `@${username}` : '')

const drawDirectMessage: Draw = (call, t, people) => {
  const [person, another] = recipientsOf(call, people)
  const receiver = another ? undefined : person
  const name = receiver ? [receiver.name, handleOf(receiver)].filter(Boolean).join(' · ') : textArgument(call, 'recipient')
  return {
    icon: '✉️',
    person: receiver,
    title: t('Kirim Pesan Langsung (DM)'),
    subtitle: t('Penerima: {{name}}', { name }),
    doneLabel: t('Terkirim'),
    actionIcon: <SendHorizontal aria-hidden />,
    actionLabel: t('Kirim DM Sekarang'),
  }
}

/**
 * The keys have to match those of `tools` in `runToolCall`. A tool that has no entry here gets no
 * card, and so no button to run it.
 */
const faces = new Map<string, Draw>([
  ['launch_application', drawLaunch],
  ['send_colony_channel_message', drawChannelMessage],
  ['send_direct_message', drawDirectMessage],
])

type ToolCallCardProps = {
  toolCall: AiToolCall
  /** False for an action that the application doesn't have (yet). */
  isAvailable: boolean
  /** Whom a private message can reach. */
  people?: Reachable[]
  /** Answers the reason when it failed. */
  onExecute(): Promise<KnownText | undefined>
  /**
   * Only settles who is meant and sends nothing: `useToolCalls` stores the id as the call's sole
   * `recipientIds`, and the send button then appears, still to be pressed.
   */
  onChooseRecipient(userId: string): void
  onCancel(): void
}

/** A proposed action: nothing happens before its button is pressed. */
export function ToolCallCard({ toolCall, isAvailable, people = [], onExecute, onChooseRecipient, onCancel }: ToolCallCardProps) {
  const { t } = useTranslation()
  const [isRunning, setIsRunning] = useState(false)
  const [failure, setFailure] = useState<KnownText>()
  const face = faces.get(toolCall.function.name)?.(toolCall, t, people)
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!face) return null

  const content = textArgument(toolCall, 'content')
  const isMessage = toolCall.function.name !== 'launch_application'
  const isPrivate = toolCall.function.name === 'send_direct_message'
  // Counts ids and not people found. Two ids for a private message leave it undecided: the choices
  // appear in place of the send button. Other tools have nobody to choose, so they count as
  // decided.
  const isDecided = !isPrivate || recipientIdsOf(toolCall, people).length === 1
  const choices = isDecided ? [] : recipientsOf(toolCall, people)
  // Undecided without choices means that nobody fits, which is said at once, before any attempt.
  // With choices, the list speaks for itself and only an earlier failure is shown.
  const reason = isDecided || choices.length > 0 ? failure : 'Orang ini tidak ditemukan.'
  const problem = isAvailable ? reason : 'Aplikasi ini belum tersedia.'

  const run = async () => {
    setIsRunning(true)
    // Takes the old reason away while the new attempt runs. Success answers `undefined`, which
    // keeps it away.
    setFailure(undefined)
    setFailure(await onExecute())
    setIsRunning(false)
  }

  return (
    <section aria-label={face.title} className="mt-2 rounded-xl border border-line bg-card px-3.5 py-3">
      <header className="flex items-center gap-2.5">
        {face.person ? (
          <UserAvatar name={face.person.name} imageUrl={face.person.avatar} size={36} />
        ) : (
          <span className="grid size-9 shrink-0 place-items-center rounded-lg bg-warn-tint text-[1.0625rem]">{face.icon}</span>
        )}
        <div className="min-w-0 flex-1">
          <b className="block text-sm/4.75 font-semibold break-words text-foreground">{face.title}</b>
          <span className="block text-xs break-words text-quiet">{face.subtitle}</span>
        </div>
        {toolCall.status === 'executed' && (
          <Badge variant="success">
            <Check aria-hidden />
            {toolCall.result?.hasWaited ? t('Ditulis') : face.doneLabel}
          </Badge>
        )}
      </header>
      {isMessage && (
        <blockquote className="mt-2.5 rounded-lg bg-muted px-2.5 py-2 font-mono text-[0.78125rem]/4.75 break-words whitespace-pre-wrap text-soft">
          "{content}"
        </blockquote>
      )}
      {toolCall.result?.hasWaited && (
        <p className="mt-2.5 text-xs text-quiet">{t('Ditulis tanpa koneksi. Lihat di percakapannya apakah sudah terkirim.')}</p>
      )}
      {toolCall.status === 'pending' && (
        <>
          {problem && (
            <p role="status" className={mergeClassNames('mt-2.5 text-xs', isAvailable ? 'text-danger-text' : 'text-quiet')}>
              {t(problem)}
            </p>
          )}
          {choices.length > 0 && (
            <ul aria-label={t('Pilih penerima')} className="-mx-2 mt-1.5">
              {choices.map((person) => (
                <PersonRow key={person.id} person={person} details={handleOf(person)} onOpen={() => onChooseRecipient(person.id)} />
              ))}
            </ul>
          )}
          <footer className="mt-2.5 flex flex-wrap gap-2">
            {isDecided && (
              <Button
                size="sm"
                className="h-auto min-h-8 max-w-full py-1 whitespace-normal"
                disabled={!isAvailable}
                loading={isRunning}
                onClick={run}
              >
                {face.actionIcon}
                <span className="min-w-0 break-words">{face.actionLabel}</span>
              </Button>
            )}
            <Button size="sm" variant="ghost" disabled={isRunning} onClick={onCancel}>
              {t('Batalkan')}
            </Button>
          </footer>
        </>
      )}
    </section>
  )
}
