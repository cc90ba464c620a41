import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { changeMessages } from '@/core/messageCache'
import type { Channel, ChannelNotification, Message } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { channelsApi } from '@/core/services/channelsApi'
import { messagesApi } from '@/core/services/messagesApi'
import { given } from '@/core/shapes'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { toast } from '@/core/toast'
import { occasionOf, useLoad } from '@/core/useLoad'
import { listen } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'
import type { UpdateNotification } from './ChannelNotificationMenu'

type Input = {
  activeChannel: Channel | undefined
  socket: AppSocket
  /** Counts up when the connection was away: what was pinned meanwhile is loaded then. */
  reconnections?: number
  t: Translate
}

const settingOf = (channelId: string): ChannelNotification => ({
  channelId,
  userId: 'me',
  level: 'default',
  isMuted: false,
  mutedUntil: null,
})

type Pin = Pick<Message, 'id' | 'channelId' | 'isPinned' | 'pinnedAt' | 'pinnedBy'>

const without = (pinned: Message[], id: string): Message[] => pinned.filter((message) => message.id !== id)

/** A message that is pinned already keeps its place. */
function withPin(pinned: Message[], message: Message): Message[] {
  const place = pinned.findIndex(({ id }) => id === message.id)
  return place < 0 ? [message, ...pinned] : pinned.with(place, { ...pinned[place], ...message })
}

/** The message in the list says it too: its own button would else do the opposite of what it promises. */
function markPin({ id, channelId, isPinned = false, pinnedAt = null, pinnedBy = null }: Pin): void {
  changeMessages(channelId, (messages) => {
    const place = messages.findIndex((message) => message.id === id)
    const message = messages[place]
    return message ? messages.with(place, { ...message, isPinned, pinnedAt, pinnedBy }) : messages
  })
}

/** What is pinned in the open channel, and when it may ring for this person. */
export function useChannelPinsAndNotification({ activeChannel, socket, reconnections = 0, t }: Input) {
  const channelId = activeChannel?.id ?? ''
  const storedId = activeChannel?.delivery ? '' : channelId // the service doesn't know one that still waits
  const [isPinnedPopoverOpen, setIsPinnedPopoverOpen] = useState(false)
  const [isNotificationDropdownOpen, setIsNotificationDropdownOpen] = useState(false)
  const [pinnedMessages, setPinnedMessages] = useState<Message[]>([])
  const [pinsAnswer, setPinsAnswer] = useState({ channelId: '', hasCome: false })
  const [setting, setChannelNotification] = useState(() => settingOf(''))
  // Until the answer for this channel is there, the state still holds the previous one's.
  const channelNotification = setting.channelId === channelId ? setting : settingOf(channelId)

  const onPinsChange = useLoad(occasionOf(storedId, reconnections), async (isCurrent) => {
    const pinned = await messagesApi.getPinnedMessages(channelId)
    if (!isCurrent()) return
    setPinnedMessages(pinned ?? noMessages)
    setPinsAnswer({ channelId, hasCome: pinned !== null })
  })
  // What is chosen here is newer than the answers to it.
  const choicesOnTheirWay = useRef(0)
  const onNotificationChange = useLoad(occasionOf(storedId, reconnections), async (isCurrent) => {
    const loaded = await channelsApi.getChannelNotification(channelId)
    if (isCurrent() && choicesOnTheirWay.current === 0) setChannelNotification({ ...loaded, channelId })
  })

  // It may be chosen for the whole category or on another device, and a mute ends by itself.
  const onChanged = useEffectEvent((changed: ChannelNotification) => {
    if (choicesOnTheirWay.current > 0 || changed.channelId !== channelId) return
    onNotificationChange()
    setChannelNotification(changed)
  })
  useEffect(() => listen('quorvane_channel_muted', (changed) => onChanged(changed)), [])

  const changePins = (change: (pinned: Message[]) => Message[]) => {
    onPinsChange()
    setPinnedMessages(change)
  }
  useSocketEvent(socket, 'COMMUNITY_MESSAGE_PINNED', (message) => {
    markPin(message)
    if (message.channelId !== channelId) return
    changePins((pinned) => (message.isPinned ? withPin(pinned, message) : without(pinned, message.id)))
  })
  useSocketEvent(socket, 'COMMUNITY_MESSAGE_UNPINNED', (message) => {
    markPin(message)
    if (message.channelId === channelId) changePins((pinned) => without(pinned, message.id))
  })

  useSocketEvent(socket, 'COMMUNITY_MESSAGE_DELETED', (gone) => {
    if (gone.senderId) changePins((pinned) => pinned.filter(({ senderId }) => senderId !== gone.senderId))
  })

  const handleUpdateNotification: UpdateNotification = async (level, isMuted, mutedUntil) => {
    if (!channelId) return {}
    const chosen = given({ level, isMuted, mutedUntil }) // what is shown of the rest may not be loaded yet
    const next = { ...channelNotification, ...chosen }
    setChannelNotification(next)
    choicesOnTheirWay.current += 1
    const answer = await channelsApi.updateChannelNotification(channelId, chosen)
    choicesOnTheirWay.current -= 1
    onNotificationChange()
    const result = isRefused(answer) ? channelNotification : { ...answer, channelId }
    setChannelNotification((latest) => (latest === next ? result : latest))
    if (isRefused(answer)) {
      toast.error(t('Gagal memperbarui notifikasi saluran'))
    } else if (isMuted === undefined) toast.success(t('Notifikasi saluran diatur ke: {{level}}', { level: next.level }))
    else toast.success(t(isMuted ? 'Saluran dibisukan 🔕' : 'Saluran dibunyikan kembali 🔔'))
    return answer
  }

  return {
    isPinnedPopoverOpen,
    setIsPinnedPopoverOpen,
    pinnedMessages: storedId && pinsAnswer.channelId === storedId ? pinnedMessages : noMessages,
    arePinsKnown: !storedId || (pinsAnswer.channelId === storedId && pinsAnswer.hasCome),
    setPinnedMessages: changePins,
    isNotificationDropdownOpen,
    setIsNotificationDropdownOpen,
    channelNotification,
    setChannelNotification,
    handleUpdateNotification,
  }
}

const noMessages: Message[] = []
