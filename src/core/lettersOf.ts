/** For cutting a text: many emoji are two code units long, and a flag is two letters that mean nothing alone. */
export const lettersOf = (text: string): string[] => text.match(/\p{RI}{2}|./gsu) ?? []
