import { useEffect, useEffectEvent, useState } from 'react'
import type { Notification } from '@/core/records'
import { notificationsApi } from '@/core/services/notificationsApi'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import { readUpToIn, watchUnread } from '@/core/unread'
import { useLoad } from '@/core/useLoad'
import { useSame } from '@/core/useSame'
import { announce, listen } from '@/core/windowEvents'
import { useArrival } from '@/ui/lists/useArrival'
import type { Translate } from '@/ui/translation/translate'
import { isMeantFor } from './isMeantFor'

const markIn =
  (ids: Set<string>) =>
  (notification: Notification): Notification =>
    ids.has(notification.id) && !notification.isRead ? { ...notification, isRead: true } : notification

const idsOfRead = (notifications: Notification[]): Set<string> =>
  new Set([...readItem('quorvane_read_notifications'), ...notifications.filter(({ isRead }) => isRead).map(({ id }) => id)])

/** Whoever reads an answer where it stands needs no other news of it. */
const isAnswerRead = ({ type, threadId, channelId, createdAt }: Notification): boolean =>
  type === 'reply' && !threadId && createdAt <= readUpToIn(channelId ?? '')

/** It stays read when the page is closed before the service has heard of it. */
function noteRead(ids: string[]): void {
  writeItem('quorvane_read_notifications', [...readItem('quorvane_read_notifications'), ...ids])
  announce('quorvane_notifications_read', ids)
}

type Input = {
  userId: string | undefined
  /** The list is loaded for every new one; while it is empty, nothing is asked for. */
  occasion: string
  t: Translate
}

/** What others want this person to see. Several lists may stand on the screen: what is read in one is read in all. */
export function useNotifications({ userId, occasion, t }: Input) {
  const [notifications, setNotifications] = useState<Notification[]>([])
  const [rounds, setRounds] = useState(0)
  const refetch = () => setRounds((count) => count + 1)
  const { arrival, onAsk, onAnswer } = useArrival(occasion)

  useLoad(occasion && `${occasion} ${rounds}`, async (isCurrent) => {
    const readBefore = idsOfRead(notifications)
    onAsk()
    const answer = await notificationsApi.loadNotifications(userId)
    if (!isCurrent()) return
    onAnswer(answer !== null)
    if (!answer || !userId) return
    const mine = answer.filter(isMeantFor(userId))
    for (const one of mine.filter(isAnswerRead)) readBefore.add(one.id)
    // Read stays read, also when the answer was on its way already.
    setNotifications((latest) => mine.map(markIn(new Set([...readBefore, ...idsOfRead(latest)]))))
    // What the service hasn't heard then, it hears now.
    const unheard = mine.filter(({ id, isRead }) => !isRead && readBefore.has(id)).map(({ id }) => id)
    for (const id of unheard) void notificationsApi.markAsRead(id)
    const isOpen = (id: string) => unheard.includes(id) || !readBefore.has(id) // read while the answer was on its way
    writeItem('quorvane_read_notifications', readItem('quorvane_read_notifications').filter(isOpen))
  })

  const markAsRead = (id: string) => {
    noteRead([id])
    void notificationsApi.markAsRead(id)
  }
  const onRead = useEffectEvent(() => {
    for (const one of notifications) if (!one.isRead && isAnswerRead(one)) markAsRead(one.id)
  })

  useEffect(() => {
    const stops = [
      watchUnread(onRead),
      listen('quorvane_notification_updated', () => setRounds((count) => count + 1)),
      listen('quorvane_notifications_read', (ids) => setNotifications((latest) => latest.map(markIn(new Set(ids))))),
      listen('quorvane_logout', () => setNotifications([])),
    ]
    return () => stops.forEach((stop) => void stop())
  }, [])

  return {
    notifications: useSame(notifications),
    arrival,
    refetch,
    handleMarkAsRead: markAsRead,
    handleMarkAllAsRead() {
      noteRead(notifications.map(({ id }) => id))
      void notificationsApi.markAllAsRead()
      toast.success(t('Semua notifikasi telah ditandai dibaca.'))
    },
  }
}
