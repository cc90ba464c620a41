/*
 * Runs `appsApi` against a faked service to pin down how a catalogue entry is merged with the
 * built-in app of the same id, and what remains when the service gives no usable list.
 */
import { Crown, Palette, Sparkles, Tv } from 'lucide-react'
import { expect, test } from 'vitest'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { appsApi } from './appsApi'
import { builtInApps } from './builtInApps'

const path = 'GET /v1/community/activities/catalog'
const builtIn = (id: string) => builtInApps.find((app) => app.id === id)

test('what the service says of an app counts, and the rest is known here', async () => {
  fakeService({
    [path]: [
      { id: 'chess', title: '', screenshots: [] },
      { id: 'whiteboard', iconName: 'Tv', bannerImage: null, description: 'Papan kami', isPromoted: false },
      { id: 'tradingview', iconName: 'tv' },
      { id: 'baru', description: 'Serba baru' },
    ],
  })
  const [chess, whiteboard, chart, unknown, ...others] = await appsApi.getApps()
  // The empty title falls back to the built-in one, while the empty array counts as said and
  // replaces the built-in screenshots.
  expect(chess).toEqual({ ...builtIn('chess'), icon: Crown, screenshots: [] })
  // `null` and `false` survive here because these two fields may be missing on purpose; the named
  // icon wins over the app's own.
  expect(whiteboard).toMatchObject({
    title: 'Velbrook Whiteboard',
    icon: Tv,
    bannerImage: null,
    description: 'Papan kami',
    isPromoted: false,
  })
  // The lower-case `tv` names no icon, so the app's id decides.
  expect(chart?.icon).toBe(builtIn('tradingview')?.icon)
  expect(unknown).toMatchObject({
    title: 'Community App',
    category: 'productivity',
    icon: Sparkles,
    overviewLong: 'Serba baru',
    screenshots: [],
  })
  expect(others).toEqual([])
})

test('a text that an administrator has emptied stays empty on the app’s own page', async () => {
  const entry = { id: 'chess', title: '', description: '', howToPlay: '' }
  // The same entry is served in the list and alone, to show that only the single page keeps
  // emptied texts.
  fakeService({ [path]: [entry], [`${path}/chess`]: entry })
  const { title, description, howToPlay, overviewLong } = { ...builtIn('chess') }
  // The title is not among the texts that may be emptied, and `overviewLong` was not sent, so both
  // come from the built-in app.
  expect(await appsApi.getAppById('chess')).toMatchObject({ title, description: '', howToPlay: '', overviewLong })
  expect((await appsApi.getApps())[0]).toMatchObject({ title, description, howToPlay })
})

test.each([[{}], [{ [path]: [] }], [{ [path]: refuse(500) }]])('without a catalogue the built-in apps are there', async (replies) => {
  fakeService(replies)
  // Identity matters: `appCatalogue` compares with `builtInApps` itself to tell that the service
  // gave nothing.
  expect(await appsApi.getApps()).toBe(builtInApps)
  expect(await appsApi.getAppById('whiteboard')).toMatchObject({ icon: Palette })
  expect(await appsApi.getAppById('nothing')).toBeUndefined()
})
