/*
 * Runs the whole settings dialog against a fake service and stored colonies, as a user would:
 * typing, changing pages, saving. Owner feeds the dialog from storage, so saveStoredColonies plays
 * a change from elsewhere, while the replies of fakeService play what the server holds. Most
 * assertions look at the request bodies in sent, because a save should carry what was changed and
 * nothing that others may have edited. Callbacks that leave the dialog are logged in news.
 */
import { act, cleanup, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type ComponentProps, useEffect, useState } from 'react'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { loadStoredColonies, saveStoredColonies } from '@/core/localCache'
import { OwnRightsContext, ownRightsIn } from '@/core/ownRights'
import type { Colony, CurrentUser, Person } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { listen } from '@/core/windowEvents'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import ColonySettingsDialog from './ColonySettingsDialog'
import type { SectionProps } from './SectionProps'

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu', email: 'ayu@quorvane.test', avatar: null }
/**
 * The starting point of the tests. The number and order of the tags matter: saves are expected to
 * keep those that nobody touched.
 */
const kebun: Colony = {
  id: 'hub_kebun',
  name: 'Kebun Kota',
  description: 'Bertanam di balkon',
  role: 'owner',
  tags: ['cabai', 'tomat', 'selada', 'mint', 'jahe', 'kompos', 'benih'],
}
/**
 * The keys under which fakeService looks up replies, and which sent reports as request.
 */
const update = 'PUT /v1/colony/colonies/hub_kebun'
const list = 'GET /v1/colony/colonies'
const news: unknown[] = []

type Props = Partial<ComponentProps<typeof ColonySettingsDialog>>

/** As the application does it: the colony is whatever the stored list says now. */
function Owner(props: Props) {
  // Storage is read on the first render, so a test has to save its colony before it renders Owner.
  const [colonies, setColonies] = useState(loadStoredColonies)
  const [isOpen, setIsOpen] = useState(true)
  // listen returns the function that stops it, which the effect hands on as its cleanup.
  useEffect(() => listen('quorvane_colonies_changed', () => setColonies(loadStoredColonies())), [])
  const colony = colonies.find(({ id }) => id === kebun.id)
  return (
    <I18nProvider>
      <OwnRightsContext value={ownRightsIn({ colony, currentUser: ayu })}>
        <ColonySettingsDialog
          isOpen={isOpen}
          onClose={() => setIsOpen(false)}
          activeColony={colony}
          currentUser={ayu}
          members={[]}
          channels={[]}
          onUpdateColony={coloniesApi.updateColony}
          onDeleteHub={({ id }) => news.push(['delete', id])}
          onLeaveHub={({ id }) => news.push(['leave', id])}
          onUpdateMembers={() => {}}
          onNavigateToApps={() => news.push('apps')}
          {...props}
        />
      </OwnRightsContext>
    </I18nProvider>
  )
}

const bima: Person = { id: 'bima', name: 'Bima' }
/**
 * The smallest administration page that can start a ban, so the dialog's own part in it is tested
 * alone.
 */
const BanButton = ({ onInitiateBan }: SectionProps) => <button type="button" onClick={() => onInitiateBan(bima)} aria-label="Ban" />

const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name })
/**
 * Matches the beginning of the name, so that whatever follows the section's title in the button
 * doesn't matter.
 */
const goTo = (name: string) => userEvent.click(screen.getByRole('button', { name: new RegExp(`^${name}`) }))
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))
const retype = async (name: string, text: string) => {
  await userEvent.clear(field(name))
  await userEvent.type(field(name), text)
}

beforeEach(() => {
  signIn(ayu)
  saveStoredColonies([kebun])
  // Empties the array in place, because the callbacks in Owner write to this very array.
  news.length = 0
  // jsdom doesn't implement these scroll methods on elements, so calling them would throw.
  Element.prototype.scrollTo = () => {}
  Element.prototype.scrollIntoView = () => {}
})
// Unmounting also ends the listeners of the rendered dialog, which would otherwise react to events
// of the next test.
afterEach(cleanup)

test('what somebody has typed outlasts a late answer, another section and changes from elsewhere', async () => {
  // The promise replaces this function with its resolver at once, so the test decides when the tag
  // is answered.
  let answerTag = (_tag: unknown) => {}
  const tag = new Promise((resolve) => {
    answerTag = resolve
  })
  fakeService({ 'GET /v1/colonies/hub_kebun/tag': () => tag })
  render(<Owner initialSection="colony-tag" />)
  await retype('Nama Colony Tag', 'k-b n1xy')
  // The hyphen and the space are dropped, letters become capitals and the rest is cut to four
  // characters: 'k-b n1xy' gives KBN1.
  expect(field('Nama Colony Tag').value).toBe('KBN1')
  answerTag({ name: 'LAMA', badge: 'heart', color: '#ec4899' })
  // The badge was not touched and follows the late answer. Waiting for it proves that the answer
  // has arrived before the name is checked again.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Hati' }).ariaPressed).toBe('true'))
  expect(field('Nama Colony Tag').value).toBe('KBN1')

  await goTo('Profil Colony')
  await retype('Nama', 'Kebun Kita')
  // Name and description both change in storage. The name is being edited and stays as typed; the
  // untouched description takes the new text.
  act(() => saveStoredColonies([{ ...kebun, name: 'Kebun Lain', description: 'Baru dari tempat lain' }]))
  expect([field('Nama').value, field('Deskripsi').value]).toEqual(['Kebun Kita', 'Baru dari tempat lain'])
  await goTo('Tag Colony')
  expect(field('Nama Colony Tag').value).toBe('KBN1')
})

test('a save wants a name, runs once, keeps the tags behind the traits, and waits for what is unsaved elsewhere', async () => {
  const { sent } = fakeService({ [list]: [kebun], [update]: (body: unknown) => ({ ...kebun, ...(body as Colony) }) })
  render(<Owner initialSection="engagement" />)
  // Leaves an unsaved change on the engagement page, which the save of the profile must neither
  // send nor lose.
  await userEvent.click(screen.getByRole('switch', { name: 'Kirim kiat untuk menata colony.' }))
  await goTo('Profil Colony')
  await userEvent.clear(field('Nama'))
  await userEvent.clear(field('Ciri khas 2'))
  // A single space must count as no name.
  await userEvent.type(field('Nama'), ' ')
  await press('Simpan Perubahan')
  expect(screen.getByRole('alert').textContent).toBe('Colony harus punya nama.')
  // Back to the original name, so that the body expected below holds the tags alone.
  await retype('Nama', 'Kebun Kota')
  const save = screen.getByRole('button', { name: 'Simpan Perubahan' })
  // Both clicks happen before React can render a disabled button, so the guard against a second
  // run can't rest on that.
  act(() => {
    save.click()
    save.click()
  })
  // After the save the dialog goes to the page that still has something unsaved instead of
  // closing.
  await screen.findByRole('heading', { name: 'Keterlibatan' })
  const updates = () => sent.filter(({ request }) => request === update)
  expect(updates()).toHaveLength(1)
  // Clearing the second trait removes 'tomat'; the other six of the seven tags keep their order.
  expect(updates()[0]?.body).toEqual({ tags: ['cabai', 'selada', 'mint', 'jahe', 'kompos', 'benih'] })

  await press('Simpan Perubahan')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // The page sends its settings as a whole: the two afk values were never touched in this test.
  expect(updates()[1]?.body).toMatchObject({ engagementSettings: { sendSetupTips: false, afkChannelId: null, afkTimeout: 300 } })
})

test('whoever has gone to another page while one was saved stays there', async () => {
  // Holds the save open until the test calls answer, which leaves time to change the page.
  let answer = (_colony: Colony) => {}
  const saved = new Promise<Colony>((resolve) => {
    answer = resolve
  })
  const { sent } = fakeService({ [list]: [kebun], [update]: saved })
  render(<Owner />)
  await retype('Nama', 'Kebun Kita')
  await press('Simpan Perubahan')
  // The request has to be on its way before the page is changed, or the test wouldn't cover a move
  // during a save.
  await waitFor(() => expect(sent.at(-1)?.request).toBe(update))
  await goTo('Keterlibatan')
  await act(async () => answer({ ...kebun, name: 'Kebun Kita' }))
  // Once the unsaved mark is gone the save has been dealt with, so the heading checked next is the
  // final page.
  await waitFor(() => expect(screen.queryByRole('img', { name: 'Belum disimpan' })).toBeNull())
  expect(screen.getByRole('heading', { name: 'Keterlibatan' })).toBeDefined()
})

test('what another editor has saved since the page was opened stays', async () => {
  // The service knows a newer description and one more tag than the stored copy the dialog was
  // opened with.
  const { sent } = fakeService({
    [list]: [{ ...kebun, description: 'Bertanam di atap', tags: [...(kebun.tags ?? []), 'atap'] }],
    [update]: (body: object) => ({ ...kebun, ...body }),
  })
  render(<Owner />)
  await retype('Nama', 'Kebun Kita')
  await press('Simpan Perubahan')
  await waitFor(() => expect(sent.at(-1)?.request).toBe(update))
  // toEqual is strict here: an old description or tag list in the body would overwrite the other
  // editor's work.
  expect(sent.at(-1)?.body).toEqual({ name: 'Kebun Kita' })
})

test('a colony without a banner gets the one that is shown for it once somebody chooses that', async () => {
  // This color is a class name, not a banner somebody chose.
  const colony = { ...kebun, color: 'bg-indigo-600' }
  saveStoredColonies([colony])
  const { sent } = fakeService({ [list]: [colony], [update]: (body: object) => ({ ...colony, ...body }) })
  render(<Owner />)
  await press('Hitam pekat')
  await press('Simpan Perubahan')
  await waitFor(() => expect(sent.at(-1)?.request).toBe(update))
  // Choosing the banner must count as a change even though it is already the one on show. The body
  // holds the color and nothing else.
  expect(sent.at(-1)?.body).toEqual({ color: expect.stringContaining('#111214') })
})

test('a description that was changed since in the profile outlasts a save of the community page', async () => {
  // The two descriptions differ on purpose: if the community page copied its own into the profile,
  // 'Lama' would replace the newer text.
  const colony = { ...kebun, description: 'Bertanam di atap', communitySettings: { enabled: true, description: 'Lama' } }
  saveStoredColonies([colony])
  const { sent } = fakeService({ [list]: [colony], [update]: (body: object) => ({ ...colony, ...body }) })
  render(<Owner initialSection="community-overview" />)
  screen.getByRole('combobox', { name: /^Bahasa Utama/ }).focus()
  // Typing a letter in the focused box picks the language beginning with it, here Japanese.
  await userEvent.keyboard('J')
  await press('Simpan Perubahan')
  await waitFor(() => expect(sent.at(-1)?.request).toBe(update))
  // The outer object is compared exactly, so a description beside communitySettings would fail the
  // test.
  expect(sent.at(-1)?.body).toEqual({ communitySettings: expect.objectContaining({ primaryLanguage: 'Japanese' }) })
})

test('a colony that was taken from the directory stays out of it, whatever else is saved', async () => {
  // A variable, since store merges each save into it and the next read of the list has to show the
  // result.
  let colony: Colony = { ...kebun, communitySettings: { enabled: true, primaryLanguage: 'Spanish' } }
  saveStoredColonies([colony])
  const store = (body: object) => {
    colony = { ...colony, ...body }
    return colony
  }
  const { sent } = fakeService({ [list]: () => [colony], [update]: store })
  render(<Owner initialSection="community-overview" />)
  await press('Nonaktifkan Komunitas')
  expect(await screen.findByText('Colony ini tidak tampil di Jelajahi Colony.')).toBeDefined()
  // Leaving the directory is stored at once, so there is nothing left to save.
  expect(screen.queryByRole('button', { name: 'Simpan Perubahan' })).toBeNull()
  screen.getByRole('combobox', { name: /^Bahasa Utama/ }).focus()
  await userEvent.keyboard('J')
  await press('Simpan Perubahan')
  // The later save of the language must carry enabled: false; the value from when the page was
  // opened would list the colony again.
  await waitFor(() => expect(sent.at(-1)?.body).toMatchObject({ communitySettings: { enabled: false, primaryLanguage: 'Japanese' } }))
  await press('Aktifkan Komunitas')
  // Turning it back on keeps Japanese and doesn't return to the Spanish it started with.
  await waitFor(() => expect(sent.at(-1)?.body).toMatchObject({ communitySettings: { enabled: true, primaryLanguage: 'Japanese' } }))
})

test('a trait is written to its end in one field, whatever others save meanwhile', async () => {
  const before = { ...kebun, tags: ['cabai', 'tomat'] }
  const after = { ...kebun, tags: ['cabai', 'tomat', 'mint'] }
  saveStoredColonies([before])
  const { sent } = fakeService({ [list]: [after], [update]: (body: object) => ({ ...kebun, ...body }) })
  render(<Owner />)
  // With two tags, the third field is the first empty one.
  await userEvent.type(field('Ciri khas 3'), 'sel')
  // Somebody else's 'mint' now takes the third place in the list while 'sel' stands in the third
  // field.
  act(() => saveStoredColonies([after]))
  // Goes on typing without a new click, so this also fails if the field loses the focus or is
  // replaced.
  await userEvent.keyboard('ada')
  expect(field('Ciri khas 3').value).toBe('selada')
  await press('Simpan Perubahan')
  // The other editor's tag keeps its place and the typed one is added behind it.
  await waitFor(() => expect(sent.at(-1)?.body).toMatchObject({ tags: ['cabai', 'tomat', 'mint', 'selada'] }))
})

test('a template keeps the title that another editor has published', async () => {
  const templateSettings = { name: 'Kebun Atap', description: 'Lama', code: 'tpl-atap' }
  // The template exists in the service's list but not in the stored colony, so its title has to
  // come from there.
  const { sent } = fakeService({ [list]: [{ ...kebun, templateSettings }], '*': { success: true } })
  render(<Owner initialSection="server-template" />)
  await retype('Deskripsi Templat', 'Untuk kebun di atap')
  await press('Sinkronkan Templat')
  // Searches all requests, as the publishing one need not be the last.
  const published = () => sent.find(({ request }) => request === 'POST /v1/colony/colonies/hub_kebun/template')
  await waitFor(() => expect(published()?.body).toMatchObject({ name: 'Kebun Atap', description: 'Untuk kebun di atap' }))
})

test('the browser asks before a reload takes what is typed, and only while the dialog is open', async () => {
  // dispatchEvent returns false when a listener has called preventDefault, which is how a page
  // makes the browser ask.
  const asks = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }))
  fakeService()
  render(<Owner />)
  expect(asks()).toBe(false)
  await retype('Nama', 'Kebun Kita')
  expect(asks()).toBe(true)
  // Typing the original name again counts as unchanged, so the comparison is by value and not by
  // whether a key was pressed.
  await retype('Nama', kebun.name)
  expect(asks()).toBe(false)
  await retype('Nama', 'Kebun Kita')
  await userEvent.keyboard('{Escape}')
  // Escape doesn't throw the text away: the question stays armed until the changes are discarded.
  expect(asks()).toBe(true)
  await press('Buang Perubahan')
  expect(asks()).toBe(false)
})

test('a refused save says why and leaves everything as it was typed', async () => {
  fakeService({ [list]: [kebun], [update]: refuse(403, 'Kamu tidak boleh melakukan ini.') })
  render(<Owner />)
  await retype('Nama', 'Kebun Kita')
  await press('Simpan Perubahan')
  expect((await screen.findByRole('alert')).textContent).toBe('Kamu tidak boleh melakukan ini.')
  expect(field('Nama').value).toBe('Kebun Kita')
  // The stored colony must not take the new name before the service has accepted it.
  expect(loadStoredColonies().at(-1)?.name).toBe('Kebun Kota')
})

test('a colony is deleted only by those who run it, and only once its name is typed', async () => {
  fakeService()
  render(<Owner initialSection="delete-server" />)
  const button = screen.getByRole<HTMLButtonElement>('button', { name: 'Hapus Colony Ini' })
  // The name in lower case isn't enough.
  await userEvent.type(field('Masukkan nama colony'), 'kebun kota')
  expect(button.disabled).toBe(true)
  // Spaces around the right name are forgiven, capitals are not.
  await retype('Masukkan nama colony', ' Kebun Kota ')
  await userEvent.click(button)
  expect([screen.queryByRole('dialog'), news]).toEqual([null, [['delete', 'hub_kebun']]])

  // Takes the first Owner away, or the queries below would also find its elements.
  cleanup()
  saveStoredColonies([{ ...kebun, role: 'member' }])
  render(<Owner initialSection="delete-server" />)
  expect(screen.queryByRole('textbox')).toBeNull()
  // A plain member isn't offered these sections at all.
  expect(screen.queryByRole('button', { name: /^(SSO|Onboarding|Templat)/ })).toBeNull()
  await press('Tinggalkan Colony')
  // The log still holds the deletion from above, hence the last item.
  expect(news.at(-1)).toEqual(['leave', 'hub_kebun'])
})

test('a banned member leaves the list once the service has agreed', async () => {
  const service = fakeService({ 'POST /v1/colony/colonies/hub_kebun/bans': refuse(403, 'Orang ini setingkat denganmu.') })
  let members: Person[] = [bima, { id: 'ayu', name: 'Ayu' }]
  // The dialog passes a function from the latest list to the new one, not a finished list, so
  // members that changed meanwhile aren't lost.
  const onUpdateMembers = (change: (latest: Person[]) => Person[]) => {
    members = change(members)
  }
  render(<Owner initialSection="members" administration={{ members: BanButton }} onUpdateMembers={onUpdateMembers} />)
  await press('Ban')
  await press('Blokir & Keluarkan')
  expect((await screen.findByRole('alert')).textContent).toBe('Orang ini setingkat denganmu.')
  // A refusal must leave both people in the list.
  expect(members).toHaveLength(2)

  // Changes the reply while the ban dialog is still open, so the same button can be pressed again.
  service.replies['POST /v1/colony/colonies/hub_kebun/bans'] = { id: 'ban_1' }
  await press('Blokir & Keluarkan')
  await waitFor(() => expect(members).toEqual([{ id: 'ayu', name: 'Ayu' }]))
  // The reason was never edited, so the default text is sent.
  expect(service.sent.at(-1)?.body).toMatchObject({ userId: 'bima', reason: 'Melanggar aturan colony' })
})

test('the app directory is another place', () => {
  fakeService()
  render(<Owner initialSection="app-directory" />)
  // Opening this section shows no dialog and calls the navigation exactly once.
  expect([screen.queryByRole('dialog'), news]).toEqual([null, ['apps']])
})
