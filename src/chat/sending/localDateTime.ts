import dayjs, { type ConfigType } from 'dayjs'

/** The moment as clocks here show it, in the form that date fields and the calendar take: 2025-01-31T09:00. */
export const localDateTime = (moment: ConfigType): string => dayjs(moment).format('YYYY-MM-DDTHH:mm')
