import { isRecord, type UnknownRecord } from '@/core/shapes'

type Check = (value: unknown) => boolean

const isTextWithin =
  (longest: number): Check =>
  (value) =>
    typeof value === 'string' && value.length <= longest
const isText = isTextWithin(10_000)
const isFlag: Check = (value) => typeof value === 'boolean'
const isNumber: Check = Number.isFinite
const isListOf =
  (check: Check, longest = 10_000): Check =>
  (value) =>
    Array.isArray(value) && value.length <= longest && value.every(check)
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
  strokeWidth: isWithin(0, 100),
  fontSize: isWithin(0, 1e4),
  ...all(isText, 'strokeColor', 'backgroundColor', 'fillStyle', 'strokeStyle', 'startArrowhead', 'endArrowhead', 'link', 'name'),
  ...all(isText, 'textAlign', 'verticalAlign', 'containerId', 'frameId'),
  ...all(isTextWithin(1e6), 'text', 'originalText'),
  ...all(isFlag, 'isDeleted', 'locked', 'autoResize', 'elbowed', 'startIsSpecial', 'endIsSpecial', 'simulatePressure'),
  ...all(isBinding, 'startBinding', 'endBinding'),
  index: isOrderKey,
  groupIds: isListOf(isText),
  boundElements: isListOf(isRecordOf({ id: isText, type: isText })),
  roundness: isRecordOf({ type: isNumber, value: isWithin(0, 1e6) }),
  points: isListOf(isPoint, 1e6),
  pressures: isListOf(isNumber, 1e6),
  fixedSegments: isListOf(isRecordOf({ index: isNumber, start: isPoint, end: isPoint })),
}

/** What these kinds can't do without. */
const needs: Record<string, string[]> = { freedraw: ['points', 'pressures'], text: ['text', 'fontSize', 'fontFamily'] }

/** Pictures and frames with foreign pages are no part of the elements, and never travel. */
export const sharedTypes = new Set(['freedraw', 'line', 'arrow', 'rectangle', 'diamond', 'ellipse', 'text', 'frame'])

/** Whether the editor can show an element: a single wrong field may keep it from ever drawing anything again. */
export const isDrawable = (element: unknown): boolean =>
  isRecord(element) &&
  isText(element.id) &&
  typeof element.type === 'string' &&
  sharedTypes.has(element.type) &&
  (needs[element.type] ?? []).every((name) => element[name] != null) &&
  fits(element, fields)

/** Each key beside it takes as many letters, and the editor can't make one out of thousands. */
const longestOrderKey = 1000

/** Versions go round, as hours do: whichever somebody sends, others can follow. */
const versionsEnd = 2 ** 32

/** The one that is nearest to what stands here, above it or below. */
const versionBeside = (here: number, sent: number): number =>
  here + ((((sent - here) % versionsEnd) + 1.5 * versionsEnd) % versionsEnd) - versionsEnd / 2

/**
 * What the editor knows of an element, and can go on from. It finds a new place for one that is too hard to name. `versionHere`:
 * of the same element, where it stands here already.
 */
export function soundPart({ id, type, ...element }: UnknownRecord, versionHere = versionsEnd / 2): UnknownRecord {
  const known = Object.entries(element).filter(([name]) => Object.hasOwn(fields, name))
  const { index, version, ...part } = Object.fromEntries(known)
  return {
    id,
    type,
    ...part,
    ...(String(index).length <= longestOrderKey && { index }),
    version: versionBeside(versionHere, Number(version ?? 1)),
  }
}
