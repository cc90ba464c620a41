/*
 * Tests who is greeted on entering a colony, how closing the greeting differs from completing it,
 * and how the questions are prepared for newcomers. The components run against a fake service that
 * records what is sent and whose replies a test can exchange midway. Visits are imitated by
 * rendering again with another colony, since the greeting follows its props and needs no new
 * mount. Each test begins signed in and ends with its page removed.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { Colony, Onboarding } from '@/core/records'
import { hasItem, writeItem } from '@/core/storage'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { translatorFor } from '@/ui/translation/translate'
import { ColonyOnboarding } from './ColonyOnboarding'
import './ColonyOnboardingDialog' // loaded before the first test needs it
import { newQuestion, shownOnboarding, withAnswer } from './onboardingFields'

/**
 * The default channel 'dihapus' has no match among the channels that visit passes, so the fixture
 * includes an id that leads nowhere.
 */
const onboarding: Onboarding = {
  enabled: true,
  welcomeMessage: '',
  defaultChannelIds: ['umum', 'dihapus'],
  rules: ['Sopan'],
  requireRulesAgreement: true,
  questions: [
    { id: 'q1', title: 'Suka apa?', options: [{ id: 'teh', label: 'Teh' }] },
    { id: 'q2', title: 'Kapan?', options: [{ id: 'pagi', label: 'Pagi' }] },
  ],
}
const kebun: Colony = { id: 'hub_kebun', name: 'Kebun', role: 'member', onboarding }
const complete = 'POST /v1/colony/colonies/hub_kebun/onboarding/complete'

const visit = (colony: Colony) => (
  <I18nProvider>
    <ColonyOnboarding activeColony={colony} channels={[{ id: 'umum', name: 'umum', colonyId: 'hub_kebun' }]} />
  </I18nProvider>
)
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))

beforeEach(() => signIn())
afterEach(cleanup)

test.each<[string, Partial<Colony>, boolean]>([
  ['a member', {}, true],
  ['an admin', { role: 'admin' }, true],
  ['the owner', { role: 'owner' }, false],
  ['nobody while it is off', { onboarding: { ...onboarding, enabled: false } }, false],
  ['nobody at home', { id: 'quorvane' }, false],
])('it greets %s', async (_who, change, isGreeted) => {
  fakeService()
  render(visit({ ...kebun, ...change }))
  // The dialog is loaded lazily, so its absence right after rendering would prove nothing. The
  // cases without a greeting therefore wait 20 ms before they look.
  if (isGreeted) await screen.findByRole('dialog', { name: 'Kebun' })
  else await new Promise((resolve) => setTimeout(resolve, 20))
  expect(screen.queryByRole('dialog') !== null).toBe(isGreeted)
})

test('closed, it comes back at the next visit; completed, it never does', async () => {
  const service = fakeService({ [complete]: refuse(422, 'Setujui dulu aturan colony ini.') })
  const { rerender } = render(visit(kebun))
  await screen.findByRole('dialog')
  await press('Tutup')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // A visit is told apart by id, role and whether onboarding is enabled. A new description changes
  // none of these, so the closed greeting stays closed.
  rerender(visit({ ...kebun, description: 'Berubah' }))
  expect(screen.queryByRole('dialog')).toBeNull()
  // Going to another colony and back makes a new visit, and closing has stored nothing that would
  // hold the greeting back.
  rerender(visit({ id: 'hub_lain', name: 'Lain', role: 'member' }))
  rerender(visit(kebun))
  await screen.findByRole('dialog')

  const start = screen.getByRole<HTMLButtonElement>('button', { name: 'Mulai Menjelajah Saluran' })
  expect(start.disabled).toBe(true)
  await userEvent.click(screen.getByRole('checkbox'))
  await press('Teh') // chosen from the start: this takes it back
  // The first try is refused: the dialog stays open with the service's text and no mark is stored,
  // so the same button can be pressed again.
  await userEvent.click(start)
  await screen.findByText('Setujui dulu aturan colony ini.')
  expect(hasItem('quorvane_onboarded', 'hub_kebun')).toBe(false)

  service.replies[complete] = { success: true }
  await userEvent.click(start)
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // The answer that was taken back is still sent, as an empty one. q2 was never touched and has no
  // key at all, because only the first question starts with a choice.
  expect(service.sent.at(-1)?.body).toEqual({ answers: { q1: '' }, agreedRules: true })
  rerender(visit({ id: 'hub_lain', name: 'Lain', role: 'member' }))
  rerender(visit(kebun))
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('newcomers are asked only what has answers, and these keep their places while they are written', () => {
  const answers = [
    { id: 'a', label: 'Teh' },
    { id: 'b', label: 'Kopi' },
  ]
  // An emptied answer keeps its place while a filled one remains. Index 2, one past the end,
  // appends; once the last filled answer is emptied too, the whole list goes.
  const emptied = withAnswer(answers, 0, '')
  expect(emptied.map(({ label }) => label)).toEqual(['', 'Kopi'])
  expect(withAnswer(emptied, 2, 'Air').map(({ label }) => label)).toEqual(['', 'Kopi', 'Air'])
  expect(withAnswer(emptied, 1, '')).toEqual([])
  const questions = [{ id: 'q1', title: 'Minum apa?', options: emptied }, newQuestion('Kapan?')]
  const shown = shownOnboarding({ ...kebun, onboarding: { ...onboarding, questions } }, [], translatorFor('id'))
  // Newcomers see neither the blank option nor the new question, which has no answers yet.
  expect(shown.questions).toEqual([{ id: 'q1', title: 'Minum apa?', options: [answers[1]] }])
})

test('a new role interrupts nobody who is typing', async () => {
  fakeService()
  const page = (colony: Colony) => (
    <>
      <input />
      {visit(colony)}
    </>
  )
  const { rerender } = render(page({ ...kebun, onboarding: { ...onboarding, enabled: false } }))
  await userEvent.type(screen.getByRole('textbox'), 'Besok kita kumpul di')
  // Role and enabled both change here, which makes a new visit and has the greeting decided again.
  // The focused text box is what holds it back, so the next keys still land there.
  rerender(page({ ...kebun, role: 'admin' }))
  await userEvent.keyboard(' taman')
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('Besok kita kumpul di taman')
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('whoever has completed it in this browser is not asked again', () => {
  fakeService()
  // The third argument is the colony's id; the mark counts for that colony alone.
  writeItem('quorvane_onboarded', true, 'hub_kebun')
  render(visit(kebun))
  expect(screen.queryByRole('dialog')).toBeNull()
})
