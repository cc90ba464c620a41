import type { Quest } from '@/core/records'
import type { ActivityApp } from '../catalogue/ActivityApp'
import { builtInApps } from '../catalogue/builtInApps'
import { normalizeAppId } from '../normalizeAppId'

/** Where a quest is done. An id that no app has opens nothing. */
export const appOfQuest = ({ appId }: Quest): ActivityApp | undefined => builtInApps.find(({ id }) => id === normalizeAppId(appId))
