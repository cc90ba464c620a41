import { createTimers } from '../createTimers'
import {
  type BoardElement,
  type Editor,
  forgetElements,
  isShared,
  mergeElements,
  moveBeside,
  packElement,
  readElements,
  sizeOf,
} from './boardElements'

const pauseBeforeSending = 80
const longestPause = 250 // of a long stroke the others see the beginning while it is drawn
const longestAnswerDelay = 250
const emptyAnswersAfter = 1000 // somebody else may have a drawing
const largestBoard = 8_000_000 // characters; the service cuts who sends 10 million at once
const mostTaken = 1.2 * largestBoard // two may have filled the last of it at once
const maybeLost = 60_000 // what was sent so shortly before the connection broke may not have arrived

const roomOf = (elements: readonly BoardElement[]): number => elements.reduce((size, element) => size + sizeOf(element), 0)

type BoardSyncOptions = {
  editor: Editor
  /** What stood here, and with the others, when this person went elsewhere. */
  left?: readonly BoardElement[]
  /** What stood here at an earlier visit: the others may have another drawing by now. */
  remembered?: readonly BoardElement[]
  /** `isAll`: nothing else stands here. Answers false when there is no connection. */
  send(elements: BoardElement[], isAll: boolean): boolean
  onSynced(isSynced: boolean): void
  onFull(): void
}

/** Sends what has changed here, and nothing that the others know already. */
export function createBoardSync({ editor, left = [], remembered = [], send, onSynced, onFull }: BoardSyncOptions) {
  /** Element id -> its version that the others have: each edit gives the element a new `versionNonce`. */
  const known = new Map<string, number>()
  const timers = createTimers()
  let unsentSince = 0
  const mostHere = Math.max(largestBoard, roomOf(remembered)) // what was kept stays

  const isNews = (element: BoardElement) => known.get(element.id) !== element.versionNonce && isShared(element)
  const note = (elements: readonly BoardElement[]) => {
    for (const { id, versionNonce } of elements) known.set(id, versionNonce)
  }
  note(left)
  note(remembered) // nobody hears of it before they have said what stands here
  /** Whoever asks may have an older drawing and send that: it is no answer. */
  const saysAll = (received: readonly BoardElement[]): boolean => {
    const versions = new Map(received.map(({ id, version }) => [id, version]))
    const all = editor.getSceneElementsIncludingDeleted().filter(isShared)
    return all.every(({ id, version }) => (versions.get(id) ?? 0) >= version)
  }
  /** The others get what they lack. Where they have begun quite another drawing, the old one moves aside: nobody's work goes. */
  function compare(all: readonly BoardElement[]): void {
    const here = new Set(editor.getSceneElementsIncludingDeleted().map(({ id }) => id))
    const others = all.filter(({ id, isDeleted }) => !isDeleted && !here.has(id))
    const ids = new Set(remembered.map(({ id }) => id))
    if (others.length > 0 && !all.some(({ id }) => ids.has(id))) moveBeside(editor, ids, others)
    for (const id of ids) known.delete(id)
    remembered = []
    later()
  }
  /** Every page keeps to the largest board by itself, unless it was made to fill the memory of the others. */
  function whatFits(news: BoardElement[]): BoardElement[] {
    const all = editor.getSceneElementsIncludingDeleted()
    const most = Math.max(mostTaken, roomOf(all)) // what makes it smaller always fits
    const replaced = new Set(news.map(({ id }) => id))
    let size = roomOf(all.filter(({ id }) => !replaced.has(id)))
    return news.filter((element) => {
      size += sizeOf(element)
      return size <= most
    })
  }
  const isDrawing = () => editor.getAppState().cursorButton === 'down'

  function sendNews(): void {
    const all = editor.getSceneElementsIncludingDeleted()
    const news = all.filter(isNews)
    const isNew = ({ id, isDeleted }: BoardElement) => !known.has(id) && !isDeleted
    if (news.some(isNew) && roomOf(all) > mostHere) {
      if (!isDrawing()) {
        forgetElements(editor, new Set(news.filter(isNew).map(({ id }) => id)))
        onFull()
      }
      later()
      return
    }
    if (news.length > 0 && !send(news.map(packElement), false)) return // `resume` sends it
    note(news)
    onSynced(true)
  }

  function later(): void {
    unsentSince ||= Date.now()
    const pause = Math.max(0, Math.min(pauseBeforeSending, unsentSince + longestPause - Date.now()))
    timers.later('news', pause, () => {
      unsentSince = 0
      sendNews()
    })
  }

  return {
    /** The editor reports every change, of the view too. */
    notice(elements: readonly BoardElement[]): void {
      if (!elements.some(isNews)) return
      onSynced(false)
      later()
    },

    receive(sent: unknown, isAll = false): void {
      const received = readElements(sent, editor.getSceneElementsIncludingDeleted())
      if (!received) return
      if (isAll && saysAll(received)) timers.cancel('all') // somebody else has answered
      if (isAll && remembered.length > 0) compare(received)
      const news = received.filter(isNews)
      if (news.length === 0) return
      mergeElements(editor, whatFits(news))
      const taken = new Set(editor.getSceneElementsIncludingDeleted().map(({ versionNonce }) => versionNonce))
      note(news.filter(({ versionNonce }) => taken.has(versionNonce)))
    },

    /** Somebody has come: one of those who are here sends all there is, the deleted elements too. */
    answer(): void {
      const all = () => editor.getSceneElementsIncludingDeleted().filter(isShared)
      const sendAll = () => {
        if (!send(all().map(packElement), true)) return
        note(all())
        remembered = []
      }
      timers.answer('all', sendAll, (all().length > 0 ? 0 : emptyAnswersAfter) + Math.random() * longestAnswerDelay)
    },

    /** After a lost connection. */
    resume(): void {
      const elements = editor.getSceneElementsIncludingDeleted()
      for (const { id, updated } of elements) if (Date.now() - updated < maybeLost) known.delete(id)
      if (elements.some(isNews)) later()
    },

    /** What hasn't gone out yet does so now. */
    stop(): void {
      timers.stop()
      if (unsentSince > 0) sendNews()
    },
  }
}
