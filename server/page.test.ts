// @vitest-environment node
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, test, vi } from 'vitest'

vi.stubEnv('VITE_VIDEO_SITE_ORIGIN', 'https://videos.test')
vi.stubEnv('VITE_CHART_SCRIPT', 'https://charts.test/embed/chart.js')
/**
 * Imported only now, because the page's policy is put together from the settings while its module
 * loads.
 */
const { startTestService } = await import('./testService')

const pageFolder = mkdtempSync(join(tmpdir(), 'quorvane-page-'))
for (const folder of ['assets', 'artifact']) mkdirSync(join(pageFolder, folder))
writeFileSync(join(pageFolder, 'index.html'), '<title>Quorvane</title>')
writeFileSync(join(pageFolder, 'assets/page-1.js'), 'start()')
for (const name of ['frame', 'around']) writeFileSync(join(pageFolder, `artifact/${name}.html`), '<title>Cage</title>')
afterAll(() => rmSync(pageFolder, { recursive: true }))

const { origin } = await startTestService({ pageFolder })

// A path that ends in an extension must be a real file, else it gets 404. Others get the index
// page; the dot in the query of the template path doesn't count.
test.each([
  ['/', 200, 'Quorvane'],
  ['/messages', 200, 'Quorvane'],
  ['/template/tpl-1?x=a.b', 200, 'Quorvane'],
  ['/assets/page-1.js', 200, 'start()'],
  ['/assets/page-0.js', 404, 'message'],
  ['/api/v1/nothing', 404, 'message'],
  ['/..%2f..%2fetc/passwd', 200, 'Quorvane'],
])('%s answers %i with %s', async (path, status, text) => {
  const response = await fetch(origin + path)
  expect(response.status).toBe(status)
  expect(await response.text()).toContain(text)
})

const policyOf = async (path: string) => (await fetch(origin + path)).headers.get('Content-Security-Policy')

test('the page runs only its own scripts and those of two sites, and foreign code never has its origin', async () => {
  expect(await policyOf('/ai')).toMatch(/script-src 'self' https:\/\/videos\.test https:\/\/charts\.test;.*frame-ancestors 'none'/)
  // Without allow-same-origin the browser gives the document an opaque origin. The lookahead
  // searches the whole rest of the policy for it.
  expect(await policyOf('/artifact/frame.html')).toMatch(/^sandbox (?!.*allow-same-origin)/)
})

test('nginx sends the same policies', async () => {
  // Takes the lines indented by two spaces that hold a path and a quoted policy.
  const map = readFileSync('docs/nginx.conf', 'utf8').matchAll(/^ {2}(\S+) "(.+)";$/gm)
  for (const [, path = '', policy] of map) {
    // The default entry stands for all other paths, and /ai serves as one of them.
    const sent = await policyOf(path === 'default' ? '/ai' : path)
    // The two test sites are set only here, so they are cut out before comparing.
    expect(sent?.replace(' https://videos.test https://charts.test', '')).toBe(policy)
  }
  // Without this count, a pattern that matches nothing would pass unnoticed.
  expect.assertions(3)
})

test('an invitation leads to the page that joins', async () => {
  // Redirects aren't followed, so that the Location header can be read.
  const response = await fetch(`${origin}/invite/AB12CD`, { redirect: 'manual' })
  expect(response.headers.get('Location')).toBe('/messages?invite=AB12CD')
})
