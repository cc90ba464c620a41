/*
 * Renders the quest hook against a fake service and checks two races: a list that arrives after a
 * newer step, and a claim that was already made elsewhere. Both start from a hook that has
 * finished its first load, then swap replies to steer what the next request sees.
 */
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Quest } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { useQuests } from './useQuests'

const path = '/v1/community/quests'
const quest = (more: Partial<Quest>) =>
  ({ id: 'one', title: 'Catur', status: 'available', progress: 0, target: 2, rewardDew: 50, ...more }) as Quest

beforeEach(() => localStorage.clear())
afterEach(cleanup)

/**
 * Waits until the stored quest is shown, so the first list request is over and later counts start
 * from one.
 */
async function arrive(stored: Quest) {
  const service = fakeService({ [`GET ${path}`]: [stored], [`GET ${path}/claimed`]: [], [`GET ${path}/balance`]: { dew: 0 } })
  const { result } = renderHook(() => useQuests('ayu'))
  await vi.waitFor(() => expect(result.current.quests).toEqual([stored]))
  return { service, result }
}

test('a list that was asked for before a step was taken does not undo it', async () => {
  const { service, result } = await arrive(quest({}))
  const accepted = quest({ status: 'in_progress' })
  // The reply to the second list request stays open until the test calls this with a list.
  let answerLate = (_: Quest[]) => {}
  service.replies[`GET ${path}`] = () => new Promise((resolve) => (answerLate = resolve))
  // Focus makes the hook load again; that request is now under way with the old state.
  act(() => void window.dispatchEvent(new Event('focus')))
  await vi.waitFor(() => expect(service.sent.filter(({ request }) => request === `GET ${path}`)).toHaveLength(2))

  service.replies[`POST ${path}/accept`] = { success: true, quest: accepted }
  await act(async () => void (await result.current.accept(quest({}))))
  service.replies[`GET ${path}`] = [accepted]
  // The late list still says 'available'. It must be dropped, and a third request brings the
  // accepted quest.
  await act(async () => answerLate([quest({})]))
  await vi.waitFor(() => expect(service.sent.filter(({ request }) => request === `GET ${path}`)).toHaveLength(3))
  await act(async () => {})
  expect(result.current.quests).toEqual([accepted])
})

test('a reward that was claimed elsewhere is shown as claimed, and not paid again', async () => {
  const { service, result } = await arrive(quest({ status: 'completed', progress: 2 }))
  const claimed = quest({ status: 'claimed', progress: 2 })
  // The 409 alone would be a refusal. The list showing the quest as claimed settles it, and the
  // reload lifts the balance from 0 to 50.
  Object.assign(service.replies, { [`POST ${path}/claim`]: refuse(409), [`GET ${path}`]: [claimed], [`GET ${path}/balance`]: { dew: 50 } })
  await act(async () => expect(await result.current.claim(quest({ status: 'completed', progress: 2 }))).toEqual({ isSettled: true }))
  expect(result.current.quests).toEqual([claimed])
  expect(result.current.balance).toEqual({ dew: 50 })
})
