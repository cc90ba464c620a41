import type { Message } from '@/core/records'

const dayOf = ({ createdAt }: Message): string => new Date(createdAt).toDateString()

/** Whether a message is the first of its day. */
export const isNewDay = (message: Message, before?: Message): boolean => !before || dayOf(message) !== dayOf(before)
