// @vitest-environment node
import { expect, test } from 'vitest'
import type { Ban, Quest } from '@/core/records'
import { startTestService } from './testService'

/**
 * Both tests run against this one service, so what the first leaves behind is still there in the
 * second: each takes its own names and quest ids.
 */
const service = await startTestService()

test('a quest is done step by step and pays once', async () => {
  const admin = service.person((await service.nobody.ask('POST', '/v1/authn/dev/login', { id: 'usr_dev_admin' })).body.token)
  const [ani] = await service.people('Ani Tiga')
  const quest = { id: 'quest_1', title: 'Catur', target: 2, rewardDew: 50, endsAt: '2099-01-01T00:00:00Z' }
  expect(await ani.ask('POST', '/v1/community/quests', quest)).toMatchObject({ status: 403 })
  await admin.ask('POST', '/v1/community/quests', quest)
  // Same quest with an end in the past, so that accepting it fails on time alone.
  await admin.ask('POST', '/v1/community/quests', { ...quest, id: 'quest_2', endsAt: '2020-01-01T00:00:00Z' })
  const step = async (name: string, questId = 'quest_1') =>
    (await ani.ask('POST', `/v1/community/quests/${name}`, { questId, amount: 1 })).status
  // The steps of an array are awaited one after another, so each meets what the one before left.
  // Here quest_2 has ended (410), and quest_1 can be neither claimed nor advanced before it is
  // accepted (409 twice).
  expect([await step('accept', 'quest_2'), await step('claim'), await step('progress')]).toEqual([410, 409, 409])
  // Each progress adds 1 towards the target of 2: the claim at 1 of 2 is refused, the second
  // progress reaches 2.
  expect([await step('accept'), await step('progress'), await step('claim'), await step('progress')]).toEqual([200, 200, 409, 200])
  expect([await step('claim'), await step('claim')]).toEqual([200, 409])
  expect((await ani.ask('GET', '/v1/community/quests/balance')).body).toEqual({ dew: 50 })

  // What was earned stays as it was, whatever becomes of the quest.
  const history = async () =>
    (await ani.ask('GET', '/v1/community/quests/claimed')).body.map(({ title, rewardDew }: Quest) => [title, rewardDew])
  await admin.ask('PUT', '/v1/community/quests/quest_1', { title: 'Halma', rewardDew: 5000 })
  // The claim keeps the title and reward of its own moment: still Catur and 50 after the quest
  // became Halma and 5000.
  expect(await history()).toEqual([['Catur', 50]])
  await admin.ask('DELETE', '/v1/community/quests/quest_1')
  expect(await history()).toEqual([['Catur', 50]])
  expect((await ani.ask('GET', '/v1/community/quests/balance')).body).toEqual({ dew: 50 })
})

test('the newest stands first for everybody: quests, and whoever was banned', async () => {
  const admin = service.person((await service.nobody.ask('POST', '/v1/authn/dev/login', { id: 'usr_dev_admin' })).body.token)
  const [ani, beni, cici] = await service.people('Ani Empat', 'Beni Empat', 'Cici Empat')
  for (const id of ['quest_lama', 'quest_baru']) await admin.ask('POST', '/v1/community/quests', { id, title: id })
  const { body: quests } = await ani.ask('GET', '/v1/community/quests')
  // Only the first two are compared, since quests of the other test may follow them.
  expect(quests.slice(0, 2).map(({ id }: Quest) => id)).toEqual(['quest_baru', 'quest_lama'])

  const { body: colony } = await ani.ask('POST', '/v1/colony/colonies', { name: 'Kebun' })
  const bans = `/v1/colony/colonies/${colony.id}/bans`
  for (const { id } of [beni, cici]) await ani.ask('POST', bans, { userId: id })
  expect((await ani.ask('GET', bans)).body.map(({ userId }: Ban) => userId)).toEqual([cici.id, beni.id])
})
