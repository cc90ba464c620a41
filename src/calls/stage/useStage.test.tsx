/*
 * Takes one stage through a refused and then an accepted raising of the hand, with a faked service
 * and a spy on the socket's emit. The refusal must leave the list of hands empty and its words in
 * handProblem; the success must clear those words and emit exactly once.
 */
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { expect, test, vi } from 'vitest'
import { getSocket } from '@/core/socket/socket'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { WhereaboutsContext } from '@/core/whereabouts'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { useStage } from './useStage'

const here = { currentUser: { id: 'ani' }, members: [], colonies: [] } as never
const wrapper = ({ children }: { children: ReactNode }) => (
  <I18nProvider>
    <WhereaboutsContext value={here}>{children}</WhereaboutsContext>
  </I18nProvider>
)

test('a hand that the service refuses stays down and says why', async () => {
  const emit = vi.spyOn(getSocket(), 'emit')
  const path = '/v1/colony/channels/panggung/stage'
  const { replies } = fakeService({
    [`GET ${path}`]: { status: 'live', topic: 'Api' },
    [`POST ${path}/hand-raise`]: refuse(403, 'Tidak boleh.'),
  })
  const { result } = renderHook(() => useStage({ id: 'panggung', name: 'Panggung' } as never), { wrapper })
  // Until the stage has loaded isLive is false, so this wait keeps the hand from going up on an
  // empty stage.
  await vi.waitFor(() => expect(result.current.isLive).toBe(true))
  await act(() => result.current.toggleHandRaise())
  expect([result.current.handProblem, result.current.raisedHands]).toEqual(['Tidak boleh.', []])
  expect(emit).not.toHaveBeenCalled()

  // Swaps the refusal for a success under the same mounted hook, whose handProblem still holds the
  // old words.
  replies[`POST ${path}/hand-raise`] = { success: true }
  await act(() => result.current.toggleHandRaise())
  expect(result.current.handProblem).toBe('')
  expect(emit).toHaveBeenCalledOnce()
})
