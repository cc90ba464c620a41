import { normalizeAppId } from '@/core/normalizeAppId'
import type { Attachment } from '@/core/records'

export type Activity = NonNullable<Attachment['activityData']>

/** Whether the reader takes part in this very activity: the same app, in the same channel where both are known. */
export function isActivityOpenHere({ appId, channelId }: Activity, activeAppId?: string | null, callChannelId?: string | null): boolean {
  if (!activeAppId || normalizeAppId(activeAppId) !== normalizeAppId(appId)) return false
  return !channelId || !callChannelId || channelId === callChannelId
}
