/*
 * Renders sections and dialogs of the administration against a fake service and works them as a
 * person would, by role and name. Most of it is about time: answers that are refused or come late,
 * a pause that runs out, presses in quick succession. `fakeService` takes the replies by method
 * and path; tests change `replies` on the way to let the same request end differently, and read
 * `sent` to see what really went out. `show` supplies the contexts around each page.
 */
import { act, cleanup, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { OwnRightsContext } from '@/core/ownRights'
import type { Channel, Colony, CurrentUser, Person, Webhook } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { type Whereabouts, WhereaboutsContext } from '@/core/whereabouts'
import { createSettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import BansSection from './colony/bans/BansSection'
import ColonyInvitesSection from './colony/invites/ColonyInvitesSection'
import ColonyRolesSection from './colony/roles/ColonyRolesSection'
import QuickAddEmojiDialog from './expressions/QuickAddEmojiDialog'
import QuickAddStickerDialog from './expressions/QuickAddStickerDialog'
import BotWebhookDialog from './webhooks/BotWebhookDialog'

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu', email: 'ayu@quorvane.test', avatar: null }
const kebun: Colony = { id: 'hub_kebun', name: 'Kebun Kota' }
const channel: Channel = { id: 'ch_1', name: 'umum', colonyId: kebun.id }

/**
 * Only the fields given here exist, whatever the cast says: a page that reads more of its
 * whereabouts gets undefined.
 */
const show = (page: ReactNode) => {
  const whereabouts = { currentUser: ayu, activeColony: kebun, activeChannel: channel, channels: [channel] } as Partial<Whereabouts>
  render(
    <I18nProvider>
      <WhereaboutsContext value={whereabouts as Whereabouts}>
        <OwnRightsContext value={() => true}>{page}</OwnRightsContext>
      </WhereaboutsContext>
    </I18nProvider>,
  )
}
const press = (name: string | RegExp) => userEvent.click(screen.getByRole('button', { name }))

beforeEach(() => signIn(ayu))
// One test fakes the clock; without the reset the tests after it would run on that clock too.
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('who shall be banned is remembered until they are, and nobody of the same rank is offered', async () => {
  const members: Person[] = [
    { id: 'ayu', name: 'Ayu', role: 'admin' },
    { id: 'bima', name: 'Bima', role: 'owner' },
    { id: 'citra', name: 'Citra', role: 'member' },
  ]
  const path = `/v1/colony/colonies/${kebun.id}/bans`
  const { sent, replies } = fakeService({ [`GET ${path}`]: [], [`POST ${path}`]: refuse(403, 'Kamu tidak punya hak.') })
  const props = { activeColony: kebun, members, onUpdateMembers: () => {} } as Partial<SectionProps>
  show(<BansSection {...(props as SectionProps)} />)
  await press('Blokir Anggota')
  // Ayu is signed in as admin and Bima is the owner, so of the three members only Citra may be
  // offered.
  expect(screen.queryByRole('button', { name: /Bima|Ayu/ })).toBeNull()
  await press(/Citra/)
  await press('Konfirmasi Blokir')
  expect((await screen.findByRole('alert')).textContent).toBe('Kamu tidak punya hak.')

  // Closing takes the refusal away but not the choice: the dialog opens again without an alert,
  // and the next confirmation goes out without a new press on Citra.
  await press('Batal')
  await press('Blokir Anggota')
  expect(screen.queryByRole('alert')).toBeNull()
  // The same request succeeds from here on.
  replies[`POST ${path}`] = { id: 'ban_1', userId: 'citra', userName: 'Citra', reason: '' }
  await press('Konfirmasi Blokir')
  expect(sent.at(-1)?.body).toMatchObject({ userId: 'citra', userName: 'Citra' })
  await screen.findByText('ID: citra')
  screen.getByText('Tanpa alasan')
  // Only a ban that went through clears the choice. Citra is still offered because
  // `onUpdateMembers` does nothing here and the list of members stays the same.
  await press('Blokir Anggota')
  expect(screen.getByRole('button', { name: /Citra/ }).ariaPressed).toBe('false')
})

test('why a role was not saved stands with that role alone, also when the answer comes late', async () => {
  const roles = ['Satu', 'Dua'].map((name) => ({ id: name, colonyId: kebun.id, name, color: '#3498db', permissions: [] }))
  const path = `/v1/colony/colonies/${kebun.id}/roles`
  let answer = (_refusal: unknown) => {}
  // The function given to a promise runs at once, so `answer` is already the real resolver before
  // the page asks for anything.
  const late = new Promise((resolve) => {
    answer = resolve
  })
  fakeService({ [`GET ${path}`]: roles, [`PUT ${path}/Satu`]: () => late })
  const props = { activeColony: kebun, members: [], drafts: createSettingsDrafts() } as Partial<SectionProps>
  show(<ColonyRolesSection {...(props as SectionProps)} />)
  await userEvent.click(await screen.findByRole('button', { name: /^Satu/ }))
  await press('Simpan Perubahan')
  // Leaves the role while its saving is still under way, so that the refusal arrives with the
  // other role open.
  await press('Dua')
  answer(refuse(403, 'Kamu tidak punya hak.'))
  await screen.findByRole('button', { name: 'Simpan Perubahan' })
  // The refusal belongs to Satu and must not show on Dua; going back to Satu has to bring it up.
  expect(screen.queryByRole('alert')).toBeNull()
  await press('Satu')
  expect(screen.getByRole('alert').textContent).toContain('Kamu tidak punya hak.')
})

test('a pause says until when, and is over on a page that stays open', async () => {
  const path = `/v1/colony/colonies/${kebun.id}/pause-invites`
  const pause = { pauseDuration: '2 hours', pauseDMs: false }
  // The faked clock still moves along with real time, as the `findBy` queries need in order to
  // wait. It is set before `endsAt`, which is reckoned from the same clock.
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const endsAt = new Date(Date.now() + 7_200_000).toISOString()
  const { replies } = fakeService({
    [`GET /v1/colony/colonies/${kebun.id}/invites`]: [],
    [`GET ${path}`]: { ...pause, isPaused: true, endsAt },
  })
  show(<ColonyInvitesSection {...({ activeColony: kebun } as SectionProps)} />)
  await screen.findByText(new RegExp(`^Sampai ${new Date(endsAt).getDate()} `))
  // Changed before the clock is moved: what the page asks when the two hours are over must already
  // say that the pause has ended.
  replies[`GET ${path}`] = { ...pause, isPaused: false }
  // 7,200,000 milliseconds are the two hours of the pause. `act` lets React finish what the timers
  // set off before the page is looked at.
  await act(() => vi.advanceTimersByTimeAsync(7_200_000))
  await screen.findByRole('button', { name: 'Jeda Undangan' })
  expect(screen.queryByText(/^Sampai/)).toBeNull()
})

test('the next invite begins with the choices of the last one', async () => {
  const path = `/v1/colony/colonies/${kebun.id}/invites`
  const { sent } = fakeService({ [`GET ${path}`]: [], [`POST ${path}`]: { id: 'inv_1', code: 'KEBUN1', uses: 0, maxUses: 5 } })
  show(<ColonyInvitesSection {...({ activeColony: kebun } as SectionProps)} />)
  await press('Buat Tautan Undangan')
  screen.getByRole('combobox', { name: 'Batas Pemakaian' }).focus()
  await userEvent.keyboard('{Enter}')
  await userEvent.click(screen.getByRole('option', { name: '5 kali' }))
  // The choice of 5 is made once, before the loop. The second round only opens the dialog and
  // sends, so its 5 can come from nowhere but the first.
  for (const _ of ['first', 'next']) {
    // A name given as a string must match entirely, so this doesn't hit `Buat Tautan Undangan`.
    await press('Buat Tautan')
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
    await press('Buat Tautan Undangan')
  }
  // Lists are compared with their length, so a third invite would fail here as well.
  expect(sent.filter(({ request }) => request.startsWith('POST')).map(({ body }) => body)).toMatchObject([{ maxUses: 5 }, { maxUses: 5 }])
})

test('two quick presses send one test message, through one webhook', async () => {
  const webhook: Partial<Webhook> = { id: 'whk_1', channelId: channel.id, token: 'a b&c' }
  const path = `/v1/colonies/${kebun.id}/webhooks`
  const { sent } = fakeService({ [`GET ${path}`]: [], [`POST ${path}`]: webhook, 'POST /v1/colony/webhook': { success: true } })
  show(<BotWebhookDialog isOpen onClose={() => {}} />)
  const test = screen.getByRole('button', { name: 'Kirim Pesan Tes' })
  // Pressed directly and not through `userEvent`, whose clicks have to be awaited: nothing that
  // waits for a promise can run between the two presses.
  test.click()
  test.click()
  await screen.findByText(/berhasil dikirim/)
  // The token holds a space and an `&` on purpose. Put into the address as it is, the `&` would
  // end the token and begin another parameter.
  await waitFor(() => expect(screen.getByRole<HTMLInputElement>('textbox', { name: /^URL Webhook/ }).value).toContain('token=a+b%26c'))
  const asked = sent.map(({ request }) => request)
  // The order counts too: no webhook exists at first, so one must be made before the message can
  // go through it. The second press adds neither a webhook nor a message.
  expect(asked).toEqual([`GET ${path}`, `GET ${path}`, `POST ${path}`, 'POST /v1/colony/webhook'])
})

test.each([
  ['emoji', 'Nama Emoji', QuickAddEmojiDialog],
  ['sticker', 'Nama Stiker', QuickAddStickerDialog],
])('a new %s that is stored late takes nothing from the one that is being written by then', async (kind, label, QuickAddDialog) => {
  let answer = (_: object) => {}
  // Here `answer` becomes the real resolver only when the request is made, so it may be called
  // only after the press on save.
  fakeService({ [`POST /v1/colony/colonies/${kebun.id}/${kind}s`]: () => new Promise((resolve) => (answer = resolve)) })
  show(<QuickAddDialog open onClose={() => {}} activeColony={kebun} onAdded={() => {}} />)
  const name = screen.getByRole('textbox', { name: label })
  await userEvent.type(name, 'satu')
  await userEvent.type(screen.getByRole('textbox', { name: /^URL/ }), '/satu.png')
  await press(/^Simpan/)
  // Typed while the first one is still being stored; it is added to what stands in the field,
  // which makes `satudua`.
  await userEvent.type(name, 'dua')
  // An answer that emptied the form now would take the newer words with it.
  await act(async () => answer({ id: 'one', name: 'satu', server: kebun.id }))
  expect(name).toHaveProperty('value', 'satudua')
})
