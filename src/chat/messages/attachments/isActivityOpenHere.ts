import type { Attachment } from '@/core/records'

export type Activity = NonNullable<Attachment['activityData']>

const sameApps = new Map([['youtube', 'watch-together']])
const plainId = (appId: string): string => sameApps.get(appId) ?? appId

/** Whether the reader takes part in this very activity: the same app, in the same channel where both are known. */
export function isActivityOpenHere({ appId, channelId }: Activity, activeAppId?: string | null, callChannelId?: string | null): boolean {
  if (!activeAppId || plainId(activeAppId) !== plainId(appId)) return false
  return !channelId || !callChannelId || channelId === callChannelId
}
