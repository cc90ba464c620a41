import { randomInt } from 'node:crypto'

const lettersAndDigits = '0123456789abcdefghijklmnopqrstuvwxyz'
const digitsAndConsonants = '0123456789bcdfghjklmnpqrstvwxz' // no word can form

export function randomText(length: number, alphabet = lettersAndDigits): string {
  return Array.from({ length }, () => alphabet[randomInt(alphabet.length)]).join('')
}

export const newId = (kind: string): string => `${kind}_${randomText(16, kind === 'ch' ? digitsAndConsonants : lettersAndDigits)}`
export const newCode = (): string => randomText(6, '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ')

/** Whether a page's own id may name a record that others change: it fits into any address. */
export const isPlainId = (id: string): boolean => /^\w+$/.test(id)

/** Whoever can write it into a domain's name records owns the domain. */
export const newDomainToken = (): string => `quorvane-verification=${randomText(24)}`
