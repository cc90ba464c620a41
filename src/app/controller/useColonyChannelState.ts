/*
 * Holds the lists of colonies, channels and people together with the open colony and channel. It
 * starts from what the device has stored and from the address, so there is something to show
 * before any answer arrives. Afterwards the lists change through the returned setters, through
 * window events and through storage events from other tabs. Channels pass through `withUnread` on
 * their way into the state, and `useKeptChannels` receives each new list.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { query } from '@/core/address'
import { colonyOf, isTextChannel } from '@/core/channelLists'
import {
  getColoniesStorageKey,
  homeColonyId,
  loadClosedDmIds,
  loadStoredChannels,
  loadStoredColonies,
  loadStoredDmChannels,
} from '@/core/localCache'
import { unsentGroups } from '@/core/outbox/groupShelf'
import { withoutForeign } from '@/core/outbox/outbox'
import type { Channel, Person } from '@/core/records'
import { itemKey } from '@/core/storage'
import { watchUnread, withUnread } from '@/core/unread'
import { listen } from '@/core/windowEvents'
import { readPlace } from '../address'
import type { Setter } from './Setter'
import { useKeptChannels } from './useKeptChannels'

/**
 * One shared array, so that `members` keeps its identity between renders while nothing is loaded.
 * A fresh one each time would rerun effects that depend on it.
 */
const noMembers: Person[] = []

/** An invitation may name its colony directly. */
function invitedColony(): string {
  const code = query().get('invite') ?? ''
  return code.startsWith('hub_') ? code : ''
}

/** What this device remembers: the lists stand there before the service has answered. */
function storedPlaces(): Channel[] {
  const closed = loadClosedDmIds() // another tab may have closed one just now
  // Unsent groups come first and aren't checked against the closed ids; stored conversations are.
  const conversations = [...unsentGroups(), ...loadStoredDmChannels().filter(({ id }) => !closed.has(id))]
  const listed = new Set(conversations.map(({ id }) => id))
  // If an id is in both sources, the conversation's entry wins and the stored channel is dropped,
  // so no id from `conversations` appears again.
  return [...conversations, ...withoutForeign(loadStoredChannels()).filter(({ id }) => !listed.has(id))]
}

/** The lists of colonies, channels and people, and which colony and channel are open. */
export function useColonyChannelState() {
  const [colonies, setColonies] = useState(loadStoredColonies)
  const [channels, setListed] = useState(() => withUnread(storedPlaces()))
  // Wraps the plain setter so that callers needn't lay the unread counts themselves. A function
  // receives the latest list, which keeps successive changes from overwriting each other.
  const setChannels: Setter<Channel[]> = (next) => setListed((latest) => withUnread(typeof next === 'function' ? next(latest) : next))
  const [directory, setDirectory] = useState<Person[]>([])
  const [membersByColony, setMembersByColony] = useState<Record<string, Person[]>>({})
  // The address goes first, then an invitation, then home. `||` also lets an empty id fall
  // through.
  const [activeColonyId, setActiveColonyId] = useState(() => readPlace().colonyId || invitedColony() || homeColonyId)
  const [activeChannelId, setChannelId] = useState(() => readPlace().channelId ?? '')
  const [isOnlyShown, setIsOnlyShown] = useState(false)
  /** Chooses a channel, also the one that stands there already. */
  const setActiveChannelId: Setter<string> = (next) => {
    setChannelId(next)
    // A function only adjusts the current choice, for instance after a deletion, so it leaves the
    // flag alone; a plain id is a choice of its own.
    if (typeof next === 'string') setIsOnlyShown(false)
  }
  /** Nobody has pressed it, or only to read there: its call waits. */
  const showChannel: Setter<string> = (next) => {
    setChannelId(next)
    if (typeof next === 'string') setIsOnlyShown(true)
  }

  const members = membersByColony[activeColonyId] ?? noMembers
  const setMembers: Setter<Person[]> = (next) =>
    setMembersByColony((lists) => {
      // Changes only the list of the colony that was open when this setter was made, and a colony
      // without a list starts from an empty one.
      const members = typeof next === 'function' ? next(lists[activeColonyId] ?? []) : next
      return { ...lists, [activeColonyId]: members }
    })

  const switchColony = useEffectEvent((colonyId: string) => {
    if (!colonyId) return
    // Lands on the first text channel of the colony in list order. Home opens none, and neither
    // does a colony whose channels haven't come yet.
    const landing = channels.find((channel) => colonyOf(channel) === colonyId && isTextChannel(channel))
    setActiveColonyId(colonyId)
    setActiveChannelId(colonyId === homeColonyId ? '' : (landing?.id ?? ''))
  })

  // Browsers send `storage` events to the other tabs, not to the one that wrote, so this tab's own
  // changes don't come back here.
  const followOtherTabs = useEffectEvent(({ key }: StorageEvent) => {
    if (key === getColoniesStorageKey()) setColonies(loadStoredColonies())
    if (key !== itemKey('quorvane_closed_dm_ids_v1')) return
    const closed = loadClosedDmIds()
    // The open conversation stays even if another tab has closed it, so it doesn't vanish under
    // the reader.
    setChannels((channels) => channels.filter(({ id }) => id === activeChannelId || !closed.has(id)))
  })
  useEffect(() => {
    const onStorage = (event: StorageEvent) => followOtherTabs(event)
    window.addEventListener('storage', onStorage)
    return () => window.removeEventListener('storage', onStorage)
  }, [])

  useEffect(() => {
    const stops = [
      listen('quorvane_switch_colony', (colonyId) => switchColony(colonyId)),
      listen('quorvane_switch_hub', (colonyId) => switchColony(colonyId)),
      listen('quorvane_colonies_changed', () => setColonies(loadStoredColonies())),
    ]
    return () => stops.forEach((stop) => void stop())
  }, [])

  const layUnread = useEffectEvent(() => {
    // Relies on `withUnread` giving back the same array when no count differs. The effect below
    // runs after each change of `channels`, so a new array every time would set the state without
    // end.
    if (withUnread(channels) !== channels) setListed(withUnread)
  })
  useEffect(() => watchUnread(() => layUnread()), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a count may have changed again before the list was drawn
  useEffect(() => layUnread(), [channels])

  useKeptChannels(channels)

  // If the open id isn't listed, home stands in, then the first colony; with an empty list this is
  // undefined.
  const activeColony = colonies.find(({ id }) => id === activeColonyId) ?? colonies.find(({ id }) => id === homeColonyId) ?? colonies[0]

  return {
    colonies,
    setColonies,
    channels,
    setChannels,
    members,
    setMembers,
    membersByColony,
    setMembersByColony,
    directory,
    setDirectory,
    activeColonyId,
    setActiveColonyId,
    activeChannelId,
    setActiveChannelId,
    isOnlyShown,
    showChannel,
    activeColony,
  }
}
