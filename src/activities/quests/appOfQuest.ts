import { normalizeAppId } from '@/core/normalizeAppId'
import type { Quest } from '@/core/records'
import type { ActivityApp } from '../catalogue/ActivityApp'
import { appCatalogue } from '../catalogue/appCatalogue'

/** Where a quest is done. An id that no app has opens nothing. */
export const appOfQuest = ({ appId }: Quest): ActivityApp | undefined => appCatalogue.read().find(({ id }) => id === normalizeAppId(appId))
