/*
 * Runs `useProfileEditor` against a fake service whose replies can be swapped in the middle of a
 * test. The two cases cover widgets that failed to be stored, and widgets stored while a reload is
 * still under way.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { defaultProfile } from '@/core/services/profileApi'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { readWidgets } from '../widgets/profileWidgets'
import { useProfileEditor } from './useProfileEditor'

const path = '/v1/users/me/profile'

// Unmounts the hook, so that one left over from an earlier test doesn't react to the window events
// sent by the next.
afterEach(cleanup)

test('a widget that could not be stored is saved by the button, beside what another device has written meanwhile', async () => {
  signIn()
  const { sent, replies } = fakeService({ [`GET ${path}`]: defaultProfile })
  const { result } = renderHook(useProfileEditor, { wrapper: I18nProvider })
  await waitFor(() => expect(result.current.fields).not.toBeNull())
  // Only GET has a reply at this point, so storing fails and the widget change exists in the
  // editor alone.
  await act(async () => result.current.persistWidgets(readWidgets({ showActivity: false })))
  await waitFor(() => expect(result.current.widgetsProblem).not.toBe(''))

  // Stands for the other device's write. From here PUT answers too, with the sent part laid over
  // this profile.
  const latest = { ...defaultProfile, bio: 'Dari ponsel' }
  replies[`GET ${path}`] = latest
  replies[`PUT ${path}`] = (body: object) => ({ ...latest, ...body })
  await act(() => result.current.save())
  // The body holds the widgets and nothing else: the bio differs from what the editor loaded, but
  // nobody changed it here, so it isn't sent back.
  expect(sent.at(-1)?.body).toEqual({ widgets: expect.objectContaining({ showActivity: false }) })
  expect(result.current).toMatchObject({ isSaved: true, widgetsProblem: '', fields: { bio: 'Dari ponsel' } })
})

test('a widget changed while the profile is being read anew counts as stored once the service has it', async () => {
  signIn()
  const { replies } = fakeService({ [`GET ${path}`]: defaultProfile, [`PUT ${path}`]: (body: unknown) => body })
  const { result } = renderHook(useProfileEditor, { wrapper: I18nProvider })
  await waitFor(() => expect(result.current.fields).not.toBeNull())

  // The Promise constructor runs its callback at once, so the real `answerLate` is in place before
  // anything can call it.
  let answerLate = () => {}
  replies[`GET ${path}`] = new Promise((resolve) => {
    answerLate = () => resolve(defaultProfile)
  })
  await act(async () => window.dispatchEvent(new Event('focus')))
  // `void` drops the promise, so `act` doesn't wait for the storing to finish and the next step
  // can release the held answer.
  await act(async () => void result.current.persistWidgets(readWidgets({ showActivity: false })))
  await act(async () => answerLate())
  // `dispatchEvent` returns false when a listener has prevented the default, so true here means
  // that the page would ask before it is left.
  const isAsked = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }))
  await waitFor(() => expect(isAsked()).toBe(false))
  expect(result.current.fields?.widgets.showActivity).toBe(false)
})
