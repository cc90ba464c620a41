import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'

/** The first of the dates that a record knows; empty when it knows none. */
export const memberSince = (dates: (string | null | undefined)[], form: string, t: Translate): string =>
  dates.map((date) => date && showDate(date, form, t)).find(Boolean) || ''
