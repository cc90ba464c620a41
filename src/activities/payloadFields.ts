import type { UnknownRecord } from '@/core/shapes'

/** A field that another page has sent; undefined when it holds something else. */
export const textIn = (payload: UnknownRecord, name: string): string | undefined => {
  const value = payload[name]
  return typeof value === 'string' && value !== '' ? value : undefined
}

export const numberIn = (payload: UnknownRecord, name: string): number | undefined => {
  const value = payload[name]
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined
}

export const flagIn = (payload: UnknownRecord, name: string): boolean | undefined => {
  const value = payload[name]
  return typeof value === 'boolean' ? value : undefined
}
