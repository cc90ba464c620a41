/*
 * Guards the cost of joining two long talks by counting how often ids are read.
 */
import { expect, test } from 'vitest'
import { joinTalks } from './joinTalks'

test('what was decided about a thousand actions is found without looking through all of them for each', () => {
  let looks = 0
  const talk = (status: string) => {
    const toolCalls = Array.from({ length: 1000 }, (_, at) => ({
      status,
      get id() {
        looks += 1
        return `aksi_${at}`
      },
    }))
    return { messages: [{ id: 'pesan', toolCalls }] }
  }
  const [message] = joinTalks(talk('executed'), talk('pending')).messages
  expect(message?.toolCalls.every(({ status }) => status === 'executed')).toBe(true)
  // Searching the earlier list for each action would take about 500,000 looks; this limit allows
  // ten for each of the 2,000 actions.
  expect(looks).toBeLessThan(20_000)
})
