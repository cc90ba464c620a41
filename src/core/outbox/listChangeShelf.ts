import { apiPath, isSuccess, request } from '../http'
import type { ListChange, Unsent } from '../records'
import { settleListChange } from '../services/ownLists'
import { hasId } from '../shapes'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'
import { tellOtherTabs } from './otherTabs'
import type { Shelf } from './outbox'
import { answerOfColony, answerOfPlace } from './unsentPlace'

const listName = 'quorvane_unsent_list_changes'

export const listPaths: Record<ListChange['list'], string> = {
  games: '/v1/community/games',
  connections: '/v1/community/connections',
  cards: '/v1/community/assignments',
  categories: '/v1/colony/categories',
}

function pathOf({ list, method, recordId }: ListChange): string {
  if (method === 'POST') return listPaths[list]
  const segment = apiPath`/${recordId}`
  return segment && listPaths[list] + segment
}

const keepUnsent = (changes: (Unsent & ListChange)[]): void =>
  void writeItem(
    listName,
    changes.filter(({ delivery }) => delivery),
  )

/** What the service calls a record that was made here. */
const givenIds = new Map<string, string>()

export const idOfRecord = (id: string): string => givenIds.get(id) ?? id

/** Later changes of a new record wait for the id that the service gives it. */
function takeId({ recordId }: ListChange, answer: unknown): string {
  if (!hasId(answer) || answer.id === recordId) return recordId
  const { id } = answer
  givenIds.set(recordId, id)
  keepUnsent(readItem(listName).map((change) => (change.recordId === recordId ? { ...change, recordId: id } : change)))
  return id
}

/** What waits for a place follows it to the id that the service gives it. No text that somebody writes holds such an id. */
export function carryListChanges(from: string, to: string): void {
  const changes = readItem(listName)
  if (changes.length > 0) keepUnsent(JSON.parse(JSON.stringify(changes).replaceAll(from, to)))
}

/** Changes of lists: the person's own apps and linked accounts, the cards of boards, the categories of colonies. */
export const listChangeShelf: Shelf<Unsent & ListChange> = {
  name: 'own_lists',
  read: () => readItem(listName),
  write: (change) => keepUnsent(change(readItem(listName))),
  post: async ({ delivery, authorId, refusal, ...change }) => {
    const { method, fields } = change
    const { channelId = '', colonyId = '' } = fields as { channelId?: string; colonyId?: string }
    const place = answerOfPlace(channelId) ?? answerOfColony(colonyId)
    const { status, body } = place ?? (await request(method, pathOf(change), method === 'DELETE' ? undefined : fields, { mayRepeat: true }))
    if (!isSuccess(status)) return { status, body }
    return { status, body: method === 'POST' ? { ...change, recordId: takeId(change, body) } : change }
  },
  tell: ({ now }) => {
    if (now && !now.delivery) settleListChange(now)
    if (now?.list === 'cards' && !now.delivery) tellOtherTabs({ event: 'quorvane_card_changed', detail: now })
    announce('quorvane_lists_changed')
  },
}
