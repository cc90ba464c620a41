/** Standard base64 with padding. Long input goes in pieces: spread whole, it would exceed the number of call arguments. */
export function bytesToBase64(bytes: Uint8Array | ArrayBuffer): string {
  const all = bytes instanceof Uint8Array ? bytes : new Uint8Array(bytes)
  const pieces: string[] = []
  for (let start = 0; start < all.length; start += 8192) {
    pieces.push(String.fromCharCode(...all.subarray(start, start + 8192)))
  }
  return btoa(pieces.join(''))
}

/** Raises when the text is not base64. */
export function base64ToBytes(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0))
}
