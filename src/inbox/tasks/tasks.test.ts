/*
 * Checks the filters of the task list and the hook that changes assignments. The two tables run
 * listTasks and countTasks over one shared set of tasks and a fixed day, so the results do not
 * depend on the clock. The other tests render useAssignments against a fake service, change a card
 * through the handlers, and compare what was sent with what is shown. Local storage is emptied
 * before each test, so that nothing kept there reaches the next one.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import type { Assignment } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { announce } from '@/core/windowEvents'
import { countTasks, listTasks, type TaskTab } from './taskLists'
import { useAssignments } from './useAssignments'

/**
 * Gives a complete open task whose title equals its id. `more` is spread last, so it wins over the
 * defaults.
 */
const task = (id: string, more: Partial<Assignment> = {}): Assignment => ({
  ...{ id, title: id, description: '', columnId: 'todo', priority: 'medium', dueDate: null, tags: [] },
  ...{ assigneeId: 'ayu', assigneeName: 'Ayu', assigneeAvatar: null, channelId: 'papan', channelName: 'persiapan' },
  ...{ colonyId: 'gunung', hubName: 'Gunung', createdAt: '2026-12-01T00:00:00Z', completedAt: null },
  ...more,
})

const today = '2026-12-25'
/**
 * Each task stands for one case around `today`: the day before, the day itself, the day after, no
 * date, and done although its date has passed. The last one lies in colony 'lama', which is not
 * among `colonies`.
 */
const tasks = [
  task('telat', { dueDate: '2026-12-24' }),
  task('hari ini', { dueDate: '2026-12-25' }),
  task('besok', { dueDate: '2026-12-26' }),
  task('kapan saja'),
  task('beres', { dueDate: '2026-12-24', columnId: 'done' }),
  task('pribadi', { colonyId: 'quorvane', channelName: '' }),
  task('ditinggalkan', { colonyId: 'lama', channelName: 'arsip' }),
]
const colonies = [{ id: 'gunung' }]

// The first row lists five titles but counts 6: countTasks looks at the tab alone and so includes
// 'ditinggalkan', which listTasks drops because its colony is not known.
test.each<[TaskTab, string[], number]>([
  ['assigned_to_me', ['telat', 'hari ini', 'besok', 'kapan saja', 'pribadi'], 6],
  ['upcoming', ['besok'], 1],
  ['overdue', ['telat'], 1],
  ['completed', ['beres'], 1],
])('%s lists %j, and counts %i whatever is filtered', (tab, titles, count) => {
  const listed = listTasks(tasks, { tab, search: '', colonyId: 'all', colonies, today })
  expect([listed.map(({ title }) => title), countTasks(tasks, tab, today)]).toEqual([titles, count])
})

// Each row overrides some of the defaults. With no colonies the check for left boards is off and
// 'ditinggalkan' is found; with 'gunung' known, the same search finds nothing. 'ARSIP' has to
// match the channel name 'arsip', so case must not matter.
test.each<[Partial<Parameters<typeof listTasks>[1]>, string[]]>([
  [{ search: 'ARSIP', colonies: [] }, ['ditinggalkan']],
  [{ search: 'ARSIP' }, []],
  [{ search: 'persiapan', colonyId: 'gunung' }, ['telat', 'hari ini', 'besok', 'kapan saja']],
])('%o finds %j', (choice, titles) => {
  const listed = listTasks(tasks, { tab: 'assigned_to_me', search: '', colonyId: 'all', colonies, today, ...choice })
  expect(listed.map(({ title }) => title)).toEqual(titles)
})

const path = '/v1/community/assignments'

/**
 * Renders the hook with one loaded task. `sent` and `shown` are functions because the requests and
 * the hook's result change after this returns.
 */
async function open(first: Assignment) {
  signIn()
  const service = fakeService({ [`GET ${path}`]: [first], [`PUT ${path}/${first.id}`]: {} })
  const { result } = renderHook(() => useAssignments('pertama', (text) => text))
  await waitFor(() => expect(result.current.assignments).toHaveLength(1))
  /** The service keeps what it is told, as long as it takes it. */
  service.replies[`PUT ${path}/${first.id}`] = (body: Partial<Assignment>) => {
    // Later loads get the body merged into `first`, so a reload confirms the change instead of
    // bringing back the old card.
    service.replies[`GET ${path}`] = [{ ...first, ...body }]
    return { ...first, ...body }
  }
  const sent = () => service.sent.findLast(({ request }) => request.startsWith('PUT'))?.body
  return { ...service, result, requests: service.sent, sent, shown: () => result.current.assignments[0] }
}

beforeEach(() => localStorage.clear())

test('a task is done and open again, also by way of the form; what was emptied reaches the service', async () => {
  const { result, sent, shown } = await open(task('a', { description: 'Lama', dueDate: today }))
  await act(async () => void (await result.current.handleToggleComplete('a')))
  expect(shown()).toMatchObject({ columnId: 'done', completedAt: expect.any(String) })
  // The card was done, so moving it to 'review' must also clear `completedAt`, although the form
  // did not send it. The empty description and the null date must go out as they are.
  await act(async () => void (await result.current.handleUpdateAssignment('a', { columnId: 'review', description: '', dueDate: null })))
  expect(sent()).toEqual({ columnId: 'review', completedAt: null, description: '', dueDate: null })
  expect(shown()).toMatchObject({ columnId: 'review', completedAt: null, description: '', dueDate: null })
  await act(async () => void (await result.current.handleUpdateAssignment('a', { title: 'b', columnId: 'review' })))
  // The card is already in 'review', so naming that column again is no move and no `completedAt`
  // is added.
  expect(sent()).toEqual({ title: 'b', columnId: 'review' })
})

test('a refused change is undone and says why; a deleted board takes its tasks along', async () => {
  const { result, replies, shown } = await open(task('a'))
  replies[`PUT ${path}/a`] = refuse(403, 'Tugas ini sudah tidak ada.')
  // A refusal comes back as the reply and is not thrown, so the message can be read from the
  // result.
  await act(async () => expect(await result.current.handleToggleComplete('a')).toMatchObject({ message: 'Tugas ini sudah tidak ada.' }))
  expect(shown()).toMatchObject({ columnId: 'todo', completedAt: null })
  await act(async () => announce('quorvane_channel_deleted', { channelId: 'papan' }))
  expect(shown()).toBeUndefined()
})

test('who has a card open while another tab sends it changes the one that the service knows by then', async () => {
  const { result, replies, requests } = await open(task('a'))
  replies[`PUT ${path}/b`] = {}
  const fields = { title: 'Baru', clientId: 'card_here' }
  // Tells that the card known here as 'card_here' now has the record id 'b'. The update below
  // still uses the old id and has to arrive at 'b'.
  announce('quorvane_card_changed', { id: 'change_1', list: 'cards', method: 'POST', recordId: 'b', fields })
  await act(async () => void (await result.current.handleUpdateAssignment('card_here', { title: 'Lebih baru' })))
  expect(requests.at(-1)).toMatchObject({ request: `PUT ${path}/b`, body: { title: 'Lebih baru' } })
})
