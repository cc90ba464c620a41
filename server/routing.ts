import { getConnInfo } from '@hono/node-server/conninfo'
import { type Context, Hono, type MiddlewareHandler } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { isRecord, type UnknownRecord } from '@/core/shapes'
import { wholeCharacters } from '@/core/wholeCharacters'
import type { Files } from './files'
import { hasAtMost } from './hasAtMost'
import { Refusal, tooLarge } from './refusal'
import type { Sessions } from './sessions'
import type { Account } from './store/rows'
import type { Store } from './store/Store'

type ParamName<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParamName<`/${Rest}`>
  : Path extends `${string}:${infer Name}`
    ? Name
    : never

/** A request as a handler sees it. */
export type Asked<Path extends string = string> = {
  params: Record<ParamName<Path>, string>
  query(name: string): string
  /** With the address of a file wherever one was sent whole; `sent` is the body as it came. */
  body: UnknownRecord
  sent: UnknownRecord
  origin: string
  userAgent: string
  ipAddress: string
}
type AskedBy<Path extends string = string> = Asked<Path> & { me: Account; sessionId: string }

type Verb = 'get' | 'post' | 'put' | 'patch' | 'delete'
type Answer = object // a record, a list, a Response that writes one, or a Refusal; also a promise of one
type Register<Ask extends 'Asked' | 'AskedBy'> = <Path extends string>(
  path: Path,
  handle: (asked: Ask extends 'Asked' ? Asked<Path> : AskedBy<Path>) => Answer,
) => void
export type Routes = Record<Verb, Register<'AskedBy'>> & { open: Record<Verb, Register<'Asked'>>; app: Hono }

export const ok = { success: true }
const ended = () => new Refusal(401, 'Sesi kamu sudah berakhir. Silakan masuk lagi.')

function upTo(megabytes: number): MiddlewareHandler {
  const maxSize = megabytes * 1024 * 1024
  const onError = () => {
    throw tooLarge()
  }
  const limit = bodyLimit({ maxSize, onError })
  return (c, next) => {
    if (Number(c.req.header('Content-Length')) > maxSize) onError() // a body that nobody has touched leaves the connection in order
    return limit(c, next)
  }
}
type Limits = { size: MiddlewareHandler; values: number }
const forPeople: Limits = { size: upTo(40), values: 200_000 }
/** How much somebody may send who isn't signed in. */
const forStrangers: Limits = { size: upTo(1), values: 10_000 }
/** A form takes far longer to read than its length says. */
export const forForms = upTo(1 / 64)

/**
 * Paths under `/api`. A handler runs in one transaction (an asynchronous one up to its first `await`): what it reads
 * stays true while it works, and a refusal that it throws leaves no trace. One that it answers keeps what it wrote.
 */
export function createRoutes(store: Store, sessions: Sessions, files: Files): Routes {
  const app = new Hono().basePath('/api')

  async function read(c: Context, { size, values }: Limits): Promise<Omit<Asked, 'body'>> {
    await size(c, async () => {})
    return {
      sent: await readBody(c, values),
      params: c.req.param(),
      query: (name) => c.req.query(name) ?? '',
      userAgent: c.req.header('User-Agent') ?? '',
      ipAddress: getConnInfo(c).remote.address ?? '',
      origin: new URL(c.req.url).origin,
    }
  }

  async function answer(c: Context, handle: () => Answer): Promise<Response> {
    const result = await store.transaction(handle)
    if (result instanceof Response) return result
    return result instanceof Refusal ? refuse(c, result) : c.json(result)
  }

  const openTo = (verb: Verb) => (path: string, handle: (asked: Asked) => Answer) =>
    void app[verb](path, async (c) => {
      const asked = await read(c, forStrangers)
      return answer(c, () => handle({ ...asked, body: files.keepPictures(asked.sent) }))
    })

  const signedIn = (verb: Verb) => (path: string, handle: (asked: AskedBy) => Answer) =>
    void app[verb](path, async (c) => {
      const sessionId = await sessions.idIn(bearer(c))
      if (!sessions.open(sessionId)) throw ended() // before a large body is read
      const asked = await read(c, forPeople)
      return answer(c, () => {
        const session = sessions.open(sessionId) // it may have ended meanwhile
        if (!session) throw ended()
        return handle({
          ...asked,
          ...session,
          get body() {
            return files.keepPictures(asked.sent)
          },
        })
      })
    })

  const all = <T>(make: (verb: Verb) => T) => ({
    get: make('get'),
    post: make('post'),
    put: make('put'),
    patch: make('patch'),
    delete: make('delete'),
  })
  return { ...all(signedIn), open: all(openTo), app } as Routes
}

const bearer = (c: Context): string => c.req.header('Authorization')?.replace(/^Bearer /, '') ?? ''

export const refuse = (c: Context, { status, message }: Refusal): Response => c.json({ message, success: false }, status)

const deepest = 64 // whatever walks through a body calls itself for each level
const isShallow = (value: unknown, levels = deepest): boolean =>
  typeof value !== 'object' || value === null || (levels > 0 && Object.values(value).every((part) => isShallow(part, levels - 1)))

const mendText = (_key: string, value: unknown): unknown => (typeof value === 'string' ? wholeCharacters(value) : value)

async function readBody(c: Context, mostValues: number): Promise<UnknownRecord> {
  const text = c.req.method === 'GET' ? '' : await c.req.text()
  if (text === '') return {}
  if (!hasAtMost(mostValues, text)) throw tooLarge()
  try {
    const body: unknown = JSON.parse(text, /\\u[dD]/.test(text) ? mendText : undefined) // half a character comes as an escape alone
    if (isRecord(body) && isShallow(body)) return body
  } catch {
    // No JSON: refused like any other body that isn't a record.
  }
  throw new Refusal(400, 'Isi permintaan tidak bisa dibaca.')
}
