import { isRecord, type UnknownRecord } from '@/core/shapes'

type Check = (value: unknown) => boolean

const isText: Check = (value) => typeof value === 'string'
const isFlag: Check = (value) => typeof value === 'boolean'
const isNumber: Check = Number.isFinite
const isListOf =
  (check: Check): Check =>
  (value) =>
    Array.isArray(value) && value.every(check)
/** Something larger would take all the memory there is to draw. */
const isWithin =
  (least: number, most: number): Check =>
  (value) =>
    typeof value === 'number' && value >= least && value <= most
const isPlace = isWithin(-1e6, 1e6)
const isPoint: Check = (value) => Array.isArray(value) && value.length >= 2 && value.every(isPlace)

/** The place among the others: its first letter says how many characters a whole number has, and a fraction may follow. */
function isOrderKey(value: unknown): boolean {
  if (typeof value !== 'string' || !/^(?!A0{26}$)[A-Za-z][0-9A-Za-z]+$/.test(value)) return false
  const head = value.charCodeAt(0)
  const length = head >= 97 ? head - 95 : 92 - head
  return value.length === length || (value.length > length && !value.endsWith('0'))
}

/** The editor fills in what is missing. */
const fits = (record: UnknownRecord, fields: Record<string, Check>): boolean =>
  Object.entries(fields).every(([name, check]) => record[name] == null || check(record[name]))
const isRecordOf =
  (fields: Record<string, Check>): Check =>
  (value) =>
    isRecord(value) && fits(value, fields)
const all = (check: Check, ...names: string[]): Record<string, Check> => Object.fromEntries(names.map((name) => [name, check]))

const isBinding = isRecordOf({ elementId: isText, focus: isNumber, gap: isNumber, fixedPoint: isPoint })

const fields: Record<string, Check> = {
  ...all(isNumber, 'version', 'versionNonce', 'updated', 'seed', 'fontFamily'),
  ...all(isPlace, 'x', 'y', 'width', 'height', 'angle'),
  ...all(isWithin(0, 100), 'roughness', 'opacity', 'lineHeight'),
  strokeWidth: isWithin(0.5, 100),
  fontSize: isWithin(0, 1e4),
  ...all(isText, 'strokeColor', 'backgroundColor', 'fillStyle', 'strokeStyle', 'startArrowhead', 'endArrowhead', 'link', 'name'),
  ...all(isText, 'text', 'originalText', 'textAlign', 'verticalAlign', 'containerId', 'frameId'),
  ...all(isFlag, 'isDeleted', 'locked', 'autoResize', 'elbowed', 'simulatePressure'),
  ...all(isBinding, 'startBinding', 'endBinding'),
  index: isOrderKey,
  groupIds: isListOf(isText),
  boundElements: isListOf(isRecordOf({ id: isText, type: isText })),
  roundness: isRecordOf({ type: isNumber, value: isWithin(0, 1e6) }),
  points: isListOf(isPoint),
  pressures: isListOf(isNumber),
  fixedSegments: isListOf(isRecordOf({ index: isNumber, start: isPoint, end: isPoint })),
}

/** What these kinds can't do without. */
const needs: Record<string, string[]> = { freedraw: ['points', 'pressures'], text: ['text', 'fontSize', 'fontFamily'] }

/** Pictures and frames with foreign pages are no part of the elements, and never travel. */
export const sharedTypes = new Set(['freedraw', 'line', 'arrow', 'rectangle', 'diamond', 'ellipse', 'text', 'frame'])

/** Whether the editor can show an element: a single wrong field may keep it from ever drawing anything again. */
export const isDrawable = (element: unknown): boolean =>
  isRecord(element) &&
  typeof element.id === 'string' &&
  typeof element.type === 'string' &&
  sharedTypes.has(element.type) &&
  (needs[element.type] ?? []).every((name) => element[name] != null) &&
  fits(element, fields)
