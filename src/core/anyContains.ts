/** Whether one of the texts holds what somebody looks for, in letters of any size. Nothing looked for is found everywhere. */
export const anyContains = (texts: (string | null | undefined)[], wanted: string): boolean =>
  texts.some((text) => (text ?? '').toLowerCase().includes(wanted.toLowerCase()))
