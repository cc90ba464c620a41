/*
 * Checks which layout a channel gets for a given call, through a table of cases, and when the side
 * chat closes, by rendering its hook again with another channel or call.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { channelLayout, type RunningCall } from './channelLayout'
import { useSideChat } from './useSideChat'

const quiet: RunningCall = { activeCallChannelId: null, isActivityOpen: false, selectedActivityAppId: null }
const chess = { isActivityOpen: true, selectedActivityAppId: 'chess' }

// The channel tested is always 'here'. With a call running 'elsewhere', the open activity belongs
// to that call, so the text channel stays a chat.
test.each([
  ['text', quiet, 'chat'],
  ['forum', quiet, 'forum'],
  ['voice', quiet, 'call'],
  ['voice', { ...quiet, isCallPiP: true, activeCallChannelId: 'here' }, 'chat'],
  ['voice', { ...quiet, isCallPiP: true, activeCallChannelId: 'elsewhere' }, 'call'],
  ['stage', { ...quiet, isCallPiP: true }, 'stage'],
  ['text', { ...quiet, ...chess }, 'call'],
  ['text', { ...quiet, ...chess, activeCallChannelId: 'here' }, 'call'],
  ['text', { ...quiet, ...chess, activeCallChannelId: 'elsewhere' }, 'chat'],
] as const)('a %s channel, with %o: %s', (type, call, layout) =>
  expect(channelLayout({ id: 'here', name: 'umum', type }, call)).toBe(layout),
)

test('the chat beside a stage opens and stays; going elsewhere or hanging up closes it', () => {
  const { result, rerender } = renderHook(({ id, call }) => useSideChat(id, call), { initialProps: { id: 'stage', call: quiet } })
  const open = () => act(() => result.current.toggleChat())
  open()
  expect(result.current.isChatOpen).toBe(true)
  // The stored id is still 'stage' and no longer matches, and the effect clears it as nothing runs
  // in the new channel.
  rerender({ id: 'voice', call: quiet })
  expect(result.current.isChatOpen).toBe(false)

  const inCall = { ...quiet, activeCallChannelId: 'voice' }
  rerender({ id: 'voice', call: inCall })
  open()
  // Neither the channel nor the fact that something runs changes, so the effect doesn't run again.
  rerender({ id: 'voice', call: { ...inCall, ...chess } })
  expect(result.current.isChatOpen).toBe(true)
  rerender({ id: 'voice', call: quiet })
  expect(result.current.isChatOpen).toBe(false)
})
