import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { signIn } from '@/core/testing/signIn'
import { useColonyChannelState } from './useColonyChannelState'

test('a channel that was pressed stays so while another one is deleted', () => {
  signIn()
  const { result } = renderHook(useColonyChannelState)
  act(() => result.current.setActiveChannelId('stage'))
  act(() => result.current.showChannel((id) => (id === 'umum' ? '' : id)))
  expect(result.current).toMatchObject({ activeChannelId: 'stage', isOnlyShown: false })
  act(() => result.current.showChannel('umum'))
  expect(result.current).toMatchObject({ activeChannelId: 'umum', isOnlyShown: true })
})
