import { vi } from 'vitest'

type Sent = { request: string; body: unknown }

/** A value is answered as JSON. A function gets the body that was sent and answers a value, a `Response` or a promise. */
type Reply = unknown | ((body: unknown) => unknown)

/** What the service answers to a request that it refuses. */
export const refuse = (status: number, message = '') => Response.json({ success: false, message }, { status })

const givenUp = (signal?: AbortSignal | null) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)))

/**
 * Stands in for the service at the transport's edge. `replies` are found by method and path, with the query or without:
 * `{'GET /v1/colony/colonies': [colony], 'POST /v1/colony/colonies/join': refuse(403)}`; `'*'` replies to all others. A
 * request without a reply gets no answer, as when the service is down, so `fakeService()` is an outage. `sent` holds what
 * was asked, in order.
 */
export function fakeService(replies: Record<string, Reply> = {}) {
  const sent: Sent[] = []

  async function answer(input: RequestInfo | URL, init: RequestInit = {}): Promise<Response> {
    const { pathname, search } = new URL(input instanceof Request ? input.url : input)
    const bare = `${init.method ?? 'GET'} ${pathname.replace(/^\/api/, '')}`
    const request = bare + search
    const body: unknown = typeof init.body === 'string' ? JSON.parse(init.body) : undefined
    sent.push({ request, body })
    const key = [request, bare, '*'].find((name) => name in replies)
    if (key === undefined) throw new TypeError('Failed to fetch')
    const reply = replies[key]
    const value: unknown = await Promise.race([typeof reply === 'function' ? reply(body) : reply, givenUp(init.signal)])
    return value instanceof Response ? value.clone() : Response.json(value)
  }

  vi.spyOn(globalThis, 'fetch').mockImplementation(answer)
  return { sent, replies }
}
