/*
 * Checks how origin and path are joined, whatever slashes they bring.
 */
import { expect, test, vi } from 'vitest'

test.each([
  ['https://flow.test', '/', 'https://flow.test/'],
  ['https://flow.test/', 'runs/1', 'https://flow.test/runs/1'],
  ['https://flow.test/app', '/runs', 'https://flow.test/app/runs'],
  ['https://flow.test', '//elsewhere.test', 'https://flow.test/elsewhere.test'],
  ['', '/', null],
])('with the tool at "%s", %s leads to %s', async (origin, path, address) => {
  // Modules are reset and imported after the stub; otherwise a row could get the origin cached by
  // an earlier one.
  vi.resetModules()
  vi.stubEnv('VITE_FLOW_ORIGIN', origin)
  const { buildFlowUrl } = await import('./buildFlowUrl')
  expect(buildFlowUrl(path)).toBe(address)
})
