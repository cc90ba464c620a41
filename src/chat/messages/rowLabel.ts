import dayjs from 'dayjs'
import type { Message } from '@/core/records'
import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'
import { daySeparatorLabel } from './daySeparatorLabel'

type Row = {
  message: Pick<Message, 'createdAt' | 'delivery'>
  name: string
  today: string
  /** Whom it answers. */
  answered?: string | undefined
  isFirstNew?: boolean | undefined
}

/** What a screen reader says before a message's words: whoever goes from row to row passes no line above them. */
export function rowLabel({ message: { createdAt, delivery }, name, today, answered, isFirstNew }: Row, t: Translate): string {
  const day = !dayjs(createdAt).isSame(today, 'day') && daySeparatorLabel(createdAt, today, t)
  const answer = answered && `${t('Membalas')} ${answered}`
  const state = delivery === 'waiting' && t('Belum terkirim')
  return [isFirstNew && t('BARU'), name, answer, day, showDate(createdAt, 'HH:mm', t), state].filter(Boolean).join(', ')
}
