import { isConversationId } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import { findPerson } from '@/core/people'
import type { CallLogEntry, Channel, Colony, Friend, Person } from '@/core/records'

export type CallPlaces = { friends: Friend[]; people: Person[]; colonies: Colony[]; channels: Channel[] }

export type CallPeer = { id: string; name: string; avatar: string | null }

export type ResolvedCall = {
  title: string
  picture: string | null
  /** Only for the call of a colony's channel. */
  colonyName?: string
  isGroup?: true
  /** Missing where there is nobody and nothing to go back to. */
  peer?: CallPeer
}

const nobody = 'unknown'
const plain = (name?: string): string => name?.toLowerCase() ?? ''
const isChannelName = (name: string): boolean => plain(name).includes('voice') || plain(name) === 'general'
const realPicture = (url?: string | null): string | null => (url && !/logo\.(png|svg)/.test(url) ? url : null)
const firstPicture = (...urls: (string | null | undefined)[]): string | null => realPicture(urls.find(Boolean))
const isAbroad = ({ id }: Colony): boolean => id !== homeColonyId

/** An id decides; a name only where nothing better was written down, and never one that a channel may bear. */
function findPeer({ peerId, peerName }: CallLogEntry, { friends, people }: CallPlaces): Friend | Person | undefined {
  const who = peerId && peerId !== nobody ? { id: peerId } : { name: isChannelName(peerName) ? '' : peerName }
  return findPerson(friends, who) ?? findPerson(people, who)
}

function findColony({ colonyId, hubName, peerId }: CallLogEntry, colonies: Colony[], channel?: Channel): Colony | undefined {
  const withId = (id?: string) => colonies.find((colony) => id && colony.id === id)
  return (
    withId(colonyId) ??
    withId(channel?.colonyId) ??
    colonies.find(({ name }) => hubName && plain(name) === plain(hubName)) ??
    colonies.filter(isAbroad).find(({ id }) => id === peerId) ??
    colonies.find(isAbroad)
  )
}

/** Old entries may name neither the person nor the colony's id, and one may have left the group. */
export const hasWayBack = ({ peerId, colonyId, hubName }: CallLogEntry, channels: Channel[]): boolean => {
  if (!peerId || peerId === nobody || (hubName && !colonyId)) return false
  return !isConversationId(peerId) || channels.some(({ id }) => id === peerId)
}

/** Whom or what a call was with: a colony's channel, or a person. Old entries say it only in part. */
export function resolveCall(call: CallLogEntry, places: CallPlaces): ResolvedCall {
  const { peerId, peerName, peerAvatar, colonyId, hubName, hubIcon, isDm } = call
  const channel = places.channels.find(({ id }) => id === peerId)
  if (peerId && isConversationId(peerId)) {
    const name = channel?.name ?? peerName // there is no way back to a group that one has left
    return { title: name, picture: null, isGroup: true, peer: channel && { id: peerId, name, avatar: null } }
  }
  const person = findPeer(call, places)
  const isInColony = Boolean(hubName || colonyId || channel) || (!person && (isChannelName(peerName) || !isDm))
  if (isInColony) {
    const colony = findColony(call, places.colonies, channel)
    const known = colony && isAbroad(colony) ? colony : undefined
    const picture = firstPicture(hubIcon, known?.iconUrl)
    return {
      title: peerName,
      picture,
      colonyName: hubName || known?.name || 'Colony Komunitas',
      peer: colonyId || channel ? { id: peerId, name: peerName, avatar: picture } : undefined,
    }
  }
  const title = person?.name ?? peerName
  const picture = firstPicture(person?.avatar, peerAvatar)
  const id = person?.id ?? peerId
  return { title, picture, peer: id && id !== nobody ? { id, name: title, avatar: picture } : undefined }
}
