const alphabet = '0123456789abcdefghijklmnopqrstuvwxyz'

export function randomCharacters(length: number): string {
  return Array.from(crypto.getRandomValues(new Uint32Array(length)), (n) => alphabet[n % 36]).join('')
}

let latest = 0

/** The id of a record made on this device, until the service's own id replaces it. Those of one kind sort as they were made. */
export function makeId(kind: string, length: 4 | 5 = 5): string {
  latest = Math.max(Date.now(), latest + 1)
  return `${kind}_${latest}_${randomCharacters(length)}`
}
