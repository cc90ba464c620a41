/*
 * Shows a header and a centred explanation in place of a call, a stage or an activity that can't
 * be displayed. The channel's kind decides the icon and the words; whether the chat is open comes
 * from the parent, and the header's tool asks the parent to change it. A button for leaving is
 * added only if the parent passes a handler for it.
 */
import { MessageSquare } from 'lucide-react'
import type { Channel } from '@/core/records'
import { type ChannelKind, resolveChannelKind } from '@/core/services/resolveChannelKind'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/page/EmptyState'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import type { Translate } from '@/ui/translation/translate'
import { channelIcons } from '../header/channelIcons'
import { HeaderTool, toolSize } from '../header/HeaderTool'

/**
 * Kinds left out here count as activities: the lookup gives undefined and the general text steps
 * in.
 */
const titles: Partial<Record<ChannelKind, string>> = {
  voice: 'Panggilan suara belum tersedia',
  stage: 'Panggung belum tersedia',
}

/** Says in a channel's own place that what it is for can't be shown yet. */
function NotYetHere({ channel, t }: { channel: Channel; t: Translate }) {
  // The kind is resolved from the channel and not passed in, so icon and title can't disagree.
  const kind = resolveChannelKind(channel)
  const Icon = channelIcons[kind]
  return <EmptyState className="flex-1" icon={<Icon aria-hidden />} title={t(titles[kind] ?? 'Aktivitas belum tersedia')} />
}

type CallNotYetHereProps = {
  channel: Channel
  isChatOpen: boolean
  onToggleChat(): void
  /** Leaves what can't be shown; missing where there is nothing to leave. */
  onEndCall?(): void
  onOpenMobileChannels(): void
  t: Translate
}

/** Takes the place of a call or a stage: the channel's chat can be used already. */
export function CallNotYetHere({ channel, isChatOpen, onToggleChat, onEndCall, onOpenMobileChannels, t }: CallNotYetHereProps) {
  // Resolved the same way as in `NotYetHere`, so the header and the explanation show the same
  // icon.
  const Icon = channelIcons[resolveChannelKind(channel)]
  // Names what a click will do, not the present state: an open chat gives the label for closing.
  const chatLabel = t(isChatOpen ? 'Tutup Obrolan' : 'Buka Obrolan')
  return (
    <section className="flex min-h-0 flex-1 flex-col">
      <header className="flex h-12 shrink-0 items-center gap-2 px-2">
        <SidebarToggleButton onClick={onOpenMobileChannels} className={toolSize} />
        <Icon aria-hidden className="size-4.75 shrink-0 text-quiet lg:ml-2" strokeWidth={1.75} />
        <h1 className="min-w-0 flex-1 truncate text-base/5 font-bold">{channel.name}</h1>
        <HeaderTool icon={MessageSquare} label={chatLabel} isActive={isChatOpen} onClick={onToggleChat} />
      </header>
      <div className="flex min-h-0 flex-1 flex-col justify-center overflow-y-auto">
        <NotYetHere channel={channel} t={t} />
        {onEndCall && (
          <Button type="button" variant="secondary" className="mx-auto mb-8" onClick={onEndCall}>
            {t('Kembali ke obrolan')}
          </Button>
        )}
      </div>
    </section>
  )
}
