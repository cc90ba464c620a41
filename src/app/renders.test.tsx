/*
 * Guards the long lists against needless renders. Each test opens the whole app on faked replies,
 * waits until the lists stand, and counts the renders by component name during one single action.
 * It checks as well that the action took effect, since a page that ignored it would render little
 * too.
 */
import { cleanup, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test, vi } from 'vitest'
import { makeChannel, makeColony, makeMessage, openApp, receive } from './testing/openApp'

/**
 * Vitest runs this before the static imports, although it stands below them. Otherwise `openApp`
 * would load `react-dom` before the counting hook exists.
 */
const { rendersDuring } = await vi.hoisted(() => import('./testing/countRenders'))

/**
 * Numbers start at 0: fifty messages end with 'Pesan 49', so the one that arrives later is number
 * 50.
 */
const list = <T,>(length: number, make: (n: number) => T): T[] => Array.from({ length }, (_, n) => make(n))

// Unmounts the page, so that the next test's queries don't find two.
afterEach(cleanup)

/** A component that a whole list has rendered is named here. */
const renderedOften = (renders: Record<string, number>) => Object.entries(renders).filter(([, times]) => times > 12)

test('typing and a new message leave the lists alone', async () => {
  openApp('/channels/hub_1/ch_0', {
    'GET /v1/colony/colonies': [makeColony('hub_1')],
    'GET /v1/colony/channels': list(30, (n) => makeChannel(`ch_${n}`, 'hub_1')),
    'GET /v1/colony/colonies/hub_1/members': list(200, (n) => ({ id: `u${n}`, name: `Anggota ${n}`, role: 'member', status: 'online' })),
    'GET /v1/colony/channels/ch_0/messages': list(50, (n) => makeMessage(n, 'ch_0')),
  })
  const user = userEvent.setup()
  await screen.findByText('Pesan 49')
  await user.click(screen.getByRole('button', { name: 'Tampilkan Daftar Anggota' }))
  // The last of 200 members: once it stands, the list's first render can't fall into the count.
  await screen.findByText('Anggota 199')
  await user.click(screen.getByRole('textbox', { name: /^Kirim pesan ke/ }))

  const typing = await rendersDuring(() => user.keyboard('h'))
  expect(screen.getByRole<HTMLTextAreaElement>('textbox', { name: /^Kirim pesan ke/ }).value).toBe('h')
  // An empty record would pass the next check too. This shows that the counter works.
  expect(typing).not.toEqual({})
  expect(renderedOften(typing)).toEqual([])

  const arriving = await rendersDuring(() => receive('COMMUNITY_CHAT_MESSAGE', makeMessage(50, 'ch_0')))
  await screen.findByText('Pesan 50')
  expect(renderedOften(arriving)).toEqual([])
})

test('going to another channel and folding a category leave the other rows alone', async () => {
  openApp('/channels/hub_1/ch_0', {
    'GET /v1/colony/colonies': [makeColony('hub_1')],
    'GET /v1/colony/channels': list(40, (n) => makeChannel(`ch_${n}`, 'hub_1')),
  })
  const user = userEvent.setup()
  const row = await screen.findByRole('button', { name: 'saluran-ch_7' })
  const going = await rendersDuring(() => user.click(row))
  expect(row.getAttribute('aria-current')).toBe('true')
  // Some rows must change, the one left and the one entered; all 40 must not.
  expect(going.ChannelRow).toBeLessThan(8)

  const folding = await rendersDuring(() => user.click(screen.getByRole('button', { name: /^TEXT CHANNELS/ })))
  expect(screen.queryByRole('button', { name: 'saluran-ch_8' })).toBeNull()
  // A component that never rendered has no entry at all, so the count is undefined and not 0.
  expect(folding.ChannelRow).toBeUndefined()
})
