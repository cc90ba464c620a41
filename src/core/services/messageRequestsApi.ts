/*
 * Loads message requests, settles them, and keeps a copy in the storage for when the service is
 * silent. A load overwrites that copy and returns the requests with their first words decrypted.
 * Accepting, ignoring, reporting and deleting go through `settle`, which changes the copy after
 * the service has agreed.
 */
import { decryptMessageText } from '../encryption'
import { apiPath } from '../http'
import { buildDmChannelId } from '../people'
import type { MessageRequest } from '../records'
import { readItem, writeItem } from '../storage'
import { ask, loadList, type Refused, write } from './answers'
import { readStoredUser } from './storedUser'

type Done = { success: true; id: string }

function changeStored(change: (requests: MessageRequest[]) => MessageRequest[]): void {
  writeItem('quorvane_message_requests', change(readItem('quorvane_message_requests')))
}

const drop = (id: string) => changeStored((requests) => requests.filter((request) => request.id !== id))

const markAsSpam = (id: string) =>
  changeStored((requests) => requests.map((request) => (request.id === id ? { ...request, isSpam: true } : request)))

/** Its first words are stored as they were written: encrypted, for the conversation that they began. */
async function opened(request: MessageRequest): Promise<MessageRequest> {
  if (!request.initialMessage) return request
  // The key belongs to the conversation, whose id is built from the signed-in person and the
  // sender, so the right user must be in the storage when this runs.
  const { text } = await decryptMessageText(request.initialMessage, buildDmChannelId(readStoredUser()?.id, request.userId))
  return { ...request, initialMessage: text }
}

/**
 * The request is already on its way when this is called. `settleHere` runs only without a refusal,
 * so after a failed call the request is still in the list for another try.
 */
async function settle(id: string, asked: ReturnType<typeof write>, settleHere: (id: string) => void): Promise<Done | Refused> {
  const { refusal } = await asked
  if (refusal) return refusal
  settleHere(id)
  return { success: true, id }
}

export const messageRequestsApi = {
  /** Without an answer those kept here; null when there are none. */
  async loadMessageRequests(): Promise<MessageRequest[] | null> {
    const requests = await loadList<MessageRequest>('/v1/community/message-requests')
    if (requests) changeStored(() => requests)
    const kept = readItem('quorvane_message_requests')
    // An empty list from the service is an answer and gives []. Null comes only when no list came
    // and the copy is empty too.
    return requests || kept.length > 0 ? Promise.all((requests ?? kept).map(opened)) : null
  },

  createMessageRequest: (request: Partial<MessageRequest>) => ask<MessageRequest>('POST', '/v1/community/message-requests', request),

  acceptMessageRequest: (id: string) => settle(id, write('POST', apiPath`/v1/community/message-requests/${id}/accept`, {}), drop),
  ignoreMessageRequest: (id: string) => settle(id, write('POST', apiPath`/v1/community/message-requests/${id}/ignore`, {}), drop),
  spamMessageRequest: (id: string) => settle(id, write('POST', apiPath`/v1/community/message-requests/${id}/spam`, {}), markAsSpam),
  deleteMessageRequest: (id: string) => settle(id, write('DELETE', apiPath`/v1/community/message-requests/${id}`), drop),
}
