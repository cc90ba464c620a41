/*
 * Renders the list with up to twelve threads whose id and name are the day of their latest answer,
 * so the expected rows can be written as a string of days.
 */
import { cleanup, render, screen } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import type { Thread } from '@/core/records'
import { ThreadLines } from './ThreadLines'

/** Each is called after the day in May of its latest answer. */
const threads = '07 02 12 05 01 11 03 09 10 04 08 06'.split(' ').map((day): Thread => {
  const [createdAt, lastMessageAt] = ['2026-01-01T08:00:00Z', `2026-05-${day}T08:00:00Z`]
  return { id: day, channelId: 'tanya', name: day, createdAt, lastMessageAt }
})

afterEach(cleanup)

test.each([
  ['all posts of a small forum', 3, undefined, '07 02 12'],
  ['of a large one the ten with the latest answers, without changing their order', 12, undefined, '07 12 05 11 03 09 10 04 08 06'],
  ['besides them the open one', 12, '01', '07 12 05 01 11 03 09 10 04 08 06'],
])('the sidebar lists %s', (_, count, activeThreadId, shown) => {
  // Of all twelve, 01 and 02 are the oldest and drop out; 01 comes back once it is the open one.
  render(<ThreadLines threads={threads.slice(0, count)} activeThreadId={activeThreadId} onOpen={() => {}} />)
  expect(screen.getAllByRole('button').map(({ title }) => title)).toEqual(shown.split(' '))
  // With no open thread no button is current, and both sides are undefined.
  expect(screen.queryByRole('button', { current: true })?.title).toBe(activeThreadId)
})
