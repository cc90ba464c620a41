/** With a sign of its own for each half of a character: an address can't hold these, and `encodeURIComponent` raises. */
export const wholeCharacters = (text: string): string => text.replace(/\p{Surrogate}/gu, '\ufffd')
