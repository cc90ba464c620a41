import { CaptureUpdateAction, getCommonBounds, newElementWith, reconcileElements, restoreElements } from '@excalidraw/excalidraw'
import type { ExcalidrawImperativeAPI } from '@excalidraw/excalidraw/types'
import { createSnapshots } from '../activitySnapshots'
import { easeShapes } from './easeShapes'
import { isDrawable, sharedTypes, soundPart } from './isDrawable'

export type Editor = ExcalidrawImperativeAPI
export type BoardElement = Parameters<Parameters<Editor['onChange']>[0]>[0][number]

export const boardSnapshots = createSnapshots<readonly BoardElement[]>()

export const isShared = ({ type }: BoardElement): boolean => sharedTypes.has(type)

const round = (value: number): number => Math.round(value * 100) / 100

/** As an element travels: finer than a hundredth of a pixel nobody sees. Of a deleted one only its end matters. */
export function packElement(element: BoardElement): BoardElement {
  if (element.type !== 'freedraw') return element
  const count = element.isDeleted ? 2 : element.points.length
  const points = element.points.slice(0, count).map(([x, y]) => [round(x), round(y)])
  return { ...element, points, pressures: element.pressures.slice(0, count).map(round) } as unknown as BoardElement
}

/** They take longer to draw than to send. */
const pointSize = 18
const letterSize = 20 // a text has all of its letters twice

const sizes = new WeakMap<BoardElement, { versionNonce: number; size: number }>()

/** How much room an element takes: at least so many bytes on its way. */
export function sizeOf(element: BoardElement): number {
  const known = sizes.get(element)
  if (known?.versionNonce === element.versionNonce) return known.size
  const { length } = new TextEncoder().encode(JSON.stringify(packElement(element)))
  const points = 'points' in element && !element.isDeleted ? element.points.length : 0
  const letters = 'text' in element && !element.isDeleted ? element.text.length + element.originalText.length : 0
  const size = Math.max(length, pointSize * points, letterSize * letters)
  sizes.set(element, { versionNonce: element.versionNonce, size })
  return size
}

/** The editor forgets where a stroke ended, and would draw a quick one shorter than it was. */
const endStroke = (element: BoardElement): BoardElement =>
  element.type === 'freedraw' ? { ...element, lastCommittedPoint: element.points.at(-1) ?? null } : element

/**
 * What somebody else sends, or this browser has kept, without what the editor couldn't show; null when it is no drawing. `here`:
 * what stands on the board already.
 */
export function readElements(sent: unknown, here: readonly BoardElement[] = []): BoardElement[] | null {
  if (!Array.isArray(sent)) return null
  const versions = new Map(here.map(({ id, version }) => [id, version]))
  const sound = sent.filter(isDrawable).map((element) => soundPart(element, versions.get(element.id)))
  try {
    return restoreElements(sound as unknown as BoardElement[], null).map(endStroke)
  } catch (failure) {
    console.error('A drawing could not be read:', failure)
    return null
  }
}

/** Lays what others have drawn over the board: of each element the newest version stays, in whatever order they arrive. */
export function mergeElements(editor: Editor, received: BoardElement[]): void {
  const local = editor.getSceneElementsIncludingDeleted()
  const remote = received as unknown as Parameters<typeof reconcileElements>[1]
  const elements = easeShapes<BoardElement>(reconcileElements(local, remote, editor.getAppState()), local)
  editor.updateScene({ elements, captureUpdate: CaptureUpdateAction.NEVER })
}

/** A phone sees but a corner of what somebody draws on a wide screen: the first that comes is brought into view. */
export function bringIntoView(editor: Editor): void {
  const { scrollX, scrollY, width, height, zoom } = editor.getAppState()
  const elements = editor.getSceneElements()
  const [left, top, right, bottom] = getCommonBounds(elements)
  const isSeen =
    left + scrollX >= 0 && top + scrollY >= 0 && right + scrollX <= width / zoom.value && bottom + scrollY <= height / zoom.value
  if (elements.length > 0 && !isSeen) editor.scrollToContent(elements, { fitToContent: true })
}

/** Every element stays known as deleted: else it would come back from who wasn't there. */
export function eraseAll(editor: Editor, isOwnStep: boolean): void {
  const elements = editor
    .getSceneElementsIncludingDeleted()
    .map((element) => (element.isDeleted ? element : newElementWith(element, { isDeleted: true })))
  editor.updateScene({ elements, captureUpdate: isOwnStep ? CaptureUpdateAction.IMMEDIATELY : CaptureUpdateAction.NEVER })
}

const gap = 100

/** Moves a drawing to the right of another one. */
export function moveBeside(editor: Editor, ids: Set<string>, others: readonly BoardElement[]): void {
  const [left, top] = getCommonBounds(editor.getSceneElements().filter(({ id }) => ids.has(id)))
  const [, otherTop, otherRight] = getCommonBounds(others)
  const elements = editor
    .getSceneElementsIncludingDeleted()
    .map((element) =>
      ids.has(element.id) ? newElementWith(element, { x: element.x + otherRight + gap - left, y: element.y + otherTop - top }) : element,
    )
  editor.updateScene({ elements, captureUpdate: CaptureUpdateAction.NEVER })
}

export function forgetElements(editor: Editor, ids: Set<string>): void {
  const elements = editor.getSceneElementsIncludingDeleted().filter(({ id }) => !ids.has(id))
  editor.updateScene({ elements, captureUpdate: CaptureUpdateAction.NEVER })
}
