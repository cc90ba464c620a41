/*
 * Renders the player, fakes what the browser would report about the recording, and checks clock,
 * seeking and the kept place. Each case goes through `play`, which returns the audio element and a
 * way to click a bar.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { VoiceNotePlayer } from './VoiceNotePlayer'
import { waveform } from './waveform'

afterEach(cleanup)

function play(url: string, duration: number | undefined, reported: number) {
  const { container } = render(<VoiceNotePlayer url={url} duration={duration} />, { wrapper: I18nProvider })
  const audio = container.querySelector('audio')
  if (!audio) throw new Error('There is no audio element')
  // An own property hides the element's read-only `duration`. It must be there before the event,
  // whose handler reads it.
  Object.defineProperty(audio, 'duration', { value: reported })
  fireEvent.loadedMetadata(audio)
  const bars = container.querySelectorAll('[role=slider] button')
  return { audio, seekToBar: (bar: number) => fireEvent.click(bars[bar] ?? container) }
}

// Bar 14 of 28 is the middle: 65 s gives 32.5, while 28.4 s is rounded to 28 first and gives 14.
// The case's name doubles as address, so no case starts at a place kept by another.
test.each([
  ['a recording that reports an endless duration keeps its own', 65, Number.POSITIVE_INFINITY, '1:05', 32.5],
  ['a finite duration counts', 65, 28.4, '0:28', 14],
  ['without any duration a click leads nowhere', undefined, Number.NaN, '0:00', 0],
])('%s', (name, duration, reported, clock, middle) => {
  const { audio, seekToBar } = play(name, duration, reported)
  expect(screen.getByText(clock)).toBeTruthy()
  seekToBar(14)
  expect(audio.currentTime).toBe(middle)
})

test('a note goes on where it was left, also when its row has left the page meanwhile', () => {
  play('abc', 28, 28).seekToBar(14)
  cleanup()
  expect(play('abc', 28, 28).audio.currentTime).toBe(14)
  expect(screen.getByRole('slider').getAttribute('aria-valuetext')).toBe('0:14')
})

test('an address draws its own waveform', () => {
  expect(waveform('abc').slice(0, 7)).toEqual([82, 39, 97, 20, 97, 39, 81])
})
