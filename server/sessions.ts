import { randomBytes } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { sign, verify } from 'hono/jwt'
import { newId } from './ids'
import type { Live } from './live'
import type { People } from './people'
import type { Account, Session } from './store/rows'
import type { Store } from './store/Store'

type OpenSession = { me: Account; sessionId: string }
export type Sessions = ReturnType<typeof createSessions>
const algorithm = 'HS256'

export function createSessions(folder: string, store: Store, people: People, live: Live) {
  const key = signingKey(folder)

  function end(sessionId: string): void {
    store.sessions.remove({ id: sessionId })
    live.cut(sessionId)
  }

  return {
    /** A new session's token; the payload tells the page who signed in. */
    async start(account: Account, userAgent: string, ipAddress: string): Promise<string> {
      const now = new Date().toISOString()
      const session = store.sessions.add({ id: newId('ses'), userId: account.id, userAgent, ipAddress, createdAt: now, lastActive: now })
      const { id, email, firstName, lastName, username, imageUrl } = people.self(account)
      return await sign({ id, email, firstName, lastName, username, imageUrl, sessionId: session.id }, key, algorithm)
    },

    /** The session that a token of ours names. */
    async idIn(token: string): Promise<string | undefined> {
      const payload = await verify(token, key, algorithm).catch(() => undefined)
      return typeof payload?.sessionId === 'string' ? payload.sessionId : undefined
    },

    /** Whose session it is; nothing once it was ended or the account closed. */
    open(sessionId = ''): OpenSession | undefined {
      const session = store.sessions.get(sessionId)
      const me = session && store.accounts.get(session.userId)
      if (!me || me.state) return undefined
      store.afterwards(() => keepLastActive(store, session))
      return { me, sessionId }
    },

    end,
    endAll(userId: string, exceptId?: string): void {
      for (const { id } of store.sessions.find({ userId })) if (id !== exceptId) end(id)
    },
  }
}

/** The key outlives a restart, and with it every session. What a full disk or a power cut has left of one is none. */
function signingKey(folder: string): string {
  const file = join(folder, 'signing.key')
  const isWhole = existsSync(file) && /[!-~]{32}/.test(readFileSync(file, 'utf8'))
  if (!isWhole) writeFileSync(file, randomBytes(32).toString('hex'), { mode: 0o600 })
  return readFileSync(file, 'utf8')
}

/** By itself, after the request: people go on reading when the disk is full. */
function keepLastActive(store: Store, session: Session): void {
  const isRecent = Date.now() - Date.parse(session.lastActive) < 60_000
  if (isRecent) return
  try {
    store.sessions.change(session, { lastActive: new Date().toISOString() })
  } catch {
    // Whoever writes something hears of it.
  }
}
