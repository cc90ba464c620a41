/*
 * Fills the channel's place with a header, an explanation and at most one button while its call,
 * stage or activity can't be shown. It keeps no state: the parent says whether the chat is open,
 * and the buttons only call back. The kind resolved from the channel picks both the icon and the
 * title.
 */
import { MessageSquare } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { Channel } from '@/core/records'
import { type ChannelKind, resolveChannelKind } from '@/core/services/resolveChannelKind'
import { Button } from '@/ui/Button'
import { channelIcons } from '@/ui/channelIcons'
import { EmptyState } from '@/ui/page/EmptyState'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import type { Translate } from '@/ui/translation/translate'
import { HeaderTool, toolSize } from '../header/HeaderTool'

type CallNotYetHereProps = {
  channel: Channel
  isChatOpen: boolean
  onToggleChat(): void
  /** Leaves an activity; missing where the channel is for nothing else. */
  onEndCall?(): void
  onOpenMobileChannels(): void
  t: Translate
}

/**
 * Partial on purpose: a kind without an entry gets the text about activities at the place of use.
 */
const titles: Partial<Record<ChannelKind, KnownText>> = {
  voice: 'Panggilan suara belum tersedia',
  stage: 'Panggung belum tersedia',
}

/** Stands where a call, a stage or an activity will be. The channel's chat can be used already. */
export function CallNotYetHere({ channel, isChatOpen, onToggleChat, onEndCall, onOpenMobileChannels, t }: CallNotYetHereProps) {
  const kind = resolveChannelKind(channel)
  const Icon = channelIcons[kind]
  // Shared by the header's tool and the button below, so that both name the same action.
  const chatLabel = t(isChatOpen ? 'Tutup Obrolan' : 'Buka Obrolan')
  // Undefined without `onEndCall`, which lets the `??` at the end go on to `openChat`. Where there
  // is something to leave, this button wins, and the chat is opened from the header alone.
  const leave = onEndCall && (
    <Button type="button" variant="secondary" onClick={onEndCall}>
      {t('Kembali ke obrolan')}
    </Button>
  )
  // False while the chat is open, so an open chat with nothing to leave gives no button at all.
  const openChat = !isChatOpen && (
    <Button type="button" variant="secondary" onClick={onToggleChat}>
      <MessageSquare aria-hidden />
      {chatLabel}
    </Button>
  )
  return (
    <section className="flex min-h-0 flex-1 flex-col">
      <header className="flex h-12 shrink-0 items-center gap-2 px-2">
        <SidebarToggleButton onClick={onOpenMobileChannels} className={toolSize} />
        <Icon aria-hidden className="size-4.75 shrink-0 text-quiet lg:ml-2" strokeWidth={1.75} />
        <h1 className="min-w-0 flex-1 truncate text-base/5 font-bold">{channel.name}</h1>
        <HeaderTool icon={MessageSquare} label={chatLabel} isActive={isChatOpen} onClick={onToggleChat} />
      </header>
      <EmptyState
        className="min-h-0 flex-1 overflow-y-auto py-4 sm:py-4"
        icon={<Icon aria-hidden />}
        title={t(titles[kind] ?? 'Aktivitas belum tersedia')}
        description={t('Sementara itu, kalian bisa mengobrol di sini.')}
        action={leave ?? openChat}
      />
    </section>
  )
}
