/*
 * Puts files into the composer's tray and follows them until the service has stored them. Staging
 * ends before the upload does, so a test can hold the upload back, change the tray or send the
 * message meanwhile, and then release it.
 */
import { expect, test, vi } from 'vitest'
import { messagesApi } from '@/core/services/messagesApi'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { listen } from '@/core/windowEvents'
import { translatorFor } from '@/ui/translation/translate'
import { createComposerState } from './composerState'
import { stageAttachmentFiles } from './stageAttachmentFiles'

const t = translatorFor('id')
const files = (count: number, prefix: string) => Array.from({ length: count }, (_, n) => new File([`${prefix}${n}`], `${prefix}${n}.txt`))

test('two pastes at the same moment share the ten places, in their order', async () => {
  fakeService()
  const composer = createComposerState()
  const onTooMany = vi.fn()
  const stop = listen('quorvane_too_many_uploads', onTooMany)
  // Both start before either has staged a file. The first takes six places and leaves four, so b0
  // to b3 follow and only the second selection announces that there were too many. If both counted
  // at once, each would see ten free places.
  await Promise.all([stageAttachmentFiles(files(6, 'a'), composer, t), stageAttachmentFiles(files(6, 'b'), composer, t)])
  stop()
  const names = composer.stagedAttachments.read().map(({ name }) => name)
  expect(names).toEqual([...files(6, 'a'), ...files(4, 'b')].map(({ name }) => name))
  expect(onTooMany).toHaveBeenCalledOnce()
})

/** A service that stores a file when the test wants it to. */
function slowStorage() {
  // Replaced at once by resolve, since a promise runs its executor synchronously. The upload stays
  // unanswered until the test calls store().
  let store = (_answer: unknown) => {}
  const stored = new Promise((resolve) => {
    store = resolve
  })
  const service = fakeService({
    'POST /v1/community/upload': () => stored,
    'POST /v1/colony/channels/umum/messages': (message: object) => ({ ...message, id: 'm1' }),
  })
  return { service, store: () => store({ url: '/files/1' }) }
}

test('a file finds its stored address, whatever it has been called meanwhile', async () => {
  const { store } = slowStorage()
  const composer = createComposerState()
  await stageAttachmentFiles([new File(['peta'], 'IMG_0001.PDF')], composer, t)
  expect(composer.stagedAttachments.read()).toMatchObject([{ type: 'file', size: '1 KB', url: expect.stringMatching(/^data:/) }])
  // Name and spoiler mark change while the upload is pending. The attachment is found by its data
  // URL, and only the address is replaced.
  composer.stagedAttachments.write((staged) => staged.map((one) => ({ ...one, name: 'peta.pdf', isSpoiler: true })))
  store()
  await vi.waitFor(() => expect(composer.stagedAttachments.read()).toMatchObject([{ url: '/files/1', name: 'peta.pdf', isSpoiler: true }]))
})

test('a message that is sent before its file is stored waits for the address', async () => {
  signIn()
  const { service, store } = slowStorage()
  const composer = createComposerState()
  await stageAttachmentFiles([new File(['video'], 'video.mp4')], composer, t)
  // The message leaves with the data URL, yet the body that reaches the service has to hold the
  // stored address.
  const sending = messagesApi.sendMessage('umum', { attachments: composer.stagedAttachments.read() })
  store()
  await sending
  expect(service.sent.at(-1)).toMatchObject({ body: { attachments: [{ name: 'video.mp4', url: '/files/1' }] } })
})

test('a file that can not be attached says why, and the others come along', async () => {
  fakeService()
  const composer = createComposerState()
  // One byte over the limit, with the size overridden so that no such content has to be created.
  // Both sizes read 25.0 MB after rounding.
  const huge = Object.defineProperty(new File([], 'film.mp4'), 'size', { value: 26_214_401 })
  await stageAttachmentFiles([new File([], 'tanpa-akhiran'), huge, new File([], 'foto', { type: 'image/png' })], composer, t)
  // The last file has no extension either, but its image type is enough to be accepted.
  expect(composer.stagedAttachments.read()).toMatchObject([{ name: 'foto', type: 'image' }])
  expect(composer.notice.read()?.text).toBe('Ukuran file "film.mp4" maksimal 25.0 MB. File berukuran 25.0 MB.')
})
