/*
 * Tests how `createBoardSync` answers, merges and limits drawings, with an editor reduced to a
 * list of elements and with fake timers. A test puts elements into such an editor, feeds the sync
 * through `receive`, `answer` or `notice`, lets time pass, and then looks at what was sent and
 * what stands on the board. The helpers from `boardElements` run for real on top of the mocked
 * library, so the numbers expected here depend on their constants too.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { BoardElement, Editor } from './boardElements'
import { createBoardSync } from './createBoardSync'

// The editor itself needs a real canvas.
vi.mock('@excalidraw/excalidraw', () => ({
  restoreElements: (elements: unknown) => elements,
  // The local element stays unless the other side has a strictly higher version; elements known
  // only there are added at the end. Equal versions therefore keep the local one.
  reconcileElements: (local: BoardElement[], remote: BoardElement[]) => [
    ...local.map((one) => remote.find(({ id, version }) => id === one.id && version > one.version) ?? one),
    ...remote.filter(({ id }) => !local.some((one) => one.id === id)),
  ],
  // Only x counts, and elements have no width: one at x 0 has its left and right edge at 0.
  getCommonBounds: (elements: BoardElement[]) => [Math.min(...elements.map(({ x }) => x)), 0, Math.max(...elements.map(({ x }) => x)), 0],
  newElementWith: (element: BoardElement, changes: object) => ({ ...element, ...changes, versionNonce: element.versionNonce + 1 }),
  CaptureUpdateAction: {},
}))

// Answers wait for a timer, so without fake time the tests would have to wait as well.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * Version 2 leaves room below, so that a test can send an older drawing as version 1.
 */
const drawn = (id: string, changes: object = {}) =>
  ({ id, type: 'rectangle', fillStyle: 'solid', strokeStyle: 'solid', x: 0, y: 0, version: 2, versionNonce: 9, ...changes }) as BoardElement

/**
 * There is no `onChange` here: a test that wants a change reported has to call `notice` itself.
 */
function editorWith(...elements: BoardElement[]): Editor {
  let scene = elements
  return {
    getSceneElementsIncludingDeleted: () => scene,
    getSceneElements: () => scene.filter(({ isDeleted }) => !isDeleted),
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
  // Version 1 is older than the deleted version 2, so the board keeps the deletion, and the answer
  // still has to go out to correct the sender.
  sync.receive([{ ...gone, version: 1, versionNonce: 3, isDeleted: false }])
  vi.runAllTimers()
  expect(send.mock.calls).toEqual([[[gone], true]])

  sync.answer()
  // The same state, marked as the whole board, arrives before the own answer is due. The count
  // below stays at 1 because that answer is dropped.
  sync.receive([gone], true)
  vi.runAllTimers()
  expect(send).toHaveBeenCalledTimes(1)
})

test('whoever asks again and again gets the whole board once a second, with what has been drawn meanwhile', () => {
  const send = vi.fn((_elements: BoardElement[], _isAll: boolean) => true)
  const editor = editorWith(drawn('first'))
  const sync = createBoardSync({ editor, send, onSynced: () => {}, onFull: () => {} })
  for (let asked = 0; asked < 40; asked++) {
    sync.answer()
    vi.advanceTimersByTime(250)
    if (asked === 20) sync.receive([drawn('second')])
  }
  // Forty requests 250 ms apart take 10 seconds, so one answer a second makes about ten; 6 to 10
  // are accepted. Putting the answer off at each request would send far fewer.
  expect(send.mock.calls.length).toBeGreaterThan(5)
  expect(send.mock.calls.length).toBeLessThan(11)
  expect(send.mock.lastCall).toEqual([[drawn('first'), drawn('second')], true])
})

/**
 * The columns are what arrives, whether it is the whole board, what then stands where, and which
 * ids are sent. The 100 is what `moveBeside` gives: x 0 + the other's right edge 0 + gap 100 - own
 * left edge 0.
 */
const [shared, own, other] = [drawn('shared'), drawn('own'), drawn('other')]
test.each([
  ['moves aside for another drawing', [other], true, ['shared 100', 'own 100', 'other 0'], ['shared', 'own']],
  ['is completed where the others have the same', [shared], true, ['shared 0', 'own 0'], ['own']],
  ['is there for all where nothing stands', [], true, ['shared 0', 'own 0'], ['shared', 'own']],
  ['waits for an answer, whatever is drawn meanwhile', [other], false, ['shared 0', 'own 0', 'other 0'], []],
])('what a browser remembers %s, however late the others say so', (_how, elements, isAll, standing, told) => {
  const remembered = [shared, own]
  const editor = editorWith(...remembered)
  const sent: string[] = []
  // `push` returns the new length, so this records the ids and reports success in every case.
  const send = (news: BoardElement[]) => sent.push(...news.map(({ id }) => id)) >= 0
  const sync = createBoardSync({ editor, remembered, send, onSynced: () => {}, onFull: () => {} })
  sync.notice(remembered)
  vi.advanceTimersByTime(60_000)
  expect(sent).toEqual([])

  sync.receive(elements, isAll)
  vi.runAllTimers()
  expect([editor.getSceneElementsIncludingDeleted().map(({ id, x }) => `${id} ${x}`), sent]).toEqual([standing, told])
})

test('whoever draws at once onto what they remember is still told that nothing else stands there', () => {
  const send = vi.fn(() => true)
  const sync = createBoardSync({ editor: editorWith(), send, onSynced: () => {}, onFull: () => {} })
  sync.answer()
  // Not marked as the whole board, so the waiting answer is not dropped; it goes out with the new
  // element in it.
  sync.receive([drawn('new')])
  vi.runAllTimers()
  expect(send).toHaveBeenCalledWith([drawn('new')], true)
})

test('nobody fills the memory of the others: what is too much for a board is not taken, but what makes room or only moves is', () => {
  const points = Array.from({ length: 100_000 }, () => [0, 0])
  // `sizeOf` counts 100,000 points at 18 each, 1,800,000 for one element. Five make 9,000,000, a
  // sixth would make 10,800,000, and only five are taken.
  const big = Array.from({ length: 20 }, (_, place) => drawn(`big ${place}`, { points }))
  const editor = editorWith()
  const sync = createBoardSync({ editor, send: () => true, onSynced: () => {}, onFull: () => {} })
  for (const element of big) sync.receive([element])
  expect(editor.getSceneElements()).toHaveLength(5)
  sync.receive([drawn('gone', { isDeleted: true })])
  expect(editor.getSceneElementsIncludingDeleted()).toHaveLength(6)
  // The same elements in a newer version take no more room than before, so a full board still
  // accepts them.
  sync.receive(editor.getSceneElements().map((element) => ({ ...element, x: 100, version: 3, versionNonce: 10 })))
  expect(editor.getSceneElements().map(({ x }) => x)).toEqual([100, 100, 100, 100, 100])
})

test('whatever somebody has drawn or deleted, an answer to a newcomer is never so large that the service cuts who gives it', () => {
  // Three bytes a character in UTF-8: 30,000 for one name, 6,000,000 for 200 elements that carry
  // it whole.
  const name = '字'.repeat(10_000)
  const points = Array.from({ length: 1000 }, (_, place) => [place + 1 / 3, -999_999 - 1 / 3])
  const send = vi.fn((_elements: BoardElement[], _isAll: boolean) => true)
  const sync = createBoardSync({ editor: editorWith(), send, onSynced: () => {}, onFull: () => {} })
  const kinds = [{ name, isDeleted: true }, { name }, { type: 'line', points }]
  for (const [place, kind] of kinds.entries()) {
    sync.receive(Array.from({ length: 200 }, (_, count) => drawn(`${place} ${count}`, kind)))
  }
  sync.answer()
  vi.runAllTimers()
  const [answer = []] = send.mock.calls.at(-1) ?? []
  expect(answer.length).toBeGreaterThan(200)
  // A Blob measures bytes, whereas the length of the string would count each of these characters
  // as one.
  expect(new Blob([JSON.stringify(answer)]).size).toBeLessThan(9_900_000)
})

// From 2 ** 53 on, adding 1 to a number can give the same number again. A version taken over as it
// is could then never be surpassed, and the merge would refuse every later change.
test.each([1e308, 2 ** 53, 2 ** 32 - 1, 999_999_999])(
  "whoever gives somebody's drawing the version %d, all can go on changing and deleting it",
  (version) => {
    const everybody = Array.from({ length: 3 }, () => {
      const editor = editorWith(drawn('box'))
      return { editor, ...createBoardSync({ editor, send: () => true, onSynced: () => {}, onFull: () => {} }) }
    })
    const tell = (element: BoardElement) => {
      // The round trip through JSON gives each editor a copy of its own, as a message would.
      for (const { receive } of everybody) receive([JSON.parse(JSON.stringify(element))])
    }
    tell(drawn('box', { version, versionNonce: 1 }))
    for (const [place, { editor }] of everybody.entries()) {
      const [box] = editor.getSceneElementsIncludingDeleted()
      if (!box) throw new Error('The box is gone')
      // Each of the three takes a turn, building on the version that stands on their own board: x
      // becomes 100, 101 and 102, and the last one also deletes the box. After each turn all three
      // boards must agree.
      tell({ ...box, x: 100 + place, isDeleted: place === 2, version: box.version + 1, versionNonce: 10 + place })
      for (const other of everybody)
        expect(other.editor.getSceneElementsIncludingDeleted()).toMatchObject([{ x: 100 + place, isDeleted: place === 2 }])
    }
  },
)
