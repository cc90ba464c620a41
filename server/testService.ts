import { mkdtempSync, rmSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { io, type Socket } from 'socket.io-client'
import { afterAll } from 'vitest'
import type { ClientToServerEvents, ServerToClientEvents } from '@/core/socketEvents'
import { createService } from './createService'
import type { Settings } from './Service'

type Verb = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'
// biome-ignore lint/suspicious/noExplicitAny: tests look into answers of every kind
type Answer = { status: number; body: any }
export type TestPerson = {
  id: string
  ask(verb: Verb, path: string, body?: unknown): Promise<Answer>
  /** Opens a socket and collects all that it hears, as [event, payload]. `presence`: chosen, and yet to arrive. */
  listen(presence?: string): Promise<{ socket: Socket<ServerToClientEvents, ClientToServerEvents>; heard: [string, unknown][] }>
}

/** On a free port, with an empty temporary folder; gone when the test file ends. Answers its address. */
async function startService(settings?: Partial<Settings>): Promise<string> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'quorvane-'))
  const { server, close } = createService({ dataFolder, devSignIn: true, ...settings })
  server.keepAliveTimeout = 0 // it shares its process with tests that hold it up for seconds
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  afterAll(async () => {
    await close()
    rmSync(dataFolder, { recursive: true })
  })
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`
}

/** The backend that `QUORVANE_TEST_ORIGIN` names; else, and for settings of its own, a service that only this test file has. */
export async function startTestService(settings?: Partial<Settings>) {
  const origin = (!settings && process.env.QUORVANE_TEST_ORIGIN) || (await startService(settings))
  const sockets: Socket[] = []
  afterAll(() => {
    for (const socket of sockets) socket.disconnect()
  })

  async function ask(token: string, verb: Verb, path: string, body?: unknown): Promise<Answer> {
    const headers = { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }) }
    const response = await fetch(`${origin}/api${path}`, { method: verb, headers, body: JSON.stringify(body) })
    return { status: response.status, body: await response.json() }
  }

  const person = (token: string, id = ''): TestPerson => ({
    id,
    ask: (verb, path, body) => ask(token, verb, path, body),
    async listen(presence) {
      const socket = io(origin, { path: '/api/socket.io', auth: { token, presence }, transports: ['websocket'], forceNew: true })
      sockets.push(socket)
      const heard: [string, unknown][] = []
      socket.onAny((event, payload) => heard.push([event, payload]))
      await new Promise<void>((resolve, reject) => socket.once('connect', resolve).once('connect_error', reject))
      return { socket, heard }
    },
  })

  return {
    origin,
    nobody: person(''),
    /** Whoever holds this token. */
    person,

    /** Several new people at once. */
    async people<const N extends string[]>(...names: N): Promise<{ [K in keyof N]: TestPerson }> {
      return (await Promise.all(names.map((name) => this.join(name)))) as { [K in keyof N]: TestPerson }
    },

    /** Somebody new. */
    join(name: string): Promise<TestPerson> {
      return this.signIn({ name })
    },

    /** Through the local identity page, where one types a name or chooses an account. */
    async signIn(form: { name: string } | { account: string }): Promise<TestPerson> {
      const body = new URLSearchParams(form)
      const page = await fetch(`${origin}/api/v1/authn/local?state=s`, { method: 'POST', body, redirect: 'manual' })
      const code = new URL(page.headers.get('Location') ?? '', origin).searchParams.get('code')
      const claimed = await ask('', 'POST', '/v1/authn/federated/claim', { providerName: 'google', code })
      return person(claimed.body.token, claimed.body.id)
    },
  }
}

/** A colony with a text channel, founded by the first and joined by the others. */
export async function startColony(owner: TestPerson, ...members: TestPerson[]): Promise<{ colonyId: string; channelId: string }> {
  const colony = await owner.ask('POST', '/v1/colony/colonies', { name: 'Uji Coba', isPublic: true, visibility: 'public' })
  const colonyId = colony.body.id
  for (const member of members) await member.ask('POST', '/v1/colony/colonies/join', { colonyId }) // greeted nowhere yet
  const channel = await owner.ask('POST', '/v1/colony/channels', { name: 'umum', colonyId, type: 'text' })
  return { colonyId, channelId: channel.body.id }
}
