import { noteGivenId } from '../givenIds'
import { type Answer, apiPath, isSuccess, request } from '../http'
import type { ListChange, Unsent } from '../records'
import { settleListChange } from '../services/ownLists'
import { hasId } from '../shapes'
import { announce, type Delivered, listen } from '../windowEvents'
import { tellOtherTabs } from './otherTabs'
import { type Shelf, sendWaiting } from './outbox'
import { answerOfColony, answerOfPlace } from './unsentPlace'
import { unsentRecords } from './unsentRecords'

type Change = Unsent & ListChange

export const listPaths: Record<ListChange['list'], string> = {
  games: '/v1/community/games',
  connections: '/v1/community/connections',
  cards: '/v1/community/assignments',
  categories: '/v1/colony/categories',
  sessions: '/v1/tovik-agent/sessions',
}

function pathOf({ list, method, recordId }: ListChange): string {
  if (method === 'POST') return listPaths[list]
  const segment = apiPath`/${recordId}`
  return segment && listPaths[list] + segment
}

const unsent = unsentRecords('quorvane_unsent_list_changes')

/** Those of all lists that the service has not taken. */
export const unsentListChanges = unsent.read

if (typeof window !== 'undefined') {
  // A card that is open here may have been sent by another tab.
  listen('quorvane_card_changed', ({ recordId, fields }) => 'clientId' in fields && noteGivenId(String(fields.clientId), recordId))
}

/** Later changes of a new record wait for the id that the service gives it. */
function takeId({ recordId }: ListChange, answer: unknown): string {
  if (!hasId(answer) || answer.id === recordId) return recordId
  const { id } = answer
  noteGivenId(recordId, id)
  unsent.write((changes) => changes.map((change) => (change.recordId === recordId ? { ...change, recordId: id } : change)))
  return id
}

/** What waits for a place follows it to the id that the service gives it. No text that somebody writes holds such an id. */
export function carryListChanges(from: string, to: string): void {
  const carry = (change: Change): Change => {
    const text = JSON.stringify(change)
    return text.includes(from) ? JSON.parse(text.replaceAll(from, to)) : change
  }
  unsent.write((changes) => changes.map(carry))
}

async function post({ delivery, authorId, refusal, ...change }: Change): Promise<Answer> {
  const { method, fields } = change
  const { channelId = '', colonyId = '' } = fields as { channelId?: string; colonyId?: string }
  const place = answerOfPlace(channelId) ?? answerOfColony(colonyId)
  const { status, body } = place ?? (await request(method, pathOf(change), method === 'DELETE' ? undefined : fields, { mayRepeat: true }))
  if (!isSuccess(status)) return { status, body }
  return { status, body: method === 'POST' ? { ...change, recordId: takeId(change, body) } : change }
}

function tell({ now }: Delivered<Change>): void {
  if (now && !now.delivery) settleListChange(now)
  if (now?.list === 'cards' && !now.delivery) tellOtherTabs({ event: 'quorvane_card_changed', detail: now })
  announce('quorvane_lists_changed')
}

/** Changes of the person's own apps or linked accounts, of the cards of boards, of the categories of colonies: no list waits for another. */
export function listChangeShelf(list: ListChange['list']): Shelf<Change> {
  const isOwn = (change: Change) => change.list === list
  return {
    name: `list_${list}`,
    read: () => unsentListChanges().filter(isOwn),
    write: (change) => unsent.write((all) => [...all.filter((one) => !isOwn(one)), ...change(all.filter(isOwn))]),
    post,
    tell,
  }
}

const lists = Object.keys(listPaths) as ListChange['list'][]

export function sendListChanges(): void {
  for (const list of lists) void sendWaiting(listChangeShelf(list))
}
