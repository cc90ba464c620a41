/*
 * Turns the service's records of invitations, emoji, stickers and sounds into the app's own
 * shapes, and sends additions, answers and deletions back. The three kinds of expression share one
 * factory, which varies by a path segment and a converter. The converter runs over listed and
 * newly added records alike, so both have the same shape. A list that didn't come is null, a
 * refused addition is the refusal itself, and nothing is kept here between calls.
 */
import { apiClient, apiPath, storedToken } from '../http'
import type { Colony, Emoji, ServerInvitation, Sound, Sticker } from '../records'
import type { UnknownRecord } from '../shapes'
import { ask, create, demand, isRefused, listIn, loadList, type Refused } from './answers'
import { firstRecord, firstText, fullName, unnamedPerson } from './personFields'

/** An expression with the colony that it was read for. */
export type ColonyEmoji = Emoji & { server: string; category: string }
export type ColonySticker = Sticker & { server: string }

type InviteReply = { alreadyMember: boolean; alreadyInvited: boolean }

/**
 * A field on the entry itself wins over the same one in the nested colony or person, and fixed
 * words fill in for missing names. With { id: 'i1' } alone, serverId falls through to 'i1' and
 * serverName to 'Server'; with a hub whose id is 'hub_kebun', serverId is 'hub_kebun'.
 */
function toInvitation(entry: UnknownRecord): ServerInvitation {
  const colony = firstRecord(entry.hub, entry.server)
  const inviter = firstRecord(entry.inviter, entry.sender, entry.from)
  return {
    id: firstText(entry.id),
    serverId: firstText(entry.serverId, entry.colonyId, colony.id, entry.id),
    serverName: firstText(entry.serverName, entry.hubName, colony.name, 'Server'),
    serverDescription: firstText(entry.serverDescription, colony.description),
    serverIconUrl: firstText(entry.serverIconUrl, colony.iconUrl) || null,
    inviterName: firstText(entry.inviterName, entry.senderName, inviter.name, inviter.displayName, fullName(inviter), unnamedPerson),
    inviterUsername: firstText(entry.inviterUsername, entry.senderUsername, inviter.username),
    inviterAvatar: firstText(entry.inviterAvatar, entry.senderAvatar, inviter.imageUrl, inviter.avatar) || null,
    createdAt: firstText(entry.createdAt),
    membersCount: Number(entry.membersCount ?? colony.membersCount) || 0,
  }
}

/**
 * The spread comes first, so the colony's id replaces any server or category that the record
 * brought.
 */
const toEmoji = (colonyId: string, emoji: Emoji): ColonyEmoji => ({ ...emoji, server: colonyId, category: colonyId })
const toSticker = (colonyId: string, sticker: Sticker): ColonySticker => ({ ...sticker, server: colonyId, tags: sticker.tags ?? [] })
/**
 * Takes soundUrl out of the record: it lives on as url, and then only if url is empty. A volume
 * may come as text, so '0.5' gives 0.5, while 0, nothing or an unreadable value gives 1.
 */
const toSound = (_colonyId: string, { soundUrl, ...sound }: Sound & { soundUrl?: string }): Sound => ({
  ...sound,
  emoji: sound.emoji || '🔊',
  volume: Number(sound.volume) || 1,
  url: sound.url || soundUrl || '',
})

/** Reading, adding and deleting one kind of a colony's expressions. */
const expressions = <T extends { id: string }, Own>(
  kind: 'emojis' | 'stickers' | 'sounds',
  toOwn: (colonyId: string, record: T) => Own,
) => ({
  /** Null when no list came. */
  async list(colonyId: string): Promise<Own[] | null> {
    const records = await loadList<T>(apiPath`/v1/colony/colonies/${colonyId}/${kind}`)
    return records?.map((record) => toOwn(colonyId, record)) ?? null
  },
  async add(colonyId: string, record: Partial<T>): Promise<Own | Refused> {
    const added = await create<T>(apiPath`/v1/colony/colonies/${colonyId}/${kind}`, record)
    // A refusal holds no record, so it has to leave before the converter runs.
    return isRefused(added) ? added : toOwn(colonyId, added)
  },
  remove: (colonyId: string, id: string) => ask('DELETE', apiPath`/v1/colony/colonies/${colonyId}/${kind}/${id}`),
})

/**
 * These three must stand above colonyExtrasApi, which picks out their methods while the module
 * loads. The methods don't use "this", so they still work when handed over one by one.
 */
const emojis = expressions('emojis', toEmoji)
const stickers = expressions('stickers', toSticker)
const sounds = expressions('sounds', toSound)

/** Invitations from one person to another, and a colony's own emoji, stickers and sounds. */
export const colonyExtrasApi = {
  /** Null when no list came. Nobody is invited without a session. */
  async loadServerInvitations(): Promise<ServerInvitation[] | null> {
    // An empty list and not null: callers take null as a missing answer.
    if (!storedToken()) return []
    const answer = await apiClient.get('/v1/colony/server-invitations')
    return listIn<UnknownRecord>(answer, 'data', 'invitations')?.map(toInvitation) ?? null
  },

  inviteUserToServer: (colonyId: string, targetUserId: string | undefined, targetUsername: string) =>
    ask<InviteReply>('POST', apiPath`/v1/colony/colonies/${colonyId}/invite-user`, { targetUserId, targetUsername }),

  /** Answers the joined colony as `hub`. Nobody has joined before the service says so. */
  acceptServerInvitation: (id: string) => demand<{ hub: Colony }>('POST', apiPath`/v1/colony/server-invitations/${id}/accept`, {}),

  rejectServerInvitation: (id: string) => ask('POST', apiPath`/v1/colony/server-invitations/${id}/reject`, {}),

  getServerEmojis: emojis.list,
  addServerEmoji: emojis.add,
  deleteServerEmoji: emojis.remove,
  getServerStickers: stickers.list,
  addServerSticker: stickers.add,
  deleteServerSticker: stickers.remove,
  getServerSounds: sounds.list,
  addServerSound: sounds.add,
  deleteServerSound: sounds.remove,

  // The answer is dropped, so the result can't tell a caller whether the sound was played.
  async playServerSound(colonyId: string, soundId: string, body: UnknownRecord = {}): Promise<void> {
    await apiClient.post(apiPath`/v1/colony/colonies/${colonyId}/sounds/${soundId}/play`, body)
  },
}
