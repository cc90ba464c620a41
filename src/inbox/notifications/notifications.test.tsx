/*
 * Checks the list of notifications through its hook and a fake service that records each call, and
 * the wording and dates through plain calls. The hook is mounted once, twice side by side, or
 * again after an unmount, which shows what lists share and what outlives them. Read marks set here
 * must hold against answers that still call the same notifications unread, and the recorded calls
 * show whether the service was told.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { Notification } from '@/core/records'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { noteSeen } from '@/core/unread'
import { announce } from '@/core/windowEvents'
import '../texts'
import { translatorFor } from '@/ui/translation/translate'
import { actionPhrase } from './actionPhrase'
import { formatNotificationDate } from './formatNotificationDate'
import { useNotifications } from './useNotifications'

/**
 * Gives every text back unchanged, so the expectations below are the Indonesian texts themselves.
 */
const t = (text: string) => text
const en = translatorFor('en')
/**
 * An unread mention of Ayu by Bima in a channel; whatever is in `more` replaces these values.
 */
const note = (id: string, more: Partial<Notification> = {}): Notification => ({
  id,
  type: 'mention',
  title: '',
  summary: '',
  actorId: 'bima',
  actorName: 'Bima',
  actorAvatar: null,
  targetUserIds: ['ayu'],
  isRead: false,
  messageId: null,
  channelId: 'ch_1',
  channelName: 'umum',
  colonyId: 'hub_1',
  hubName: 'Dapur',
  createdAt: '',
  ...more,
})

describe('a list of notifications', () => {
  beforeEach(() => signIn())
  afterEach(cleanup)

  test('holds what is meant for the person; what is read in one list is read in all and stays so', async () => {
    // Only n1 and n2 are left for Ayu: n3 is her own doing, n4 names somebody else, and so does n5
    // through its single receiver.
    const answer = [
      note('n1'),
      { ...note('n2'), targetUserIds: null }, // for everybody
      note('n3', { actorId: 'ayu' }),
      note('n4', { targetUserIds: ['citra'] }),
      { ...note('n5'), targetUserIds: undefined, targetUserId: 'citra' },
    ]
    const service = fakeService({ 'GET /v1/community/notifications': answer, '*': { success: true } })
    const open = () => renderHook(() => useNotifications({ userId: 'ayu', occasion: 'start', t })).result
    const [page, inbox] = [open(), open()]
    const unread = () => [page, inbox].map(({ current }) => current.notifications.filter(({ isRead }) => !isRead).map(({ id }) => id))
    await waitFor(() =>
      expect(unread()).toEqual([
        ['n1', 'n2'],
        ['n1', 'n2'],
      ]),
    )

    act(() => inbox.current.handleMarkAsRead('n1'))
    expect(unread()).toEqual([['n2'], ['n2']])
    await act(async () => announce('quorvane_notification_updated')) // answers as if nothing had been read yet
    // Two lists, each asking once at the start and once after the announcement, make four.
    await waitFor(() => expect(service.sent.filter(({ request }) => request.startsWith('GET'))).toHaveLength(4))
    expect(unread()).toEqual([['n2'], ['n2']])
    act(() => page.current.handleMarkAllAsRead())
    expect(unread()).toEqual([[], []])
  })

  test('an answer that was read where it stands is no news; a mention waits', async () => {
    const at = (minute: number) => `2026-05-01T08:0${minute}:00Z`
    const answer = [
      note('n1', { type: 'reply', createdAt: at(1) }),
      note('n2', { type: 'reply', createdAt: at(3) }),
      note('n3', { createdAt: at(1) }),
    ]
    const service = fakeService({ 'GET /v1/community/notifications': answer, '*': { success: true } })
    // The channel is seen up to minute 2. The reply of minute 1 lies before that and counts as
    // read, the one of minute 3 does not, and the mention of minute 1 stays unread although it is
    // older.
    noteSeen('ch_1', at(2))
    const { result } = renderHook(() => useNotifications({ userId: 'ayu', occasion: 'start', t }))
    await waitFor(() => expect(result.current.notifications.map(({ isRead }) => isRead)).toEqual([true, false, false]))
    // The service is told of it too, without a click.
    await waitFor(() => expect(service.sent.at(-1)?.request).toBe('PUT /v1/community/notifications/n1/read'))
    // Moves the mark to exactly the time of n2, which is enough to make it read.
    act(() => noteSeen('ch_1', at(3)))
    expect(result.current.notifications.map(({ isRead }) => isRead)).toEqual([true, true, false])
    expect(service.sent.at(-1)?.request).toBe('PUT /v1/community/notifications/n2/read')
  })

  test.each(['same', 'next'])('what was read while the service was silent is told to it later, by the %s page', async (page) => {
    // There is no reply for marking as read, so that call goes unanswered at first.
    const service = fakeService({ 'GET /v1/community/notifications': [note('n1'), note('n2')] })
    const open = () => renderHook(() => useNotifications({ userId: 'ayu', occasion: 'start', t }))
    const { result, unmount } = open()
    await waitFor(() => expect(result.current.notifications).toHaveLength(2))
    await act(async () => result.current.handleMarkAsRead('n1'))
    service.replies['*'] = { success: true }
    // Forgets the calls made so far, so that only those after the silence are counted.
    service.sent.length = 0
    if (page === 'same') act(() => result.current.refetch())
    else {
      unmount()
      open()
    }
    await waitFor(() => expect(service.sent.map(({ request }) => request)).toContain('PUT /v1/community/notifications/n1/read'))
    // One call for the list and one for n1; n2 was never read, and nothing is sent for it.
    expect(service.sent).toHaveLength(2)
  })
})

// Each row changes the default note, which has Bima as its actor and "umum" as its channel. "BIMA
// #Umum" loses both names whatever their case, nothing is left, and the general sentence steps in.
// The brackets in "Bima (kantor)" are compared as plain text.
test.each([
  [{ type: 'reply' }, 'membalas pesan Anda di'],
  [{ title: '@Bima menyebut Anda', channelName: null }, 'menyebut Anda'],
  [{ type: 'other', title: '@Bima (kantor) bertanya #umum', actorName: 'Bima (kantor)' }, 'bertanya'],
  [{ type: 'other', title: 'BIMA #Umum' }, 'mengirim notifikasi'],
  [{ type: 'other', title: 'Pasangkan akun keluarga', actorName: '', channelName: null }, 'Pasangkan akun keluarga'],
  [{ type: 'other' }, 'mengirim notifikasi'],
  [{ type: 'constructor' }, 'mengirim notifikasi'], // of a newer service, with an unlucky name
] as unknown as [Partial<Notification>, string][])('%o is told as "%s"', (more, phrase) =>
  expect(actionPhrase(note('n1', more), t)).toBe(phrase),
)

test('the date of a notification is as near as it can be', () => {
  // Five minutes into the new year: a time four minutes ago is today, one six minutes ago is
  // yesterday although the year differs.
  vi.useFakeTimers({ now: new Date(2026, 0, 1, 0, 5) })
  const shown = [
    new Date(2026, 0, 1, 0, 1).toISOString(),
    new Date(2025, 11, 31, 23, 59).toISOString(),
    new Date(2025, 11, 30, 8, 0).toISOString(),
  ]
  expect(shown.map((date) => formatNotificationDate(date, en))).toEqual(['Today, 12:01 AM', 'Yesterday, 11:59 PM', '30 Dec 2025, 8:00 AM'])
  // What can't be read as a date comes back as it is, and undefined becomes an empty string.
  expect(['kapan-kapan', '', undefined].map((date) => formatNotificationDate(date, t))).toEqual(['kapan-kapan', '', ''])
  vi.useRealTimers()
})
