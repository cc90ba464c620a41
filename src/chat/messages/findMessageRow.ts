import { announce } from '@/core/windowEvents'

export const messageRowId = (messageId: string): string => `msg-${messageId}`

/**
 * The row of a message in the open conversation. A long history keeps only a stretch of its rows in the page, so the list is
 * asked to bring this one first.
 */
export function findMessageRow(messageId: string): HTMLElement | null {
  const id = messageRowId(messageId)
  if (!document.getElementById(id)) announce('quorvane_message_wanted', messageId)
  return document.getElementById(id)
}
