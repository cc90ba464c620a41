/*
 * Shows the open conversation's icon and name in the header, with badges for the size of a group
 * DM and for a private channel. It holds no state, and the name becomes a button only when
 * `onOpen` is given.
 */
import { AtSign, Lock, type LucideIcon, Users } from 'lucide-react'
import type { Channel } from '@/core/records'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import { Badge } from '@/ui/Badge'
import { channelIcons } from '@/ui/channelIcons'
import { mainTitleId } from '@/ui/page/mainTitleId'
import type { ConversationKind } from '../messages/conversationKind'
import { useTranslation } from '../texts'

type ChannelTitleProps = {
  channel?: Channel
  kind: ConversationKind
  title: string
  /** Opens the channel's settings. */
  onOpen?(): void
}

/**
 * Partial on purpose: a kind without an entry falls through to the icon of the channel itself.
 */
const conversationIcons: Partial<Record<ConversationKind, LucideIcon>> = { group: Users, direct: AtSign }

export function ChannelTitle({ channel, kind, title, onOpen }: ChannelTitleProps) {
  const { t } = useTranslation()
  // The conversation's kind wins: 'group' gives `Users` whatever the channel is, and
  // `resolveChannelKind` is called only when the lookup finds nothing.
  const Icon = conversationIcons[kind] ?? channelIcons[resolveChannelKind(channel)]
  // Zero means "no badge", for a channel that is no group DM as well as for one whose `dmUserIds`
  // are absent. The badge tests `people > 0` because React would print a bare 0.
  const people = channel?.isGroupDm ? (channel.dmUserIds?.length ?? 0) : 0
  return (
    <div className="flex min-w-0 flex-1 items-center gap-2 px-1 lg:px-2">
      <Icon aria-hidden className="size-4.75 shrink-0 text-quiet" strokeWidth={1.75} />
      <h1 id={mainTitleId} title={title} className="min-w-0 truncate text-base/5 font-bold">
        {onOpen ? (
          <button type="button" title={t('Klik untuk membuka Pengaturan Channel')} className="max-w-full truncate py-1" onClick={onOpen}>
            {title}
          </button>
        ) : (
          title
        )}
      </h1>
      {people > 0 && (
        <Badge variant="secondary">
          <span>{people}</span> <span className="sr-only @2xl:not-sr-only">{t('Anggota')}</span>
        </Badge>
      )}
      {channel?.isPrivate && (
        <Badge variant="secondary">
          <Lock aria-hidden />
          <span className="sr-only @2xl:not-sr-only"> {t('Private')}</span>
        </Badge>
      )}
    </div>
  )
}
