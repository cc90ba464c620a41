/** Whether this is the name of a time zone, such as `Asia/Jakarta`, that is known here. */
export function isTimeZone(name: string): boolean {
  try {
    new Intl.DateTimeFormat('id', { timeZone: name })
    return name !== ''
  } catch {
    return false
  }
}

export const ownTimeZone = (): string => new Intl.DateTimeFormat().resolvedOptions().timeZone

/** What people call its clocks at that moment, such as WIB. Indonesian has names for its own zones, and everybody there knows them. */
export function clockName(timeZone: string, moment: number): string {
  const parts = new Intl.DateTimeFormat('id', { timeZone, timeZoneName: 'short' }).formatToParts(moment)
  return parts.find(({ type }) => type === 'timeZoneName')?.value ?? ''
}
