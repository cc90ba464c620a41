/*
 * Renders the insights section against a fake service and checks what a person sees as answers
 * arrive late, fail or turn out empty. The tests change the fake's replies between clicks to play
 * these situations. The last test skips rendering and checks the pure helpers for chart heights,
 * emptiness and export files. One fixture serves them all, with communicators as the number that
 * tells one answer from another.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { ColonyInsights } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { createSettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { ColonyInsightsSection } from './ColonyInsightsSection'
import { insightsCsv, insightsJson } from './exportInsights'
import { dayHeights, hasData } from './insightsFigures'

const day = (date: string, messages: number) => ({ date, messages, activeMembers: 2, voiceMinutes: 5 })
/**
 * The default days include one without messages, so that a zero is covered in both the table and
 * the export.
 */
const insights = (communicators: number, dailyActivity = [day('2026-12-24', 40), day('2026-12-25', 0)]): ColonyInsights => ({
  hubId: 'hub_kebun',
  timeRangeDays: 30,
  peakHoursSummary: '19:00 - 22:00',
  overview: {
    totalMembers: 9,
    communicators,
    communicatorsTrend: '-20%',
    memberRetention: '50%',
    memberRetentionTrend: '0%',
    welcomeCompletion: '80%',
    welcomeCompletionTrend: '5%',
    announcementViews: 3,
    announcementViewsTrend: '0%',
    engagementScore: 75,
  },
  dailyActivity,
  hourlyDistribution: [],
  channelBreakdown: [],
})
const path = 'GET /v1/colonies/hub_kebun/insights'

const open = () =>
  render(
    <I18nProvider>
      <ColonyInsightsSection
        activeColony={{ id: 'hub_kebun', name: 'Kebun' }}
        channels={[]}
        members={[]}
        hasSection={() => true}
        onUpdateMembers={() => {}}
        drafts={createSettingsDrafts()}
        onUpdateColony={coloniesApi.updateColony}
        onNavigateSection={() => {}}
        onClose={() => {}}
        onDeleteHub={() => {}}
        onInitiateBan={() => {}}
      />
    </I18nProvider>,
  )
/**
 * Finds the figure by its place beside the label, so it depends on the markup of the key figures.
 * While the label is missing it gives undefined instead of throwing, which lets waitFor compare
 * and try again.
 */
const figure = () => screen.queryByText('Yang Berbicara')?.nextElementSibling?.firstElementChild?.textContent

beforeEach(() => signIn())
afterEach(cleanup)

test('an answer for another range is dropped, and a refresh without an answer keeps the figures', async () => {
  // A promise runs its executor at once, so this placeholder is replaced by the real resolve
  // before anything calls it. The test can then answer the 30-day request whenever it wants.
  let answerMonth = (_insights: ColonyInsights) => {}
  const month = new Promise<ColonyInsights>((resolve) => {
    answerMonth = resolve
  })
  const { replies } = fakeService({ [`${path}?days=30`]: () => month, [`${path}?days=7`]: insights(7) })
  open()
  screen.getByText('Memuat data analitik komunitas...')
  await userEvent.click(screen.getByRole('tab', { name: '7 Hari' }))
  await waitFor(() => expect(figure()).toBe('7'))
  // The first request, for 30 days, is answered after the 7-day figures are on screen. Its 30
  // communicators would show if the section took the late answer.
  answerMonth(insights(30))
  // Gives the late answer a full turn of the event loop to arrive. Without the wait, the next line
  // would pass before the answer could do any harm.
  await new Promise((resolve) => setTimeout(resolve))
  expect(figure()).toBe('7')

  // From here on the 7-day request has no reply. The button is enabled again once the refresh is
  // over, so waiting for that makes sure the figure is read after the failure and not during the
  // request.
  delete replies[`${path}?days=7`]
  const refresh = screen.getByRole<HTMLButtonElement>('button', { name: 'Segarkan data' })
  await userEvent.click(refresh)
  await waitFor(() => expect(refresh.disabled).toBe(false))
  expect(figure()).toBe('7')
})

test('charts say their figures in a table', async () => {
  fakeService({ [path]: insights(4) })
  open()
  const table = await screen.findByRole('table', { name: /Harian$/ })
  expect([...table.querySelectorAll('tbody tr')].map((row) => [...row.children].map((cell) => cell.textContent))).toEqual([
    ['2026-12-24', '40', '2', '5'],
    ['2026-12-25', '0', '2', '5'],
  ])
  // The label that goes with the fixture's score of 75. getByText throws when it finds nothing, so
  // the line is a check in itself.
  screen.getByText('Sangat Aktif')
})

test('a colony in which nothing has happened has nothing to export, and without an answer nobody says so', async () => {
  const { overview } = insights(0)
  const { replies } = fakeService()
  open()
  await screen.findByText(/^Layanan tidak menjawab/)
  // No answer is not the same as no activity: the message about the service may show, the one
  // about missing data may not.
  expect(screen.queryByText('Belum ada data analitik')).toBeNull()
  // The 3 announcement views of the fixture would count as data, so they are set to 0 as well. The
  // 9 members and the score of 75 stay, and don't count.
  replies[path] = { ...insights(0, []), overview: { ...overview, announcementViews: 0 } }
  await userEvent.click(screen.getByRole('button', { name: 'Segarkan data' }))
  await screen.findByText('Belum ada data analitik')
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Ekspor' }).disabled).toBe(true)
})

test('days keep a least height, and the files hold what the charts show', () => {
  // Heights are relative to the busiest day: 40 of 40 gives 100, 10 of 40 gives 25, and the day
  // with 0 still gets 8 so that it can be seen.
  expect(dayHeights([day('a', 40), day('b', 10), day('c', 0)])).toEqual([100, 25, 8])
  expect(hasData({ ...insights(0, []), channelBreakdown: [] })).toBe(true) // somebody has read an announcement
  // The run of three spaces in the name becomes a single hyphen in the file name, and the capitals
  // become small.
  const { name, text } = insightsCsv('Kebun   Kita', insights(4))
  expect([name, text]).toEqual([
    'activity-kebun-kita.csv',
    'Date,Messages,Active Members,Voice Minutes\n2026-12-24,40,2,5\n2026-12-25,0,2,5\n',
  ])
  expect(insightsJson('Kebun', insights(4), 14).name).toBe('server-insights-kebun-14d.json')
})
