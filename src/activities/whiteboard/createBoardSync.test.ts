import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { BoardElement, Editor } from './boardElements'
import { createBoardSync } from './createBoardSync'

// The editor itself needs a real canvas.
vi.mock('@excalidraw/excalidraw', () => ({
  restoreElements: (elements: unknown) => elements,
  reconcileElements: (local: BoardElement[], remote: BoardElement[]) => [
    ...local,
    ...remote.filter(({ id }) => !local.some((one) => one.id === id)),
  ],
  CaptureUpdateAction: {},
}))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const drawn = (id: string, changes: object = {}) => ({ id, type: 'rectangle', version: 2, versionNonce: 9, ...changes }) as BoardElement

function editorWith(...elements: BoardElement[]): Editor {
  let scene = elements
  return {
    getSceneElementsIncludingDeleted: () => scene,
    getAppState: () => ({}),
    updateScene: (next: { elements: BoardElement[] }) => {
      scene = next.elements
    },
  } as unknown as Editor
}

test('whoever asks hears what is gone, though they send an older drawing; what somebody else has answered is not said again', () => {
  const gone = drawn('s', { isDeleted: true })
  const send = vi.fn(() => true)
  const sync = createBoardSync({ editor: editorWith(gone), send, onSynced: () => {}, onFull: () => {} })

  sync.answer()
  sync.receive([{ ...gone, version: 1, versionNonce: 3, isDeleted: false }])
  vi.runAllTimers()
  expect(send.mock.calls).toEqual([[[gone], true]])

  sync.answer()
  sync.receive([gone])
  vi.runAllTimers()
  expect(send).toHaveBeenCalledTimes(1)
})

const [shared, own, other] = [drawn('shared'), drawn('own'), drawn('other')]
test.each([
  ['gives way to another drawing', 5, [other], true, ['other'], []],
  ['stands beside another drawing when it was left just now', 0.5, [other], true, ['shared', 'own', 'other'], ['shared', 'own']],
  ['is completed where the others have the same', 5, [shared], true, ['shared', 'own'], ['own']],
  ['is there for all where nothing stands', 5, [], true, ['shared', 'own'], ['shared', 'own']],
  ['waits for an answer, whatever is drawn meanwhile', 5, [other], false, ['shared', 'own', 'other'], []],
])('what a browser remembers %s, however late the others say so', (_how, hours, elements, isAll, standing, told) => {
  const remembered = [shared, own].map((element) => ({ ...element, updated: Date.now() - hours * 3_600_000 }))
  const editor = editorWith(...remembered)
  const sent: string[] = []
  const send = (news: BoardElement[]) => sent.push(...news.map(({ id }) => id)) >= 0
  const sync = createBoardSync({ editor, remembered, send, onSynced: () => {}, onFull: () => {} })
  sync.notice(remembered)
  vi.advanceTimersByTime(60_000)
  expect(sent).toEqual([])

  sync.receive(elements, isAll)
  vi.runAllTimers()
  expect([editor.getSceneElementsIncludingDeleted().map(({ id }) => id), sent]).toEqual([standing, told])
})
