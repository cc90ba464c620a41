/*
 * Puts a session's last activity into words: now, a relative time, or the service's own text where
 * that is no moment.
 */
import { isMoment, timeAgo } from '@/ui/translation/dates'
import { type Translate, translateIfKnown } from '@/ui/translation/translate'

/** The service notes a device's activity once a minute. */
const isNow = (moment: string): boolean => Date.now() - Date.parse(moment) < 2 * 60_000

export function showLastActive(lastActive: string, t: Translate): string {
  if (!isMoment(lastActive)) return translateIfKnown(lastActive, t)
  // 119 seconds ago still counts as now, 120 no longer.
  return isNow(lastActive) ? t('Aktif sekarang') : timeAgo(lastActive, t)
}
