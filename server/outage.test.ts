// @vitest-environment node
import { mkdtempSync, rmSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, test, vi } from 'vitest'
import { messagesOf } from '@/core/messageCache'
import { sendAllWaiting } from '@/core/outbox/startOutbox'
import { messagesApi } from '@/core/services/messagesApi'
import { createService } from './createService'

/**
 * Outlives each restart, so a new service finds what the one before it stored.
 */
const dataFolder = mkdtempSync(join(tmpdir(), 'quorvane-'))
const channelId = 'dm-usr_dev_agent_1-usr_dev_agent_2'
/**
 * Kept before the test replaces the global fetch; the replacement would otherwise call itself.
 */
const send = globalThis.fetch

async function start() {
  const { server, close } = createService({ dataFolder, devSignIn: true })
  // Port 0 takes any free port, so the origin can change with each start and is read anew for
  // every request.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  const kill = () => {
    // Cuts requests off midway instead of letting them finish.
    server.closeAllConnections()
    return close()
  }
  return { origin, kill }
}

let service = await start()
let restarted = Promise.resolve()
function restart() {
  // Restarts queue up: the old service is closed before the next one opens the same folder.
  restarted = restarted.then(async () => {
    await service.kill()
    service = await start()
    sendAllWaiting() // as the page does when its connection is back
  })
}

afterAll(async () => {
  await restarted
  await service.kill()
  rmSync(dataFolder, { recursive: true })
})

async function signIn(): Promise<string> {
  const headers = { 'Content-Type': 'application/json' }
  const body = JSON.stringify({ id: 'usr_dev_agent_1' })
  const answer = await send(`${service.origin}/api/v1/authn/dev/login`, { method: 'POST', headers, body })
  return (await answer.json()).token
}

test('a service that dies while somebody writes loses no message, doubles none and keeps their order', async () => {
  const storage = new Map([['token', await signIn()]])
  vi.stubGlobal('localStorage', { getItem: (key: string) => storage.get(key) ?? null, setItem: () => {}, removeItem: () => {} })

  // It dies before every fifth message reaches it, and before every third answer leaves.
  let posts = 0
  vi.stubGlobal('fetch', async (path: string, init: RequestInit) => {
    // Only posts are counted; other requests get 1, which triggers neither failure.
    const turn = init.method === 'POST' ? ++posts : 1
    if (turn % 5 === 0) restart()
    const answer = await send(`${service.origin}${path}`, init)
    // On turn 3 the service has already answered, yet the page sees a failure and sends again.
    // That is where doubles could arise.
    if (turn % 3 !== 0) return answer
    restart()
    throw new TypeError('Failed to fetch')
  })

  const written = Array.from({ length: 40 }, (_, n) => `pesan ${n}`)
  for (const content of written) {
    // Not awaited, so new messages pile up behind those still under way.
    void messagesApi.sendMessage(channelId, { content })
    await new Promise((resolve) => setTimeout(resolve, 5))
  }
  // Waits until no message carries a delivery state any more.
  await expect.poll(() => messagesOf(channelId).filter(({ delivery }) => delivery), { timeout: 20_000 }).toEqual([])

  const stored = await messagesApi.getMessages(channelId)
  // One exact comparison covers loss, doubles and order.
  expect(stored.map(({ content }) => content)).toEqual(written)
}, 30_000)
