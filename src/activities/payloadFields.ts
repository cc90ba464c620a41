import type { UnknownRecord } from '@/core/shapes'

/** Of an address; names and titles are far shorter. */
const longestText = 2000

/** Numbers of other pages stay below it: every time in milliseconds does. Whoever counts on from there begins anew, so that no number is the last. */
export const numbersEnd = 1e13

/** No address can be made of half a character. */
const half = /\p{Cs}/u

/** A field that another page has sent; undefined when it holds something else, or more than any honest page sends. */
export const textIn = (payload: UnknownRecord, name: string, longest = longestText): string | undefined => {
  const value = payload[name]
  return typeof value === 'string' && value !== '' && value.length <= longest && !half.test(value) ? value : undefined
}

export const numberIn = (payload: UnknownRecord, name: string): number | undefined => {
  const value = payload[name]
  return typeof value === 'number' && value >= 0 && value < numbersEnd ? value : undefined
}

export const flagIn = (payload: UnknownRecord, name: string): boolean | undefined => {
  const value = payload[name]
  return typeof value === 'boolean' ? value : undefined
}
