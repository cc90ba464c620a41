// @vitest-environment node
import { expect, test } from 'vitest'
import { createTurns } from './createTurns'

// Her three requests never sleep and take 150 ms together; his three end near 200, 300 and 450 ms.
test('whoever has kept the service busy waits between their requests, and others are answered meanwhile', async () => {
  const turns = createTurns()
  const answered: string[] = []
  const ask = async (userId: string) => {
    await turns.wait(userId)
    const begun = performance.now()
    while (performance.now() < begun + 50);
    turns.spend(userId, begun)
    answered.push(userId)
  }
  // At a price of 3, 2050 ms put his mark 4100 ms ahead, 100 more than is allowed, so his first
  // request has to sleep.
  turns.spend('budi', performance.now() - 2050)
  const begun = performance.now()
  const all = ['budi', 'budi', 'budi', 'ani', 'ani', 'ani'].map(ask)
  await Promise.all(all)
  expect(answered).toEqual(['ani', 'ani', 'ani', 'budi', 'budi', 'budi'])
  expect(performance.now() - begun).toBeGreaterThan(400) // of which he has 150
})
