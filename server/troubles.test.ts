// @vitest-environment node
import { mkdtempSync, rmSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import Database from 'libsql'
import { io } from 'socket.io-client'
import { afterEach, expect, test, vi } from 'vitest'
import { createService } from './createService'
import { openStore } from './store/Store'

const folders: string[] = []
const newFolder = () => {
  const folder = mkdtempSync(join(tmpdir(), 'quorvane-'))
  folders.push(folder)
  return folder
}
afterEach(() => {
  for (const folder of folders.splice(0)) rmSync(folder, { recursive: true })
})

async function start(dataFolder: string) {
  const { server, close } = createService({ dataFolder, devSignIn: true })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  const signIn = async (id: string): Promise<string> => {
    const headers = { 'Content-Type': 'application/json' }
    const answer = await fetch(`${origin}/api/v1/authn/dev/login`, { method: 'POST', headers, body: JSON.stringify({ id }) })
    return (await answer.json()).token
  }
  return { origin, signIn, close }
}

test('what can’t be stored while another program writes fails alone: later news reach people', () => {
  const store = openStore(newFolder())
  const tell = vi.fn()
  store.close()
  expect(() => store.transaction(() => undefined)).toThrow()
  store.afterwards(tell)
  expect(tell).toHaveBeenCalled()
})

test('the face of a deleted account leaves the audit log, also where older entries don’t say whose it is', async () => {
  const dataFolder = newFolder()
  const service = await start(dataFolder)
  const disk = new Database(join(dataFolder, 'quorvane.db'))
  const ask = async (token: string, method: string, path: string, body: object) => {
    const headers = { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` }
    return await (await fetch(`${service.origin}/api${path}`, { method, headers, body: JSON.stringify(body) })).json()
  }
  const [leaving, namesake] = [await service.signIn('usr_dev_agent_1'), await service.signIn('usr_dev_agent_2')]
  const found = async (token: string, face: string) => {
    await ask(token, 'PATCH', '/v1/users/me', { firstName: 'Sari', lastName: '' })
    await ask(token, 'PUT', '/v1/users/me/profile', { avatarUrl: face })
    const { id: colonyId } = await ask(token, 'POST', '/v1/colony/colonies', { name: 'Uji Coba', isPublic: true })
    await ask(namesake, 'POST', '/v1/colony/colonies/join', { colonyId }) // and has it when its founder goes
  }
  await found(leaving, 'lama.png')
  await found(namesake, 'teman.png')
  disk.exec(`UPDATE auditLog SET record = json_remove(record, '$.actorId')`)
  await found(leaving, 'baru.png')
  await ask(leaving, 'PUT', '/v1/users/me/profile', { recentAvatars: ['lama.png'] })
  await ask(leaving, 'DELETE', '/v1/users/me', {})
  const faces = disk.prepare(`SELECT record ->> 'actorAvatar' AS face FROM auditLog WHERE record ->> 'action' = 'COLONY_CREATED'`).all([])
  expect(faces).toEqual([{ face: null }, { face: 'teman.png' }, { face: null }])
  disk.close()
  await service.close()
})

test('people go on reading when the disk is full', async () => {
  const dataFolder = newFolder()
  const service = await start(dataFolder)
  const token = await service.signIn('usr_dev_agent_1')
  const disk = new Database(join(dataFolder, 'quorvane.db'))
  disk.exec(`UPDATE sessions SET record = json_set(record, '$.lastActive', '2020-01-01T00:00:00.000Z')`)
  disk.exec(`CREATE TRIGGER full BEFORE UPDATE ON sessions BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END`)
  disk.close()
  const answer = await fetch(`${service.origin}/api/v1/users/me`, { headers: { Authorization: `Bearer ${token}` } })
  expect(answer.status).toBe(200)
  await service.close()
})

test('a service that stops tells nobody in a call that the others have left', async () => {
  const service = await start(newFolder())
  const channelId = 'dm-usr_dev_agent_1-usr_dev_agent_2'
  const mediaState = { hasVideo: false, hasAudio: true, isScreenSharing: false }
  const heard: string[] = []
  const sockets = await Promise.all(
    ['usr_dev_agent_1', 'usr_dev_agent_2'].map(async (id) => {
      const auth = { token: await service.signIn(id) }
      const socket = io(service.origin, { path: '/api/socket.io', auth, transports: ['websocket'], reconnection: false })
      socket.onAny((event) => heard.push(event))
      expect(await socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId, mediaState })).toMatchObject({ success: true })
      return socket
    }),
  )
  await service.close()
  await expect.poll(() => sockets.some(({ connected }) => connected)).toBe(false)
  expect(heard).toContain('COMMUNITY_CALL_USER_JOINED')
  expect(heard).not.toContain('COMMUNITY_CALL_USER_LEFT')
})
