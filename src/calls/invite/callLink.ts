import { isColonyChannel } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony } from '@/core/records'

/** Leads into the colony, into the call and to what runs in it. */
export function callLink({ id, colonyId }: Pick<Channel, 'id' | 'colonyId'>, colony?: Colony, appId?: string | null): string {
  const place = [colony?.id || colonyId || homeColonyId, id].map(encodeURIComponent).join('/')
  const query = new URLSearchParams({ invite: colony?.inviteCode || colony?.id || colonyId || '' })
  if (appId) query.set('activity', appId)
  return `${window.location.origin}/channels/${place}?${query}`
}

/** The same, with the video that is being watched. */
export function withVideo(link: string, videoId?: string | null): string {
  const url = new URL(link)
  if (videoId && url.searchParams.get('activity') === 'watch-together' && !url.searchParams.has('v')) url.searchParams.set('v', videoId)
  return url.href
}

/** Whether it makes members of those who come from outside. */
export const isInvitation = (channel: Channel, colony?: Colony): boolean =>
  isColonyChannel(channel) && Boolean(colony?.inviteCode || colony?.isPublic)
