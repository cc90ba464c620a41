/*
 * Checks that `voicesHeldBack` counts just the voices the browser refuses to play, and that each
 * gives its count back when it plays or is unmounted.
 */
import { act, fireEvent, render } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { voicesHeldBack } from '../session/ownSound'
import { RemoteAudio } from './RemoteAudio'

test('a voice that the browser holds back is told until it plays or leaves, whoever else is there and muted', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  let isTouched = false
  // Imitates the autoplay rule: sound is refused before the first touch, silence isn't.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async function (this: HTMLMediaElement) {
    if (!this.muted && !isTouched) throw new DOMException('', 'NotAllowedError')
  })
  // A bare event target will do, since `RemoteAudio` only listens to the stream and hands it on.
  const stream = () => new EventTarget() as MediaStream
  const join = (isMuted: boolean) => act(async () => render(<RemoteAudio stream={stream()} isMuted={isMuted} />))
  const speaker = await join(false)
  await join(true)
  expect(voicesHeldBack.read()).toBe(1)
  speaker.unmount()
  expect(voicesHeldBack.read()).toBe(0)
  await join(false)
  isTouched = true
  await act(async () => fireEvent.click(document.body))
  expect(voicesHeldBack.read()).toBe(0)
})
