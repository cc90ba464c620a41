/*
 * Checks that a finished upload reports its picture in either case, but closes the dialog only if
 * that dialog is still there.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { ProfileImagePicker } from './ProfileImagePicker'

/**
 * Replaced by the promise's resolve once storePicture is called, so the test itself decides when
 * the upload ends.
 */
let stored = (_: object) => {}
vi.mock('@/ui/forms/storePicture', () => ({ storePicture: () => new Promise((resolve) => (stored = resolve)) })) // nothing is drawn here

test.each([
  ['closes its dialog', false, 1],
  ['whose dialog was closed meanwhile closes no other', true, 0],
])('a stored picture %s', async (_, isClosed, closings) => {
  signIn()
  fakeService({ '*': { bio: '' } })
  const [onSelectImage, onClose] = [vi.fn(), vi.fn()]
  const picker = <ProfileImagePicker mode="avatar" onSelectImage={onSelectImage} onClose={onClose} />
  const { unmount } = render(picker, { wrapper: I18nProvider })
  fireEvent.change(screen.getByLabelText('Unggah Gambar', { selector: 'input' }), { target: { files: [new File([], 'ombak.png')] } })
  // Unmounting comes before the upload is resolved; the other way round the dialog would still be
  // open when it ends.
  if (isClosed) unmount()
  await act(async () => stored({ url: '/ombak.png' }))
  // Expected in both rows: closing the dialog does not cancel the choice.
  await waitFor(() => expect(onSelectImage).toHaveBeenCalledWith('/ombak.png'))
  expect(onClose).toHaveBeenCalledTimes(closings)
  unmount()
})
