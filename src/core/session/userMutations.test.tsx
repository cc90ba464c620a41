/*
 * Runs a name change through `useAuthSession` and `userMutations` together, against a fake
 * service. The mutation's `onSuccess` is the session's `updateUser`, so one call shows its effect
 * on the request, the displayed user and the stored user.
 */
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { useAuthSession } from './useAuthSession'
import { userMutations } from './userMutations'

function openAccount() {
  // Signed in before the hook renders, because its first state is read from the stored session.
  signIn({ id: 'ayu', name: 'Ayu Lestari', firstName: 'Ayu', lastName: 'Lestari', avatar: '/face.png' })
  const view = renderHook(() => {
    const session = useAuthSession({ t: (text) => text, loadSignIn: () => import('./signIn'), onResetAppState: vi.fn() })
    return { session, name: userMutations.useUpdateName({ onSuccess: session.updateUser }) }
  })
  // A getter, since each render puts a new object in `result.current`.
  return () => view.result.current
}

afterEach(cleanup)

test('a new name shows once the service has taken it', async () => {
  const { sent } = fakeService({ 'PATCH /v1/users/me': (body: unknown) => ({ id: 'ayu', ...Object(body) }) })
  const account = openAccount()
  const change = { firstName: 'Yu', lastName: '' }
  await act(() => account().name.mutateAsync(change))
  expect(sent.at(-1)?.body).toEqual(change)
  // The answer carries no avatar, so the stored one has to survive the merge.
  expect(account().session.currentUser).toMatchObject({ name: 'Yu', avatar: '/face.png' })
  expect(localStorage.getItem('quorvane_current_user')).toContain('"name":"Yu"')
  expect(account().name.isPending).toBe(false)
})

test('a refused name changes nothing and says why', async () => {
  fakeService({ 'PATCH /v1/users/me': refuse(422, 'Nama terlalu panjang.') })
  const account = openAccount()
  await act(() => expect(account().name.mutateAsync({ firstName: 'x', lastName: '' })).rejects.toThrow('Nama terlalu panjang.'))
  expect(account().session.currentUser?.name).toBe('Ayu Lestari')
})
