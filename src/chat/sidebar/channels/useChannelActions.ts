import type { DragEvent } from 'react'
import { useCall } from '@/calls/useCall'
import type { Channel, Thread } from '@/core/records'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { toast } from '@/core/toast'
import { useTranslation } from '../../texts'
import { voiceRoom } from './voiceRoom'

/** What a row does. It is the same for all rows, and the same object until one of the actions changes. */
export type ChannelActions = {
  onOpen(channel: Channel): void
  onOpenThread(channel: Channel, thread: Thread): void
  onOpenEditChannel(channel: Channel): void
  onOpenInvite?(): void
  onDragStart(event: DragEvent, channelId: string): void
}

/** Where the person is, and how they get somewhere else. */
export type ChannelPlaces = Pick<ChannelActions, 'onOpenEditChannel' | 'onOpenInvite'> & {
  setActiveChannelId(id: string): void
  setActiveThread?(thread: Thread | null): void
  requireAuth: RequireAuth
  /** Called after every choice: the drawer closes with it. */
  onItemClick?(): void
}

type Own = Pick<ChannelActions, 'onDragStart'> & { onRefuse(reason: string): void }

/** Opens channels and their threads. A voice channel that is full says so instead. */
export function useChannelActions(places: ChannelPlaces, { onDragStart, onRefuse }: Own): ChannelActions {
  // One by one: `places` is another object at every render.
  const { setActiveChannelId, setActiveThread, requireAuth, onItemClick, onOpenEditChannel, onOpenInvite } = places
  const { activeCallChannelId, activeCallCounts, startCall } = useCall()
  const { t } = useTranslation()

  const open = ({ id }: Channel) => {
    setActiveChannelId(id)
    onItemClick?.()
  }

  const joinVoice = (channel: Channel) => {
    const current = activeCallCounts[channel.id] ?? 0
    const { limit, isFull } = voiceRoom(channel, current)
    if (isFull && activeCallChannelId !== channel.id) {
      const reason = t('Saluran suara ini sudah penuh ({{current}}/{{limit}})', { current, limit })
      toast.error(reason)
      return onRefuse(reason)
    }
    const join = () => {
      startCall(channel.id)
      open(channel)
    }
    requireAuth(join, t('Gabung Panggilan Suara'), t('Masuk ke Quorvane untuk bergabung ke saluran suara atau panggilan.'))
  }

  const openThread = (channel: Channel, thread: Thread | null) => {
    setActiveThread?.(thread)
    open(channel)
  }

  const openChannel = (channel: Channel) => {
    const kind = resolveChannelKind(channel)
    if (kind === 'voice') joinVoice(channel)
    else if (kind === 'forum') openThread(channel, null)
    else open(channel)
  }

  return { onOpen: openChannel, onOpenThread: openThread, onOpenEditChannel, onOpenInvite, onDragStart }
}
