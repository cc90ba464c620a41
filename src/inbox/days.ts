/*
 * Gives the local day of a time written as text.
 */
import { localMoment } from '@/ui/eventStart'

export const dayFormat = 'YYYY-MM-DD'

export const localDay = (text: string): string => localMoment(text).day
