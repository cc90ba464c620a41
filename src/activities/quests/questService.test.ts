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

test('the list of the service counts, else the last one; what was deleted here stays away from both', async () => {
  writeItem('quorvane_deleted_quest_ids', ['gone'])
  const service = fakeService({ [`GET ${path}`]: [quest('one'), quest('gone'), quest('quest_chess_master')] })
  expect(idsOf(await questService.getQuests())).toEqual(['one', 'quest_chess_master'])
  delete service.replies[`GET ${path}`]
  expect(idsOf(await questService.getQuests())).toEqual(['one'])
})

test('what an administrator changes stands here while the service is silent, and not when it refuses', async () => {
  const service = fakeService()
  writeItem('quorvane_community_quests', [quest('one', { progress: 2 })])
  const created = await questService.createQuest({ id: 'two', title: 'Baru', rewardDew: 0 })
  expect(created).toMatchObject({ quest: { id: 'two', rewardDew: 100, status: 'available' } })
  expect(await questService.updateQuest('one', { title: 'Lain' })).toMatchObject({ quest: { title: 'Lain', progress: 2 } })
  expect(isRefused(await questService.deleteQuest('two'))).toBe(false)
  expect(idsOf(await questService.getQuests())).toEqual(['one'])

  service.replies['*'] = refuse(403, 'Tidak boleh')
  const answers = [
    await questService.createQuest({ title: 'Tiga' }),
    await questService.updateQuest('one', { title: 'Tidak' }),
    await questService.deleteQuest('one'),
  ]
  for (const answer of answers) expect(answer).toMatchObject({ success: false, message: 'Tidak boleh' })
  expect(readItem('quorvane_community_quests')).toMatchObject([{ id: 'one', title: 'Lain' }])
  expect(readItem('quorvane_deleted_quest_ids')).toEqual(['two'])
})

test.each(['acceptQuest', 'updateProgress', 'claimQuest'] as const)('%s has not happened until the service says so', async (step) => {
  const service = fakeService()
  expect(isRefused(await questService[step]('one'))).toBe(true)
  service.replies['*'] = {}
  expect(isRefused(await questService[step]('one'))).toBe(true)
  service.replies['*'] = { success: true }
  expect(isRefused(await questService[step]('one'))).toBe(false)
})
