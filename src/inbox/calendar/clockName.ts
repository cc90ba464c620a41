const westernIndonesia = -7 * 60

/** Times are those of the clocks here, so they may only be called by the name that these clocks have. */
export const clockName = (): string => (new Date().getTimezoneOffset() === westernIndonesia ? 'WIB' : '')

export const withClockName = (label: string): string => (clockName() ? `${label} (${clockName()})` : label)
