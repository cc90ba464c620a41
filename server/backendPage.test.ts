// @vitest-environment node
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { describe, expect, test } from 'vitest'
import { serveFiles } from './files'
import { families } from './routes/families'
import { assemble } from './Service'

/**
 * Both paths are relative, so the tests have to run from the root of the project.
 */
const page = readFileSync('docs/backend.md', 'utf8')
const events = readFileSync('src/core/socketEvents.ts', 'utf8')
/**
 * Order and repeated mentions don't count in the comparisons below.
 */
const sorted = (found: Iterable<string>) => [...new Set(found)].sort()

/** Names of path parameters are free: the page and the code may call them differently. */
const nameless = (request: string) => request.replace(/:\w+/g, ':id')

/**
 * Registers the routes on a real service over a throwaway folder and reads them back from the
 * router, so a new route shows up here without being listed by hand. `/api/v1/x` is returned as
 * `/v1/x`, the way the page writes it.
 */
function servedRequests(): string[] {
  const dataFolder = mkdtempSync(join(tmpdir(), 'quorvane-'))
  const service = assemble({ dataFolder })
  for (const family of families) family(service)
  serveFiles(service.routes.app, service.store)
  service.store.close()
  rmSync(dataFolder, { recursive: true })
  return service.routes.app.routes
    .filter(({ method }) => method !== 'ALL')
    .map(({ method, path }) => `${method} ${path.replace('/api', '')}`)
}

describe('docs/backend.md tells what the code does', () => {
  test('every request that is served, and no other', () => {
    // A request counts as told when its table row opens with the verb and then the path in
    // backticks; a mention in running text is not found.
    const told = Array.from(page.matchAll(/^\| (GET|POST|PUT|PATCH|DELETE) \| `(\/v1[^`]*)`/gm), ([, verb, path]) =>
      nameless(`${verb} ${path}`),
    )
    expect(sorted(told)).toEqual(sorted(servedRequests().map(nameless)))
  })

  test('every event of the socket, and no other', () => {
    const told = Array.from(page.matchAll(/^\| `(COMMUNITY_\w+)`/gm), ([, name = '']) => name)
    expect(sorted(told)).toEqual(sorted(events.match(/COMMUNITY_\w+/g) ?? []))
  })
})
