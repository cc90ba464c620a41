import { Check, Play, SendHorizontal } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { Translate } from '@/ui/translation/translate'
import { type AiToolCall, textArgument } from '../agent/aiToolCall'
import { useTranslation } from '../texts'
import { opensAppList } from './runToolCall'

type Face = { icon: ReactNode; title: string; subtitle: string; doneLabel: string; actionIcon: ReactNode; actionLabel: string }
type Draw = (call: AiToolCall, t: Translate) => Face

const drawLaunch: Draw = (call, t) => {
  const name = textArgument(call, 'appName') || textArgument(call, 'appId')
  const isList = opensAppList(call)
  return {
    icon: <Play aria-hidden className="size-4.5 text-warn-text" />,
    title: isList ? t('Buka: Aplikasi & Aktivitas') : t('Luncurkan Aplikasi: {{name}}', { name }),
    subtitle: isList ? t('Katalog & eksplorasi aplikasi resmi Quorvane') : t('Mode: Standalone Workspace (Layar Penuh Mandiri)'),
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

const drawDirectMessage: Draw = (call, t) => ({
  icon: '✉️',
  title: t('Kirim Pesan Langsung (DM)'),
  subtitle: t('Penerima: {{name}}', { name: textArgument(call, 'recipient') }),
  doneLabel: t('Terkirim'),
  actionIcon: <SendHorizontal aria-hidden />,
  actionLabel: t('Kirim DM Sekarang'),
})

const faces = new Map<string, Draw>([
  ['launch_application', drawLaunch],
  ['send_colony_channel_message', drawChannelMessage],
  ['send_direct_message', drawDirectMessage],
])

type ToolCallCardProps = {
  toolCall: AiToolCall
  /** False for an action that the application doesn't have (yet). */
  isAvailable: boolean
  /** Answers the reason when it failed. */
  onExecute(): Promise<KnownText | undefined>
  onCancel(): void
}

/** A proposed action: nothing happens before its button is pressed. */
export function ToolCallCard({ toolCall, isAvailable, onExecute, onCancel }: ToolCallCardProps) {
  const { t } = useTranslation()
  const [isRunning, setIsRunning] = useState(false)
  const [failure, setFailure] = useState<KnownText>()
  const face = faces.get(toolCall.function.name)?.(toolCall, t)
  if (!face) return null

  const content = textArgument(toolCall, 'content')
  const isMessage = toolCall.function.name !== 'launch_application'
  const problem = isAvailable ? failure : 'Aplikasi ini belum tersedia.'

  const run = async () => {
    setIsRunning(true)
    setFailure(undefined)
    setFailure(await onExecute())
    setIsRunning(false)
  }

  return (
    <section aria-label={face.title} className="mt-2 rounded-xl border border-line bg-card px-3.5 py-3">
      <header className="flex items-center gap-2.5">
        <span className="grid size-9 shrink-0 place-items-center rounded-lg bg-warn-tint text-[17px]">{face.icon}</span>
        <div className="min-w-0 flex-1">
          <b className="block text-sm/4.75 font-semibold break-words text-foreground">{face.title}</b>
          <span className="block text-xs break-words text-quiet">{face.subtitle}</span>
        </div>
        {toolCall.status === 'executed' && (
          <Badge variant="success">
            <Check aria-hidden />
            {face.doneLabel}
          </Badge>
        )}
      </header>
      {isMessage && (
        <blockquote className="mt-2.5 rounded-lg bg-muted px-2.5 py-2 font-mono text-[12.5px]/4.75 break-words whitespace-pre-wrap text-soft">
          "{content}"
        </blockquote>
      )}
      {toolCall.status === 'pending' && (
        <>
          {problem && (
            <p role="status" className={mergeClassNames('mt-2.5 text-xs', isAvailable ? 'text-danger-text' : 'text-quiet')}>
              {t(problem)}
            </p>
          )}
          <footer className="mt-2.5 flex flex-wrap gap-2">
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
            <Button size="sm" variant="ghost" disabled={isRunning} onClick={onCancel}>
              {t('Batalkan')}
            </Button>
          </footer>
        </>
      )}
    </section>
  )
}
