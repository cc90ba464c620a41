/*
 * Checks which pastes the hook takes as files and which it leaves to the browser, when the
 * clipboard holds a picture along with text or markup.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useFileDrop } from './useFileDrop'

const picture = new File(['...'], 'image.png', { type: 'image/png' })
const onFiles = vi.fn()
const Field = () => <textarea {...useFileDrop(onFiles).area} />
const address = 'https://contoh.id/peta.png'

test.each([
  ['cells', '<style>td {}</style><table><tr><td>Beras</td><td>12</td></tr></table>', 'Beras\t12', 'text'],
  ['a cell that holds an address', `<td><a href="${address}">${address}</a></td>`, address, 'text'],
  ['a picture', `<img src="${address}" alt="Peta">`, '', 'file'],
  ['a picture with its address', `<a href="/"><img src="${address}" alt="Peta"></a>`, address, 'file'],
  ['a file with its name', '', 'image.png', 'file'],
])('%s, copied as a picture too, is pasted as what it is', (_, html, plain, taken) => {
  // Each row draws its own field and clears the mock at the end, so that calls do not add up
  // across rows.
  const { unmount } = render(<Field />)
  const texts: Record<string, string> = { 'text/html': html, 'text/plain': plain }
  // fireEvent returns false once a handler has called preventDefault, which here means that the
  // files were taken.
  const isLeftToBrowser = fireEvent.paste(screen.getByRole('textbox'), {
    clipboardData: { files: [picture], getData: (type: string) => texts[type] },
  })
  // The nesting reads as calls, then arguments, then files: one call, with a list of one picture.
  expect([isLeftToBrowser, onFiles.mock.calls]).toEqual(taken === 'text' ? [true, []] : [false, [[[picture]]]])
  unmount()
  onFiles.mockClear()
})
