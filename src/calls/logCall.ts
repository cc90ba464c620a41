import { colonyOf, isColonyChannel } from '@/core/channelLists'
import { findPerson, peerOfDm } from '@/core/people'
import type { CallLogEntry, Channel } from '@/core/records'
import { lastUserId } from '@/core/session/storedSession'
import type { Whereabouts } from '@/core/whereabouts'
import { type NewCallLog, storeCallLog } from '@/inbox/calls/storeCallLog'
import type { CallSession } from './session/createCallSession'

type Known = Pick<Whereabouts, 'channels' | 'people' | 'colonies' | 'currentUser'>

/** "1:15"; a call that was there has lasted a second. */
function durationText(milliseconds: number): string {
  const seconds = Math.max(1, Math.floor(milliseconds / 1000))
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`
}

function withWhom(
  { people, colonies, currentUser }: Known,
  channelId: string,
  channel?: Channel,
): Pick<CallLogEntry, 'peerId' | 'peerName' | 'peerAvatar'> & NewCallLog {
  if (channel && isColonyChannel(channel)) {
    const colony = colonies.find(({ id }) => id === colonyOf(channel))
    const picture = colony?.iconUrl ?? null
    const place = { colonyId: colonyOf(channel), hubName: colony?.name, hubIcon: picture }
    return { peerId: channelId, peerName: channel.name, peerAvatar: picture, isDm: false, ...place }
  }
  const peerId = peerOfDm(channelId, currentUser?.id)
  const peer = peerId ? findPerson(people, { id: peerId }) : undefined
  const peerName = peer?.name || channel?.name || 'Teman'
  return { peerId: peerId || channelId, peerName, peerAvatar: peer?.avatar ?? null, isDm: true }
}

/** Writes an ended call into the history. Stages leave none; where nobody else came, nobody has talked for any time. */
export function logCall({ channelId, metAt, isJoined, hadVideo }: CallSession, known: Known): void {
  const { channels, currentUser } = known
  const channel = channels.find(({ id }) => id === channelId)
  if (channel?.type === 'stage' || !isJoined.read()) return
  if (!currentUser || lastUserId() !== currentUser.id) return // the call of somebody who has gone is no part of the next one's history
  const since = metAt()
  const duration = since === undefined ? undefined : durationText(Date.now() - since)
  void storeCallLog({ type: 'outgoing', isVideo: hadVideo(), channelId, duration, ...withWhom(known, channelId, channel) })
}
