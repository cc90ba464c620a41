/*
 * Checks the two steps an element from elsewhere goes through: `isDrawable` refuses it whole for
 * one wrong field, while `soundPart` drops single fields and keeps the rest. The refused cases
 * each change one thing in a sample that passes otherwise.
 */
import { expect, test } from 'vitest'
import { isDrawable, soundPart } from './isDrawable'

const frame = {
  id: 'f',
  type: 'frame',
  name: 'Sketsa',
  x: 10,
  y: 20,
  width: 300,
  height: 200,
  index: 'a1',
  boundElements: null,
  roundness: null,
}
const stroke = {
  id: 's',
  type: 'freedraw',
  x: 10,
  y: 20,
  points: [
    [0, 0],
    [4, 2.5],
  ],
  pressures: [],
  strokeWidth: 2,
  isDeleted: false,
}
/**
 * In `b00V` the `b` asks for three characters, so the `V` is a fraction, which may not end in 0.
 */
const arrow = {
  id: 'a',
  type: 'arrow',
  points: [
    [0, 0],
    [9, 9],
  ],
  startBinding: { elementId: 'f', focus: 0.1, gap: 4 },
  index: 'b00V',
}

const hairline = { ...frame, type: 'line', strokeWidth: 0.25 } // of a drawing that was pasted from elsewhere

test.each([frame, stroke, arrow, hairline])('what the editor draws passes', (element) => expect(isDrawable(element)).toBe(true))

test.each([
  ['a name that is a record', { ...frame, name: { a: 1 } }],
  ['a place beyond everything', { ...frame, x: 1e300 }],
  ['a corner turned inside out', { ...frame, roundness: { type: 3, value: -1e300 } }],
  ['no place among the others', { ...frame, index: 'x' }],
  ['a binding to nothing', { ...arrow, boundElements: [null] }],
  ['a stroke without points', { ...stroke, points: null }],
  [
    'points that are none',
    {
      ...stroke,
      points: [
        [0, 0],
        ['x', 1],
      ],
    },
  ],
  ['a foreign page', { ...frame, type: 'iframe' }],
  ['a name of a megabyte', { ...frame, name: 'a'.repeat(1e6) }],
  ['a shape in a million groups', { ...frame, groupIds: Array(1e6).fill('a') }],
  ['nothing at all', null],
])('%s is left out', (_, element) => expect(isDrawable(element)).toBe(false))

test('what the editor does not know of an element goes, and the rest stays as it was drawn', () => {
  // Without a `versionHere` the middle of the range is taken, so 400,000 comes back as it was.
  const drawn = { ...stroke, version: 400_000, index: 'a1' }
  expect(soundPart(drawn)).toEqual(drawn)
  expect(soundPart({ ...drawn, font: '1e300px x', customData: {} })).toEqual(drawn)
})

test('no element lies above all others for good', () => {
  // As an order key this one is well formed, so `isDrawable` lets it pass; only the limit of 1000
  // characters in `soundPart` removes it.
  expect(soundPart({ ...stroke, index: 'z'.repeat(20_000) }).index).toBeUndefined()
})
