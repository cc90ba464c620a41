/*
 * Runs the category store against a faked service and looks at what a channel list would show: the
 * default categories, the order after an answer, refusals, outages and a broken cache. Each test
 * imports the store anew through openPage, so the store's memory of colonies already asked about
 * starts empty, while what the device has stored outlasts a second openPage.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { listen } from '@/core/windowEvents'

const path = '/v1/colony/categories'
const cached = (...entries: unknown[]) => localStorage.setItem('quorvane_colony_categories_v1', JSON.stringify(entries))
/**
 * made('a') gives { id: 'a', colonyId: 'hub_1', name: 'A' }.
 */
const made = (id: string, name = id.toUpperCase()) => ({ id, colonyId: 'hub_1', name })

/** A fresh module is a fresh page: the last one is closed, and sends nothing more. */
async function openPage() {
  vi.clearAllTimers()
  vi.resetModules()
  const { channelCategoryStore: store } = await import('./channelCategoryStore')
  // Reading the names goes through getCategories, so the first call on a page also sends the GET
  // request.
  return { store, names: () => store.getCategories('hub_1').map(({ name }) => name) }
}

beforeEach(() => {
  // vi.waitFor moves faked timers on by itself while it polls, so delayed work still gets its
  // turn.
  vi.useFakeTimers()
  signIn()
})
afterEach(() => void vi.useRealTimers())

test('a colony begins with two categories, and the service is asked about it once', async () => {
  const { sent } = fakeService({ [`GET ${path}`]: [] })
  const { store, names } = await openPage()
  expect(store.getCategories('hub_1')).toEqual([
    { id: 'cat_text_hub_1', colonyId: 'hub_1', name: 'TEXT CHANNELS', isDefault: true },
    { id: 'cat_voice_hub_1', colonyId: 'hub_1', name: 'VOICE CHANNELS', isDefault: true },
  ])
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  expect(names()).toEqual(['TEXT CHANNELS', 'VOICE CHANNELS'])
  // Without a colony only saved categories count, and nobody has saved the two defaults.
  expect(store.getCategories()).toEqual([])
  expect(sent.map(({ request }) => request)).toEqual([`GET ${path}?colonyId=hub_1`])
})

test('new, renamed and deleted categories take their places, here and after a reload', async () => {
  const { sent } = fakeService()
  const page = await openPage()
  await page.store.createCategory('hub_1', '  gaming ')
  // A saved category with the id of a default takes its place in the order, so OBROLAN stays
  // first.
  await page.store.updateCategory(made('cat_text_hub_1', 'OBROLAN'))
  expect(page.names()).toEqual(['OBROLAN', 'VOICE CHANNELS', 'GAMING'])
  await page.store.deleteCategory('cat_voice_hub_1', 'hub_1')

  // The answer still names the deleted cat_voice_hub_1, which must stay away. BARU comes without a
  // colony and gets the one asked about, cat_forum_ is a retired kind, and cat_x has no name,
  // which marks it as deleted.
  fakeService({
    [`GET ${path}`]: [
      made('cat_voice_hub_1'),
      made('cat_text_hub_1', 'OBROLAN'),
      { id: 'cat_new', name: 'BARU' },
      made('cat_forum_hub_1'),
      { id: 'cat_x' },
    ],
  })
  const reloaded = await openPage()
  expect(reloaded.names()).toEqual(['OBROLAN', 'GAMING'])
  await vi.waitFor(() => expect(reloaded.names()).toEqual(['OBROLAN', 'BARU', 'GAMING']))
  expect(sent.find(({ request }) => request.startsWith('POST'))?.body).toMatchObject({ id: expect.stringMatching(/^cat_\d+_[0-9a-z]{4}$/) })
})

test('what is made while the first answer is on its way stays', async () => {
  let answer = (_: unknown) => {}
  fakeService({ [`GET ${path}`]: () => new Promise((resolve) => (answer = resolve)) })
  const { store, names } = await openPage()
  // Starts the request, so that BARU is made after the load has noted what was there before.
  names()
  await store.createCategory('hub_1', 'Baru')
  answer([made('a')])
  await vi.waitFor(() => expect(names()).toContain('A'))
  expect(names()).toEqual(['TEXT CHANNELS', 'VOICE CHANNELS', 'A', 'BARU'])
})

test('a refused change leaves everything as it was, and says why', async () => {
  cached(made('a'), made('b'))
  fakeService({ '*': refuse(403, 'Tidak boleh.') })
  const { store, names } = await openPage()
  const before = names()
  for (const change of [
    () => store.createCategory('hub_1', 'Baru'),
    () => store.updateCategory(made('a', 'LAIN')),
    () => store.deleteCategory('a', 'hub_1'),
    () => store.deleteCategory('cat_text_hub_1', 'hub_1'),
  ]) {
    // Not awaited yet: the change has to show before the answer, and to be gone after it.
    const refusal = change()
    expect(names()).not.toEqual(before)
    expect(await refusal).toMatchObject({ success: false, message: 'Tidak boleh.' })
    expect(names()).toEqual(before)
  }
})

test('what was changed during an outage goes out once, in order', async () => {
  cached(made('a'))
  fakeService()
  const { store, names } = await openPage()
  await store.createCategory('hub_1', 'Baru')
  await store.deleteCategory('a', 'hub_1')
  // Echoes what is sent, and confirms a DELETE that has no body. names() is called only at the
  // end, so no GET gets between the two expected requests.
  const { sent } = fakeService({ '*': (body?: object) => body ?? { success: true } })
  const { sendAllWaiting } = await import('@/core/outbox/startOutbox')
  sendAllWaiting()
  await vi.waitFor(() => expect(sent.map(({ request }) => request)).toEqual([`POST ${path}`, `DELETE ${path}/a`]), 5_000)
  expect(names()).toEqual(['TEXT CHANNELS', 'VOICE CHANNELS', 'BARU'])
})

test('a broken list reads as empty, and the next change replaces it', async () => {
  localStorage.setItem('quorvane_colony_categories_v1', '{oops')
  fakeService({ [`POST ${path}`]: made('baru') })
  const { store, names } = await openPage()
  const heard: string[] = []
  const stop = listen('quorvane_categories_changed', (colonyId) => heard.push(colonyId))
  expect(names()).toEqual(['TEXT CHANNELS', 'VOICE CHANNELS'])
  await store.createCategory('hub_1', 'Baru')
  expect(names()).toEqual(['TEXT CHANNELS', 'VOICE CHANNELS', 'BARU'])
  // One change makes one announcement; the reading before it makes none.
  expect(heard).toEqual(['hub_1'])
  stop()
})
