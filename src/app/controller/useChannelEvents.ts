/*
 * Applies what the socket tells about channels and colonies to the lists on screen and to their
 * stored copies. Creations and updates are merged in by id. Deletions are noted first, then the
 * composer, history and unread state of the channel are let go, and only then does it leave the
 * lists. What holds unsent words is treated apart, and somebody who stands in a deleted place is
 * moved out of it.
 */
import { useRef } from 'react'
import { tellWriter } from '@/chat/sending/composerState'
import type { Composers } from '@/chat/sending/createComposers'
import { colonyOf } from '@/core/channelLists'
import { stopFollowing } from '@/core/history/reach'
import {
  homeColonyId,
  loadClosedDmIds,
  loadStoredChannels,
  loadStoredColonies,
  saveStoredChannels,
  saveStoredColonies,
} from '@/core/localCache'
import { noteDeletion } from '@/core/mergeAnswer'
import { withoutForeign } from '@/core/outbox/outbox'
import type { Channel, Colony } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { changeColony } from '@/core/services/colony/colonyCache'
import { holdsUnsentWords, lostColony } from '@/core/services/colony/lostColony'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { forgetUnread } from '@/core/unread'
import { announce } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'
import type { Setter } from './Setter'

type Input = {
  socket: AppSocket
  activeColonyId: string
  activeChannelId: string
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  setChannels: Setter<Channel[]>
  setColonies: Setter<Colony[]>
  composers: Composers
  t: Translate
}

const pauseBeforeCount = 1000

const withKind = (channel: Channel): Channel => ({ ...channel, type: resolveChannelKind(channel) })

/**
 * Lays the update's fields over the entry with the same id and keeps the others, so an event that
 * carries only some fields loses nothing. An unknown id changes nothing: whoever wants it added
 * must do so.
 */
const merge = (channels: Channel[], update: Channel): Channel[] =>
  channels.map((channel) => (channel.id === update.id ? { ...channel, ...update } : channel))

const without = <T extends { id: string }>(list: T[], id: string): T[] => list.filter((entry) => entry.id !== id)

/** Colonies and channels as they come, change and go. */
export function useChannelEvents({ socket, setChannels, setColonies, composers, t, ...place }: Input): void {
  // The change runs twice, once on the list in memory and once on the stored one, which may
  // differ. It must therefore be a pure function of the list it is given.
  const changeChannels = (change: (channels: Channel[]) => Channel[]) => {
    setChannels(change)
    saveStoredChannels(change(loadStoredChannels()))
  }

  /** A channel that has opened to this person may hold much that is new. Many may come at once. */
  const counting = useRef(new Set<string>())
  // Creations for one colony within a second share one request: with events at 0, 400 and 900 ms,
  // the channels are loaded once, at 1000 ms. The id is taken out before loading, so a later
  // creation can ask again.
  const countSoon = (colonyId: string) => {
    if (counting.current.has(colonyId)) return
    counting.current.add(colonyId)
    setTimeout(() => {
      counting.current.delete(colonyId)
      void channelsApi.loadChannels(colonyId)
    }, pauseBeforeCount)
  }

  useSocketEvent(socket, 'COMMUNITY_CHANNEL_CREATED', (created) => {
    if (!created.id) return
    const channel = withKind(created)
    // Must be read before `changeChannels` stores the channel, or every channel would seem known
    // and its colony would never be counted.
    const isKnown = loadStoredChannels().some(({ id }) => id === channel.id)
    if (!isKnown) countSoon(colonyOf(channel))
    changeChannels((channels) => (channels.some(({ id }) => id === channel.id) ? merge(channels, channel) : [...channels, channel]))
  })

  useSocketEvent(socket, 'COMMUNITY_CHANNEL_UPDATED', (updated) => {
    if (updated.id) changeChannels((channels) => merge(channels, withKind(updated)))
  })

  const loseSightOf = (id: string) => {
    composers.lose(id, place.activeChannelId === id)
    stopFollowing(id)
    forgetUnread(id)
  }
  const leaveLostChannel = (id: string) => {
    // The name comes from the stored list, so this has to run before the channel is removed there.
    // Without a name the channel is still left, but no warning appears.
    const name = loadStoredChannels().find((channel) => channel.id === id)?.name
    place.setActiveChannelId('')
    if (name) tellWriter(composers, 'warning', t('#{{name}} sudah dihapus atau tidak terbuka lagi untukmu.', { name }), true)
  }

  useSocketEvent(socket, 'COMMUNITY_CHANNEL_DELETED', ({ id }) => {
    noteDeletion(id)
    const isLeft = loadClosedDmIds().has(id)
    // A channel with unsent words stays listed, although its deletion is already noted. One that
    // is among the closed conversations goes regardless.
    if (!isLeft && loadStoredChannels().some((channel) => channel.id === id && holdsUnsentWords(channel))) return // to be copied
    loseSightOf(id)
    if (place.activeChannelId === id) leaveLostChannel(id)
    changeChannels((channels) => without(channels, id))
  })

  useSocketEvent(socket, 'COMMUNITY_COLONY_DELETED', ({ colonyId }) => {
    if (!colonyId) return
    noteDeletion(colonyId)
    const before = loadStoredColonies()
    // `lostColony` decides what becomes of the deleted colony: a result takes its place in the
    // list, while null or undefined becomes an empty array, which `flatMap` drops.
    const colonies = before.flatMap((colony) => (colony.id === colonyId ? (lostColony(colony) ?? []) : colony))
    const isOwn = (channel: Channel) => withoutForeign([channel]).length > 0 // what somebody else has founded waits for them
    // A channel goes only if it belongs to this colony, passes `withoutForeign` and holds no
    // unsent words; otherwise it stays in the lists.
    const isGone = (channel: Channel) => channel.colonyId === colonyId && isOwn(channel) && !holdsUnsentWords(channel)
    // Walks the stored channels, so it must come before the next line filters them; afterwards
    // those removed could no longer be found.
    for (const channel of loadStoredChannels()) if (channel.colonyId === colonyId) loseSightOf(channel.id)
    changeChannels((channels) => channels.filter((channel) => !isGone(channel)))
    setColonies(colonies)
    // If `lostColony` has left an entry under this id, the person stays where they are. Otherwise
    // they go home, and the name is taken from `before`, since the new list no longer has it.
    if (place.activeColonyId === colonyId && !colonies.some(({ id }) => id === colonyId)) {
      place.setActiveColonyId(homeColonyId)
      place.setActiveChannelId('')
      const name = before.find(({ id }) => id === colonyId)?.name
      if (name) announce('quorvane_colony_lost', { colonyId, name })
    }
    saveStoredColonies(colonies)
    announce('quorvane_channels_changed')
  })

  useSocketEvent(socket, 'COMMUNITY_BLOCKED_PHRASES', ({ colonyId, blockedPhrases }) =>
    changeColony(colonyId, (colony) => ({ ...colony, blockedPhrases })),
  )

  // `news` is whatever the event carries besides the id, laid over the stored record; fields that
  // it doesn't mention stay as they were.
  useSocketEvent(socket, 'COMMUNITY_COLONY_UPDATED', ({ colonyId, ...news }) =>
    changeColony(colonyId, (colony) => ({ ...colony, ...news })),
  )

  // Carries no data over: `useColonyChannelState` listens for this event and reads the stored
  // colonies again.
  useSocketEvent(socket, 'COMMUNITY_COLONY_DISCOVER_UPDATED', () => announce('quorvane_colonies_changed'))
}
