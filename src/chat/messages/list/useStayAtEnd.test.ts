/*
 * Drives `useStayAtEnd` without real layout: `openList` fakes the sizes and the ResizeObserver,
 * and hands out functions to scroll, to resize and to show other messages. Each test puts the
 * reader somewhere, lets the list change, and reads `scrollTop`. A result of 5,000 means that the
 * hook went to the end; any other expected value is the place the reader was left at.
 */
import { renderHook } from '@testing-library/react'
import type { UIEvent } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import type { Message } from '@/core/records'
import { useStayAtEnd } from './useStayAtEnd'

afterEach(() => vi.unstubAllGlobals())

/** A list that ends as many pixels below its frame as `beyond` says. */
function openList() {
  let resize = () => {}
  vi.stubGlobal(
    'ResizeObserver',
    class {
      constructor(onResize: () => void) {
        // Kept so that a test can report a growth itself, at the moment it chooses.
        resize = onResize
      }
      observe() {}
      disconnect() {}
    },
  )
  const frame = document.createElement('div')
  const list = frame.appendChild(document.createElement('div'))
  Object.defineProperty(frame, 'scrollHeight', { value: 5_000 })
  const { result, rerender } = renderHook((messages: Message[]) => useStayAtEnd({ current: frame }, messages), {
    initialProps: [] as Message[],
  })
  const scroll = (scrollTop: number, beyond: number) => {
    frame.scrollTop = scrollTop
    // With the frame's own bottom at 0, the list's bottom is the distance from the end that the
    // hook computes.
    list.getBoundingClientRect = () => DOMRect.fromRect({ height: beyond })
    result.current({ currentTarget: frame } as unknown as UIEvent<HTMLElement>)
  }
  // `resize` is looked up at each call: a rerender passes a new ref object, so the hook's effect
  // runs again and makes another observer.
  return { frame, scroll, resize: () => resize(), show: rerender }
}

// All start from 1,000 at the end. Going up 10 and ending 10 away counts as leaving; going up 57
// and ending only 18 away does not, so the growth leads back to the end.
test.each([
  ['has scrolled up', 990, 10, 990],
  ['has jumped to an old message, around which other rows stand now', 200, 500, 200],
  ['has done nothing while the browser made up for what shrank further up', 943, 18, 5_000],
])('when a list grows, whoever %s finds it where it belongs', (_, scrollTop, beyond, expected) => {
  const { frame, scroll, resize } = openList()
  scroll(1_000, 0)
  scroll(scrollTop, beyond)
  resize()
  expect(frame.scrollTop).toBe(expected)
})

test('what others write comes into sight at once, also before one’s own words that still wait', () => {
  const { frame, scroll, show } = openList()
  const message = (id: string) => ({ id, senderId: 'budi' }) as Message
  show([message('waiting')])
  scroll(1_000, 0)
  show([message('new'), message('waiting')])
  expect(frame.scrollTop).toBe(5_000)
})

// Showing the two messages writes 5,000, and the hook must remember that as the last position.
// Compared with the earlier 0, a move to 200 would pass for a scroll downwards, and the resize
// would pull the reader to the end.
test('whoever is led to an old message as soon as a search has ended stays there', () => {
  const { frame, scroll, resize, show } = openList()
  scroll(0, 0)
  show([{ id: 'hidden' } as Message, { id: 'found' } as Message])
  scroll(200, 500)
  resize()
  expect(frame.scrollTop).toBe(200)
})
