/*
 * Follows one rendered hook through three people, with the member lists remembered from one to the
 * next, so the order of the steps matters.
 */
import { renderHook, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { useSharedColonies } from './useSharedColonies'

test('only colonies that the other person belongs to are shared', async () => {
  signIn()
  const { replies } = fakeService({
    'GET /v1/colony/colonies/hub_gunung/members': [{ id: 'ayu' }, { id: 'bima' }],
    'GET /v1/colony/colonies/hub_kebun/members': [{ id: 'ayu' }],
  })
  const colonies = ['hub_gunung', 'hub_kebun'].map((id) => ({ id, name: id }))
  // The person is the hook's only changing input; the colonies stay the same objects, which lets
  // the result be compared with `colonies[0]`.
  const { result, rerender } = renderHook((peerId) => useSharedColonies(peerId, colonies), { initialProps: 'bima' })
  await waitFor(() => expect(result.current).toEqual([colonies[0]]))
  rerender('citra')
  // What is stored still belongs to 'bima', so it isn't shown for 'citra' even for one render.
  expect(result.current).toBeUndefined()
  await waitFor(() => expect(result.current).toEqual([]))

  // This takes effect although the list is remembered: 'dewi' is in neither remembered list, so
  // both are asked for anew and one now fails.
  delete replies['GET /v1/colony/colonies/hub_kebun/members']
  rerender('dewi')
  // The result is undefined from the start, so `waitFor` would pass before the requests had ended.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(result.current).toBeUndefined() // they may be in the one that didn't answer
})
