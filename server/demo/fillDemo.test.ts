// @vitest-environment node
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { startTestService } from '../testService'

const service = await startTestService({ demo: true })

test('whoever signs in finds a lively colony with a channel of every kind, and every picture in it', async () => {
  const [newcomer] = await service.people('Orang Baru')
  const [colony, ...others] = (await newcomer.ask('GET', '/v1/colony/colonies')).body
  expect(colony).toMatchObject({ name: 'Pendaki Nusantara', role: 'member' })
  // Comparing both at once also proves that a newcomer belongs to no second colony.
  expect([colony.onlineCount > 5, others]).toEqual([true, []])

  const channels = (await newcomer.ask('GET', '/v1/colony/channels')).body
  expect(channels.some(({ unreadCount }: { unreadCount: number }) => unreadCount > 0)).toBe(true)
  const kinds = new Set(channels.map((channel: { type: string }) => channel.type))
  // Duplicates fall away in the set and sorting removes the order, so this fails only when a kind
  // is missing or a new one appears.
  expect([...kinds].sort()).toEqual(['announcement', 'forum', 'kanban', 'stage', 'text', 'voice'])

  const seen = ['/v1/colony/colonies/discover', '/v1/community/members', '/v1/community/quests', '/v1/community/calendar/events']
  const paths = [...seen, ...channels.map(({ id }: { id: string }) => `/v1/colony/channels/${id}/messages`)]
  const answers = await Promise.all(paths.map((path) => newcomer.ask('GET', path)))
  // Searching the answers as text finds a picture in whatever field it lies, however deep.
  const pictures = new Set(JSON.stringify(answers).match(/\/art\/[\w-]+\.\w+/g))
  // Without this, the next check would pass even if no picture had been found. That one compares
  // lists so that a failure names the missing files.
  expect(pictures.size).toBeGreaterThan(15)
  expect([...pictures].filter((picture) => !existsSync(join('public', picture)))).toEqual([])
})
