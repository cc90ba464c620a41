import { announce } from '@/core/windowEvents'

export const messageRowId = (messageId: string): string => `msg-${messageId}`

/**
 * The row of a message in the open conversation, ready to be scrolled to. A long history keeps only a stretch of its rows in the
 * page, so the list is asked to bring this one.
 */
export function findMessageRow(messageId: string): HTMLElement | null {
  announce('quorvane_message_wanted', messageId)
  return document.getElementById(messageRowId(messageId))
}
