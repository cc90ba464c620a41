import { homeColonyId } from '@/core/localCache'
import type { CalendarEvent } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'

type Shared = Pick<CalendarEvent, 'type' | 'colonyId' | 'hubName' | 'channelId' | 'channelName'>

/** Nobody else finds it in their calendar. */
export const isPrivate = ({ type, colonyId }: Pick<Shared, 'type' | 'colonyId'>): boolean => type === 'task' || colonyId === homeColonyId

/** Who finds an event in their calendar, said before it is there. */
export function readersOf({ type, colonyId, hubName, channelId, channelName }: Shared, t: Translate): string {
  if (isPrivate({ type, colonyId })) return t('Hanya Anda yang dapat membacanya.')
  if (channelId) return t('Siapa pun yang melihat #{{channelName}} dapat membacanya.', { channelName })
  return t('Semua anggota {{hubName}} dapat membacanya.', { hubName })
}
