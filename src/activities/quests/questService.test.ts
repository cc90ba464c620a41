/*
 * Runs the quest service against a fake one and checks what ends up in local storage. The tests
 * replace or delete single replies between calls to play a service that answers, refuses or falls
 * silent. Storage is cleared before each test, since the service falls back on it and a leftover
 * list would change the outcome.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Quest } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { readItem, writeItem } from '@/core/storage'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { questService } from './questService'

const quest = (id: string, more: Partial<Quest> = {}) => ({ id, title: id, status: 'available', progress: 0, ...more }) as Quest
const idsOf = (quests: Quest[]) => quests.map(({ id }) => id)
const path = '/v1/community/quests'

beforeEach(() => localStorage.clear())

// The first call also stores both quests. With the reply gone, the second reads them back and
// drops the retired id, which the live list was allowed to contain.
test('the list of the service counts, else the last one, without those that older versions had built in', async () => {
  const service = fakeService({ [`GET ${path}`]: [quest('one'), quest('quest_chess_master')] })
  expect(idsOf(await questService.getQuests())).toEqual(['one', 'quest_chess_master'])
  delete service.replies[`GET ${path}`]
  expect(idsOf(await questService.getQuests())).toEqual(['one'])
})

test.each([
  ['refuses', { '*': refuse(403, 'Tidak boleh') }, { success: false, message: 'Tidak boleh' }],
  ['is silent', {}, { success: false, isUnanswered: true }],
])('what an administrator changes has not happened while the service %s', async (_how, replies, answer) => {
  fakeService(replies)
  // Seeds the stored list, which the last check reads back because the list request gets no usable
  // answer either.
  writeItem('quorvane_community_quests', [quest('one')])
  expect(await questService.createQuest('tiga', { title: 'Tiga' })).toMatchObject(answer)
  expect(await questService.updateQuest('one', { title: 'Tidak' })).toMatchObject(answer)
  expect(await questService.deleteQuest('one')).toMatchObject(answer)
  expect(idsOf(await questService.getQuests())).toEqual(['one'])
})

test('a new quest whose answer was lost is one quest when it is saved again, with what was typed since', async () => {
  // Without replies the first POST ends unanswered, so no lookup or update follows it yet.
  const { replies, sent } = fakeService()
  expect(await questService.createQuest('tiga', { title: 'Tiga' })).toMatchObject({ isUnanswered: true })
  // The refusal is an answer, so the service looks the id up, finds it in the list and sends the
  // new title by PUT.
  replies[`POST ${path}`] = refuse(409, 'Sudah dipakai')
  replies[`GET ${path}`] = [quest('tiga')]
  replies[`PUT ${path}/tiga`] = (changes: object) => ({ success: true, quest: quest('tiga', changes) })
  expect(await questService.createQuest('tiga', { title: 'Empat' })).toMatchObject({ id: 'tiga', title: 'Empat' })
  // Both tries must carry the same id; otherwise the second would make another quest.
  expect(sent.filter(({ request }) => request.startsWith('POST')).map(({ body }) => body)).toMatchObject([{ id: 'tiga' }, { id: 'tiga' }])
  expect(readItem('quorvane_community_quests')).toMatchObject([{ id: 'tiga', title: 'Empat' }])
})

test.each(['acceptQuest', 'updateProgress', 'claimQuest'] as const)('%s has not happened until the service says so', async (step) => {
  const service = fakeService()
  expect(isRefused(await questService[step]('one'))).toBe(true)
  // An answer without success: true still counts as refused, even though one arrived.
  service.replies['*'] = {}
  expect(isRefused(await questService[step]('one'))).toBe(true)
  service.replies['*'] = { success: true }
  expect(isRefused(await questService[step]('one'))).toBe(false)
})
