/*
 * Loads, lists, creates, changes and deletes colonies, with the colonies stored on this device as
 * the shared state. Loading merges the service's list with the stored one and writes the result
 * back, and that is also how a change made by a function gets its latest record. A new colony that
 * gets no usable answer goes to the outbox shelf, while changes and domain checks reach the cache
 * after the service has taken them.
 */
import { getHubInitials } from '../../getHubInitials'
import { apiPath, isRefusal } from '../../http'
import { makeId } from '../../ids'
import { defaultColonies, homeColonyId, loadStoredColonies, saveStoredColonies } from '../../localCache'
import { mergeAnswer } from '../../mergeAnswer'
import { colonyShelf, enterLater } from '../../outbox/colonyShelf'
import { afterSending } from '../../outbox/outbox'
import { changedIn } from '../../rebase'
import type { Colony, Emoji } from '../../records'
import { hasId } from '../../shapes'
import { announce } from '../../windowEvents'
import { demand, isRefused, loadList, type Refused, refused, unanswered, write } from '../answers'
import { nameInMail } from '../personFields'
import { saveOverLatest } from '../saveOverLatest'
import { readStoredUser } from '../storedUser'
import { changeColony, dropColony, findColony, keepColonies } from './colonyCache'
import { defaultAccess } from './colonyDefaults'
import { coloniesWithWords, lostColony } from './lostColony'

type NewColony = Pick<Colony, 'name' | 'description' | 'iconUrl' | 'color' | 'category' | 'isPublic' | 'visibility'>
/** What is to change, or how to make it of the colony as it is now. */
export type ColonyChange = Partial<Colony> | ((latest: Colony) => Partial<Colony>)
type DirectoryFilter = { q?: string; category?: string }

const coloniesPath = '/v1/colony/colonies'

const firstEmojis: Emoji[] = [
  { id: '1', name: 'rocket', code: ':rocket:', url: '🚀', char: '🚀' },
  { id: '2', name: 'fire', code: ':fire:', url: '🔥', char: '🔥' },
  { id: '3', name: 'robot', code: ':robot:', url: '🤖', char: '🤖' },
]

/**
 * The id is made here, before a request goes out, so the colony can be shown and referred to even
 * if no answer comes.
 */
function makeColony(input: NewColony): Colony {
  // An explicit `isPublic` wins over `visibility`, and the fields below are derived from this one
  // flag so that they can't contradict each other. `visibility: 'public'` alone gives a
  // discoverable colony; with neither field set it is private and invite-only.
  const isPublic = input.isPublic ?? input.visibility === 'public'
  return {
    id: makeId('hub'),
    name: input.name,
    ...(input.iconUrl ? { iconUrl: input.iconUrl } : { iconType: 'initials' }),
    initials: getHubInitials(input.name),
    description: input.description ?? '',
    membersCount: 1,
    color: input.color || 'bg-indigo-600',
    role: 'owner',
    tags: ['komunitas', 'quorvane'],
    isPublic,
    visibility: isPublic ? 'public' : 'private',
    accessSettings: { ...defaultAccess, joinMethod: isPublic ? 'discoverable' : 'invite_only' },
    category: input.category || 'community',
    emojis: firstEmojis,
  }
}

/**
 * `||` lets an empty name or username count as missing, so the first name or the one taken from
 * the mail address steps in.
 */
function ownerFields() {
  const user = readStoredUser()
  return {
    ownerId: user?.id,
    ownerName: user?.name || user?.firstName,
    ownerUsername: user?.username || nameInMail(user?.email),
    ownerAvatar: user?.avatar,
    user,
  }
}

/**
 * Unset fields let a colony through: it is hidden by `isPublic: false` or `visibility: 'private'`,
 * not by their absence.
 */
const isListed = ({ id, isPublic, visibility }: Colony): boolean =>
  id !== homeColonyId && id !== 'direct-messages' && isPublic !== false && visibility !== 'private'

/** The user's own space leads the list; the service names only colonies that people share. */
function withHome(colonies: Colony[]): Colony[] {
  // Turns a list of a, home, b into home, a, b. If the list has no home colony, `defaultColonies`
  // takes its place at the front.
  const home = colonies.filter(({ id }) => id === homeColonyId)
  return [...(home.length > 0 ? home : defaultColonies), ...colonies.filter(({ id }) => id !== homeColonyId)]
}

/**
 * The texts `undefined` and `null` are what a missing id becomes when it is put into a string.
 * Turning them into a real undefined lets `??` go on to the stored user's id.
 */
const knownId = (id?: string): string | undefined => (id && id !== 'undefined' && id !== 'null' ? id : undefined)

export const colonyRecords = {
  /** Null when no answer came. */
  async loadColonies(userId?: string): Promise<Colony[] | null> {
    const user = readStoredUser()
    // Read before the request and again after it: the merge needs both states to take account of
    // what changed on this device in the meantime.
    const before = loadStoredColonies()
    const asker = { userId: knownId(userId) ?? knownId(user?.id), email: user?.email }
    const answer = await loadList<Colony>(coloniesPath, asker, ['name'])
    if (!answer) return null
    const now = loadStoredColonies()
    const { answered, added } = mergeAnswer(before, now, answer)
    // Refused colonies are left out here, but they are still among the stored ones, so the next
    // two lines decide whether they come back.
    const joined = [...answered, ...added.filter(({ delivery }) => delivery !== 'refused')]
    // These are known on this device, from the stored list or from unsent messages, but are not in
    // the merged list. The home colony is excepted because `withHome` sees to it.
    const gone = coloniesWithWords().filter(({ id }) => id !== homeColonyId && !joined.some((colony) => colony.id === id))
    // `lostColony` answers undefined for a colony with nothing left to show, and the empty array
    // makes `flatMap` drop it.
    const colonies = withHome([...joined, ...gone.flatMap((colony) => lostColony(colony) ?? [])])
    saveStoredColonies(colonies)
    return colonies
  },

  getColonies: async (userId?: string): Promise<Colony[]> => (await colonyRecords.loadColonies(userId)) ?? loadStoredColonies(),

  /** Without an answer the public ones that are kept here; null when there are none. */
  async loadDiscoverColonies({ q, category }: DirectoryFilter = {}): Promise<Colony[] | null> {
    const colonies = await loadList<Colony>(`${coloniesPath}/discover`, { q, category }, ['name'])
    const listed = (colonies ?? loadStoredColonies()).filter(isListed)
    // An empty list from the service stays an empty list, meaning there is nothing to discover.
    // Null is kept for the case that no answer came and nothing stored can be listed.
    return colonies || listed.length > 0 ? listed : null
  },

  async createColony(input: NewColony): Promise<Colony | Refused> {
    const made = makeColony(input)
    const { id, tags, emojis, isPublic, visibility, accessSettings } = made
    // `input` is spread first so that the derived values below win over what the caller passed,
    // for instance a `visibility` that disagrees with `isPublic`. The same record goes to the
    // shelf if no usable answer comes, so a later request names the same id.
    const record = {
      ...input,
      id,
      clientId: id,
      ...ownerFields(),
      membersCount: 1,
      onlineCount: 1,
      tags,
      emojis,
      isPublic,
      visibility,
      accessSettings,
    }
    const { refusal, answer } = await write('POST', coloniesPath, record, { keptUnless: isRefusal })
    if (refusal) return refusal
    if (hasId<Colony>(answer)) keepColonies(answer)
    const colony = hasId<Colony>(answer) ? answer : enterLater(made, coloniesPath, record)
    return colony
  },

  /** A function gets the record as the service has it now, and only what it changes goes out: others may be saving the rest. */
  updateColony: (colonyId: string, change: ColonyChange): Promise<Colony | Refused> =>
    saveOverLatest(async () => {
      // Three outcomes: false when `change` is a plain object, the colony when it was found, and
      // undefined when no list came or the colony isn't in it. The next line stops at undefined
      // alone, so a plain change goes out without loading first.
      const latest = typeof change === 'function' && (await colonyRecords.loadColonies())?.find(({ id }) => id === colonyId)
      if (latest === undefined) return unanswered
      const changes = typeof change === 'function' ? latest && changedIn(latest, change(latest)) : change
      const { refusal, answer } = await write('PUT', apiPath`/v1/colony/colonies/${colonyId}`, changes)
      if (refusal) return refusal
      // Without a colony in the answer nothing shows that the change was taken, so it counts as
      // refused and the cache stays as it was.
      if (!hasId<Colony>(answer)) return refused()
      return changeColony(colonyId, () => answer) ?? answer
    }),

  deleteColony: (madeId: string): Promise<{ success: true; id: string } | Refused> =>
    afterSending(colonyShelf, madeId, async (colonyId) => {
      const path = apiPath`/v1/colony/colonies/${colonyId}`
      // A colony whose record still carries `delivery` is removed here without a request to the
      // service.
      const { refusal } = findColony(colonyId)?.delivery ? { refusal: null } : await write('DELETE', path)
      if (refusal) return refusal
      dropColony(colonyId)
      announce('quorvane_channels_changed')
      return { success: true, id: colonyId }
    }),

  /** A domain counts as verified only once the service has said so. */
  async verifyColonyDomain(colonyId: string, domain: string) {
    const answer = await demand<{ token: string }>('POST', apiPath`/v1/colony/colonies/${colonyId}/verify-domain`, { domain })
    if (isRefused(answer)) return answer
    // Adds to the domains verified earlier instead of replacing them, and keeps the former token
    // when the answer brings none.
    changeColony(colonyId, (colony) => ({
      ...colony,
      domainVerified: true,
      verifiedDomains: [...(colony.verifiedDomains ?? []), domain],
      domainVerificationToken: answer.token ?? colony.domainVerificationToken,
    }))
    return answer
  },
}
