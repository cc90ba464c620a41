/*
 * Pins down how an app id and an icon lead to a look, including ids in mixed case, hints found
 * only in the icon, and the default when nothing fits.
 */
import { expect, test } from 'vitest'
import { activityDescriptorFor } from './activityDescriptorFor'

test.each([
  ['youtube', '', 'youtube'],
  ['watch-together', '', 'youtube'],
  ['', '▶', 'youtube'],
  ['charting', '', 'tradingview'],
  ['app-7', '📈', 'tradingview'],
  ['quorvane-chess', '', 'chess'],
  ['Share-Screen', 'platform', 'screenshare'],
  ['quorvane-flow', '', 'platform'],
  ['lettergrid', '', 'lettergrid'],
  ['humbeat', '🎵', 'default'],
  [undefined, undefined, 'default'],
])('app "%s" with the icon "%s" looks like %s', (appId, icon, type) => expect(activityDescriptorFor(appId, icon).type).toBe(type))
