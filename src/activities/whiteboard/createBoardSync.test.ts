import { expect, test, vi } from 'vitest'
import type { BoardElement, Editor } from './boardElements'
import { createBoardSync } from './createBoardSync'

// The editor itself needs a real canvas.
vi.mock('@excalidraw/excalidraw', () => ({
  restoreElements: (elements: unknown) => elements,
  reconcileElements: (local: unknown) => local,
  CaptureUpdateAction: {},
}))

test('whoever asks hears what is gone, though they send an older drawing; what somebody else has answered is not said again', () => {
  vi.useFakeTimers()
  const gone = { id: 's', type: 'rectangle', version: 2, versionNonce: 9, isDeleted: true } as BoardElement
  const editor = { getSceneElementsIncludingDeleted: () => [gone], getAppState: () => ({}), updateScene: () => {} } as unknown as Editor
  const send = vi.fn(() => true)
  const sync = createBoardSync({ editor, send, onSynced: () => {}, onFull: () => {} })

  sync.answer()
  sync.receive([{ ...gone, version: 1, versionNonce: 3, isDeleted: false }])
  vi.runAllTimers()
  expect(send.mock.calls).toEqual([[[gone]]])

  sync.answer()
  sync.receive([gone])
  vi.runAllTimers()
  expect(send).toHaveBeenCalledTimes(1)
  vi.useRealTimers()
})
