import { idNow } from './givenIds'
import { mendFields } from './mendFields'
import { decodeTokenPayload } from './session/decodeTokenPayload'
import { isRecord } from './shapes'
import { readItem } from './storage'
import { announce } from './windowEvents'

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'
type Params = Record<string, unknown>
export type Answer = { status: number; body: unknown }
type RequestOptions = {
  params?: Params
  /** A second copy of it does no harm: then nobody waits for minutes, as browsers do, on a line that is dead. */
  mayRepeat?: boolean
  /** Ends it before its answer. */
  signal?: AbortSignal
  /** Also in the page's first moment: an answer from before the connection doesn't know what has begun since. */
  asksAnew?: boolean
  /** It goes out even when the page is left at once. */
  keepalive?: boolean
}

const noAnswer: Answer = { status: 0, body: {} }
const refusals = new Set([400, 401, 403, 409, 410, 413, 422, 429])

/**
 * Refused: nothing may change here. Of what the outbox sends, everything else that isn't a success has merely had no answer
 * and goes out again. For all other changes see `isFailure`.
 */
export const isRefusal = (status: number): boolean => refusals.has(status)

/** A refusal that stands: neither the next sign-in nor a quieter moment changes it. */
export const isFinal = (status: number): boolean => isRefusal(status) && status !== 401 && status !== 429

/** For invites, joins and templates an unknown code is a refusal too. */
export const isRefusedCode = (status: number): boolean => isRefusal(status) || status === 404

export const isSuccess = (status: number): boolean => status >= 200 && status < 300

/** For changes that nothing sends later: whatever is no success has failed, silence too. */
export const isFailure = (status: number): boolean => !isSuccess(status)

export const isSilence = (status: number): boolean => status === 0 || status >= 500

/** The sentence with which the service explains a refusal, or the empty text. */
export function refusalMessage(body: unknown): string {
  return isRecord(body) && typeof body.message === 'string' ? body.message : ''
}

/**
 * Builds a request path; the only way for an id to get into one. An id can't reach another path: it is encoded as one
 * segment, and an empty id, ".", ".." or one with half a character give the empty path, for which nothing is sent. One made here
 * becomes the service's own.
 */
export function apiPath(texts: TemplateStringsArray, ...ids: (string | number)[]): string {
  const segments = ids.map((id) => idNow(String(id)))
  if (segments.some((id) => id === '' || id === '.' || id === '..' || /\p{Surrogate}/u.test(id))) return ''
  return String.raw({ raw: texts }, ...segments.map((id) => encodeURIComponent(id).replaceAll('%40', '@')))
}

export function buildApiUrl(path: string, options?: { params?: Params }): string {
  const origin = typeof window === 'undefined' ? '' : window.location.origin
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(options?.params ?? {})) {
    if (value !== undefined && value !== null && value !== '') query.append(name, String(value))
  }
  const address = `${origin}/api${path}`
  if (query.size === 0) return address
  return `${address}${address.includes('?') ? '&' : '?'}${query}`
}

export const storedToken = (): string => readItem('token') || readItem('ap_token')

const ownerOf = (token: string): unknown => decodeTokenPayload(token)?.id

/**
 * Whether whoever used this token has gone since: what they have asked for is nobody's business any more. After a session that
 * has merely ended, what became of their changes still counts: unsent words wait for their author.
 */
function isForeign(method: Method, token: string): boolean {
  const now = storedToken()
  if (token === '' || now === token) return false
  if (now !== '') return ownerOf(now) !== ownerOf(token)
  return method === 'GET' || readItem('quorvane_last_user_id') === ''
}

/** There a 401 speaks of a code or a password, not of the stored session. */
const isSignIn = (path: string): boolean => path.startsWith('/v1/authn/')

/** Twenty seconds, and one more for every 5,000 characters to send: several files may share a narrow line. */
const patienceFor = (body = ''): number => 20_000 + Math.round(body.length / 5)
/** A list may stand behind all else that the page loads. */
const patienceForLists = 60_000

/** The answers of the page's first moment: several of its parts ask for the same, and what the address needs is asked for before they stand. */
const firstAnswers = new Map<string, Promise<Answer>>()
let isStarting = false

/** Whether an answer may be one that was asked for before this moment. */
export const sharesAnswers = (): boolean => isStarting

/** Something has happened: whoever asks from now on gets an answer that knows of it. */
export const forgetAnswers = (): void => firstAnswers.clear()

/** From now on whoever asks for the same gets the same answer, until something is changed or the answered function is called. */
export function shareAnswers(): () => void {
  isStarting = true
  return () => {
    isStarting = false
    firstAnswers.clear()
  }
}

/** One request. Never raises: `status` is 0 when no answer came, `body` is `{}` when there was none to read. */
export function request(method: Method, path: string, data?: unknown, options: RequestOptions = {}): Promise<Answer> {
  if (method !== 'GET') forgetAnswers()
  if (!isStarting || method !== 'GET' || options.signal || options.asksAnew) return ask(method, path, data, options)
  const question = `${storedToken()} ${buildApiUrl(path, options)}`
  const known = firstAnswers.get(question)
  if (known) return known
  const answer = ask(method, path, data, options)
  firstAnswers.set(question, answer)
  void answer.then(({ status }) => isSuccess(status) || firstAnswers.delete(question)) // the next one may have more luck
  return answer
}

/** By its `clientId` the service recognises a record: that one stays. */
const withIdNow = (key: string, value: unknown) => (typeof value === 'string' && key !== 'clientId' ? idNow(value) : value)

async function ask(
  method: Method,
  path: string,
  data: unknown,
  { params, mayRepeat, signal: wanted, keepalive }: RequestOptions,
): Promise<Answer> {
  if (path === '') return { status: 400, body: {} }
  const token = storedToken()
  const headers: Record<string, string> = {}
  if (method !== 'DELETE' || data !== undefined) headers['Content-Type'] = 'application/json'
  if (token) headers.Authorization = `Bearer ${token}`
  try {
    const body = data === undefined ? undefined : JSON.stringify(data, withIdNow)
    const longest = mayRepeat ? patienceFor(body) : method === 'GET' && patienceForLists
    const patience = longest ? AbortSignal.timeout(longest) : undefined
    const signal = patience && wanted ? AbortSignal.any([patience, wanted]) : (patience ?? wanted)
    // A browser that gives a tab back takes its answers from its disk, whatever stands here: 'reload' replaces somebody else's.
    const response = await fetch(buildApiUrl(path, { params }), { method, headers, body, signal, keepalive, cache: 'reload' })
    const answer = mendFields(await response.json().catch(() => ({})))
    if (isForeign(method, token)) return noAnswer
    if (response.status === 401 && token && token === storedToken() && !isSignIn(path)) announce('quorvane_session_refused')
    return { status: response.status, body: answer }
  } catch {
    return noAnswer
  }
}

async function usable(answer: Promise<Answer>): Promise<unknown> {
  const { status, body } = await answer
  return isSuccess(status) ? body : {}
}

/** For callers that recognise a usable answer by its shape: every failure is the empty record. */
export const apiClient = {
  get: (path: string, options?: Pick<RequestOptions, 'params' | 'asksAnew'>) => usable(request('GET', path, undefined, options)),
  post: (path: string, body: unknown = {}) => usable(request('POST', path, body)),
  put: (path: string, body: unknown = {}) => usable(request('PUT', path, body)),
  patch: (path: string, body: unknown = {}) => usable(request('PATCH', path, body)),
  /** Answers the body of a refusal too, as it came. */
  delete: async (path: string, options?: { params?: Params; data?: unknown }) =>
    (await request('DELETE', path, options?.data, options)).body,
}
