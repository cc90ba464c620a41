const alphabet = '0123456789abcdefghijklmnopqrstuvwxyz'

export function randomCharacters(length: number): string {
  return Array.from(crypto.getRandomValues(new Uint32Array(length)), (n) => alphabet[n % 36]).join('')
}

/** The id of a record made on this device, until the service's own id replaces it. */
export function makeId(kind: string, length: 4 | 5 = 5): string {
  return `${kind}_${Date.now()}_${randomCharacters(length)}`
}
