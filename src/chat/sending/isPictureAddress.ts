/** Else the "address" of an emoji is the character itself. */
export const isPictureAddress = (url: string): boolean => /^(https?:|data:|\/)/.test(url)
