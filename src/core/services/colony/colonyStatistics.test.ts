/*
 * Checks which numbers a colony gets when the fake service is set up without answers: they have to
 * come from the channels and messages stored beforehand, and from the asked colony alone.
 */
import { expect, test } from 'vitest'
import { saveStoredChannels } from '../../localCache'
import { setMessages } from '../../messageCache'
import type { Message } from '../../records'
import { fakeService } from '../../testing/fakeService'
import { signIn } from '../../testing/signIn'
import { colonyStatistics } from './colonyStatistics'

test('without an answer the numbers are those of this device', async () => {
  signIn()
  fakeService()
  saveStoredChannels([
    { id: 'ch_1', name: 'benih', colonyId: 'hub_kebun' },
    { id: 'ch_2', name: 'panen', colonyId: 'hub_kebun' },
    { id: 'ch_3', name: 'resep', colonyId: 'hub_dapur' },
  ])
  // Ids start at `m0` in each batch, so `ch_2` holds `m0` twice and its expected 5 counts entries,
  // not distinct ids.
  const messages = (count: number, senderRole: string) => Array.from({ length: count }, (_, n) => ({ id: `m${n}`, senderRole }) as Message)
  setMessages('ch_1', messages(3, 'member'))
  setMessages('ch_2', [...messages(4, 'member'), ...messages(1, 'bot')])
  setMessages('ch_3', messages(9, 'member'))
  // 3 + 4 + 1 = 8; the 9 messages of `ch_3` belong to another colony. The busiest channel comes
  // first, 5 before 3.
  expect(await colonyStatistics.getHubStats('hub_kebun')).toMatchObject({
    totalMessages: 8,
    botMessages: 1,
    totalChannels: 2,
    channelActivity: [{ channelName: 'panen', messageCount: 5 }, { channelName: 'benih' }],
  })
  expect(await colonyStatistics.getColonyInsights('hub_kebun')).toMatchObject({ timeRangeDays: 30, peakHoursSummary: '-' })
})
