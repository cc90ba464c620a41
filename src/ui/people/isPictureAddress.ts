/** Else the "address" of a picture is an emoji: the character itself. */
export const isPictureAddress = (url: string): boolean => /^(https?:|data:|blob:|\/)/.test(url)
