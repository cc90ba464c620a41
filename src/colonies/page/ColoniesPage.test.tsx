/*
 * Drives the colonies page with clicks and typed text against a fake service, then checks what
 * stands on the screen and which requests went out. A test hands `show` its replies, keyed by
 * method and path, and gets back the means to act, to count requests and to see which colonies
 * were opened. Signing in comes before every test, and the rendered page is cleaned up after it.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { loadStoredColonies } from '@/core/localCache'
import type { Colony } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { ColoniesPage } from './ColoniesPage'

const makeColony = (id: string, more: Partial<Colony> = {}): Colony => ({ id, name: `Colony ${id}`, role: 'member', ...more })
const invitation = { id: 'sin_1', serverId: 'hub_9', serverName: 'Klub Baca', inviterName: 'Reza', createdAt: '' }

/**
 * `opened` collects the ids that the page wants to open, so a test can also prove that none was.
 * `requireAuth` runs its action at once, which leaves no login step between a click and its
 * request. The `colonies` prop stays as given: what the page stores during a test doesn't come
 * back through it.
 */
function show(replies: Record<string, unknown>, colonies: Colony[] = [], isSignedIn = true) {
  const service = fakeService(replies)
  const opened: string[] = []
  render(
    <ColoniesPage
      colonies={colonies}
      isSignedIn={isSignedIn}
      onSelectColony={(id) => opened.push(id)}
      onOpenCreateColony={() => {}}
      onOpenSidebar={() => {}}
      requireAuth={(action) => action()}
    />,
    { wrapper: I18nProvider },
  )
  // Counts by the beginning of the request, so the ending of the text matters: 'GET
  // /v1/colony/colonies?' leaves out the requests to '/discover', which the same text without the
  // question mark would count too.
  const asked = (request: string) => service.sent.filter((sent) => sent.request.startsWith(request)).length
  return { service, opened, asked, user: userEvent.setup() }
}

beforeEach(() => signIn())
afterEach(cleanup)

test('reading the colonies anew stores them, which must not ask for them again', async () => {
  // The random member count makes one reply differ from the next, so that storing a reply is a
  // real change. With equal replies, a circle of storing and asking might go unnoticed.
  const { asked, user } = show({
    'GET /v1/colony/colonies': () => [makeColony('hub_1', { membersCount: Math.ceil(Math.random() * 1e6) })],
    'GET /v1/colony/colonies/discover': [makeColony('hub_2')],
  })
  await user.click(screen.getByRole('tab', { name: 'Jelajahi Colony' }))
  await screen.findByText('Colony hub_2')
  // Surplus requests need time to appear. Counting right after the directory is on the screen
  // could miss them.
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(asked('GET /v1/colony/colonies?')).toBe(2) // the page and the tab
})

test('a colony is found by a tag, written as on its card', async () => {
  const { user } = show({
    'GET /v1/colony/colonies': [],
    'GET /v1/colony/colonies/discover': [makeColony('hub_1', { tags: ['Kebun'] }), makeColony('hub_2', { tags: ['Kopi'] })],
  })
  await user.click(screen.getByRole('tab', { name: 'Jelajahi Colony' }))
  await screen.findByText('Colony hub_2')
  // The tag is stored as 'Kebun' and typed as '#kebun', so the search has to look past both the
  // sign and the capital letter.
  await user.type(screen.getByRole('textbox', { name: /^Cari/ }), '#kebun')
  expect(screen.getAllByRole('heading', { level: 3 }).map(({ textContent }) => textContent)).toEqual(['Colony hub_1'])
})

test.each([
  [true, 'Daftar ini tidak dapat dimuat'],
  [false, 'Masuk ke Quorvane untuk menjelajahi komunitas publik.'],
])('without an answer to somebody who is signed in (%s) the directory says: %s', async (isSignedIn, text) => {
  // The table of replies is empty, so the directory gets no list in either case. Being signed in
  // is what decides between a loading failure and the request to log in.
  const { user } = show({}, [], isSignedIn)
  await user.click(screen.getByRole('tab', { name: 'Jelajahi Colony' }))
  await screen.findByText(text)
})

test('a declined invitation is gone at once and stays away, although the service still lists it', async () => {
  const { service, user } = show({
    'GET /v1/colony/server-invitations': [invitation],
    'POST /v1/colony/server-invitations/sin_1/reject': { success: true },
  })
  await user.click(screen.getByRole('tab', { name: /Tertunda/ }))
  await user.click(await screen.findByRole('button', { name: 'Tolak' }))
  // Looked up without waiting, since the invitation has to leave with the click and not with a
  // later reading of the list.
  expect(screen.queryByText('Klub Baca')).toBeNull()
  // The last request being the list again shows that the page has asked anew, and that reply still
  // holds sin_1. The empty text after it therefore proves that the declined invitation is kept
  // out.
  await waitFor(() => expect(service.sent.at(-1)?.request).toBe('GET /v1/colony/server-invitations'))
  await screen.findByText('Tidak Ada Undangan Tertunda')
})

test('a slow answer to one declined invitation holds up no other, and a refused one comes back with the reason', async () => {
  const { asked, user } = show({
    'GET /v1/colony/server-invitations': [invitation, { ...invitation, id: 'sin_2', serverName: 'Klub Lari' }],
    'POST /v1/colony/server-invitations/sin_1/reject': new Promise(() => {}),
    'POST /v1/colony/server-invitations/sin_2/reject': refuse(403),
  })
  await user.click(screen.getByRole('tab', { name: /Tertunda/ }))
  for (const name of ['Klub Baca', 'Klub Lari']) {
    await screen.findByText(name)
    // Index 0 works for both rounds: once 'Klub Baca' has left the list, the first button belongs
    // to 'Klub Lari'.
    await user.click(screen.getAllByRole('button', { name: 'Tolak' })[0] as HTMLElement)
  }
  await waitFor(() => expect(asked('POST /v1/colony/server-invitations')).toBe(2))
  await screen.findByText('Gagal menolak undangan colony')
  expect(screen.queryByText('Klub Baca')).toBeNull()
  expect(screen.getByText('Klub Lari')).toBeDefined()
})

test('only an invitation that the service accepts leads into its colony', async () => {
  const { service, opened, user } = show({
    'GET /v1/colony/server-invitations': [invitation],
    'POST /v1/colony/server-invitations/sin_1/accept': refuse(403),
  })
  await user.click(screen.getByRole('tab', { name: /Tertunda/ }))
  await user.click(await screen.findByRole('button', { name: 'Gabung Colony' }))
  expect(await screen.findByText('Gagal menerima undangan colony')).toBeDefined()
  expect(opened).toEqual([])
  // The reply is swapped while the page stays open, so the second press shows that a failed
  // attempt can be repeated from the same card.
  service.replies['POST /v1/colony/server-invitations/sin_1/accept'] = { success: true }
  await user.click(screen.getByRole('button', { name: 'Gabung Colony' }))
  await waitFor(() => expect(opened).toEqual(['hub_9']))
  // The reply holds no colony, just a success mark, so the stored name must come from the
  // invitation's `serverName`.
  expect(loadStoredColonies().find(({ id }) => id === 'hub_9')?.name).toBe('Klub Baca')
})
