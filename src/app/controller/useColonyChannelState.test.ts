/*
 * These tests drive the hook as a page would and then look at what it shows and what lands in
 * storage. The first covers the difference between choosing a channel and merely showing it. The
 * others let the delayed saving run, by fake timers or by `pagehide`, against changes that another
 * tab or another person has made in between.
 */
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { loadStoredChannels, saveStoredChannels } from '@/core/localCache'
import type { Channel } from '@/core/records'
import { writeItem } from '@/core/storage'
import { signIn } from '@/core/testing/signIn'
import { withConversation } from './mergeChannels'
import { useColonyChannelState } from './useColonyChannelState'

// Saving waits for a timer, so the clock is faked. Vitest runs the returned function after each
// test, which gives the real timers back.
beforeEach(() => {
  vi.useFakeTimers()
  signIn()
  return () => void vi.useRealTimers()
})

test('a channel that was pressed stays so while another one is deleted', () => {
  const { result } = renderHook(useColonyChannelState)
  act(() => result.current.setActiveChannelId('stage'))
  // With a function the flag stays as it was: 'stage' isn't 'umum', so the id is kept and the
  // channel still counts as pressed. Only a plain id, as below, sets `isOnlyShown`.
  act(() => result.current.showChannel((id) => (id === 'umum' ? '' : id)))
  expect(result.current).toMatchObject({ activeChannelId: 'stage', isOnlyShown: false })
  act(() => result.current.showChannel('umum'))
  expect(result.current).toMatchObject({ activeChannelId: 'umum', isOnlyShown: true })
})

const group = (id: string, more: Partial<Channel> = {}): Channel => ({ id: `gdm-${id}`, name: id, dmUserIds: ['ayu', 'bima'], ...more })
const waiting: Channel = { id: 'ch_gudang', name: 'gudang', colonyId: 'kebun', delivery: 'waiting', authorId: 'ayu' }

test('what has changed in the lists is stored beside what another tab has left there; what waits stays with its shelf', () => {
  saveStoredChannels([group('piknik'), group('arisan'), waiting])
  const { result } = renderHook(useColonyChannelState)
  const founded = group('masak', { delivery: 'waiting' })
  act(() => result.current.setChannels((channels) => withConversation(channels, founded)))
  act(() => result.current.setChannels((channels) => channels.filter(({ id }) => id !== 'gdm-piknik' && id !== waiting.id)))
  act(() => result.current.setChannels((channels) => withConversation(channels, group('arisan', { dmUserIds: ['ayu', 'bima', 'citra'] }))))
  // Plays the other tab: it writes after this page has changed its own list but before the page
  // has saved, renaming one group and adding another.
  saveStoredChannels([group('piknik'), group('arisan', { name: 'Arisan RT' }), waiting, group('futsal')])
  vi.advanceTimersByTime(200)
  // `piknik` was removed here and stays away. `arisan` takes its name from storage and its members
  // from this page, and `futsal` survives. The waiting channel stays although this page filtered
  // it out, and `masak` is missing because it still waits.
  const kept = [group('arisan', { name: 'Arisan RT', dmUserIds: ['ayu', 'bima', 'citra'] }), waiting, group('futsal')]
  expect(loadStoredChannels()).toEqual(kept)

  act(() => result.current.setChannels((channels) => withConversation(channels, group('masak')))) // the service has taken it
  // No time is advanced here: leaving the page stores at once what the timer had yet to save.
  window.dispatchEvent(new Event('pagehide'))
  expect(loadStoredChannels()).toEqual([...kept, group('masak')])
})

test('what one person’s page was still to store never comes to whoever signs in next', () => {
  const { result } = renderHook(useColonyChannelState)
  act(() => result.current.setChannels([group('piknik')]))
  // The person and the token change before the timer is due, so neither the timer nor `pagehide`
  // may write the first person's list.
  signIn({ id: 'bima' })
  writeItem('token', 'another')
  vi.advanceTimersByTime(200)
  window.dispatchEvent(new Event('pagehide'))
  expect(loadStoredChannels()).toEqual([])
})
