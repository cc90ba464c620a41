/*
 * Turns channels and contacts into one flat list of places to share to, and filters that list by a
 * search. Everything rests on the target's id being the channel id to send to: friends without a
 * conversation get the id that their conversation would have.
 */
import { anyContains } from '@/core/anyContains'
import { colonyOf, isColonyChannel, isConversation, isTextChannel } from '@/core/channelLists'
import { buildDmChannelId, findPerson, withoutAt } from '@/core/people'
import type { Channel, Colony, Friend, Person } from '@/core/records'

export type ShareTarget = {
  id: string
  name: string
  subtitle: string
  type: 'channel' | 'dm'
  colonyName?: string
  avatar?: string | null
}

type Known = { channels: Channel[]; colonies: Colony[]; contacts: Friend[]; people: Person[]; ownId: string }

const handleOf = (username?: string | null): string => (username ? `@${withoutAt(username)}` : '')

/** Text channels, conversations, then friends whom no conversation stands for yet. */
export function shareTargets({ channels, colonies, contacts, people, ownId }: Known): ShareTarget[] {
  const colonyNames = new Map(colonies.map(({ id, name }) => [id, name]))
  // A channel whose colony is not in the given list is left out, so the name looked up below is
  // there; the `??` only satisfies the type.
  const places = channels
    .filter((channel) => isColonyChannel(channel) && isTextChannel(channel) && colonyNames.has(colonyOf(channel)))
    .map((channel): ShareTarget => {
      const colonyName = colonyNames.get(colonyOf(channel))
      return { id: channel.id, name: channel.name, subtitle: colonyName ?? '', colonyName, type: 'channel' }
    })
  const conversations = channels.filter(isConversation).map(
    ({ id, name, avatar, dmUserId }): ShareTarget => ({
      id,
      name,
      subtitle: handleOf(dmUserId && findPerson(people, { id: dmUserId })?.username),
      type: 'dm',
      avatar,
    }),
  )
  // Compared by channel id, not by name, so two friends who share a name both stay. It works
  // because `buildDmChannelId` gives the id that an existing conversation already has.
  const known = new Set(conversations.map(({ id }) => id))
  const others = contacts
    .map(
      ({ id, name, username, avatar }): ShareTarget => ({
        id: buildDmChannelId(ownId, id),
        name,
        subtitle: handleOf(username),
        type: 'dm',
        avatar,
      }),
    )
    .filter(({ id }) => !known.has(id))
  return [...places, ...conversations, ...others]
}

export const findTargets = (targets: ShareTarget[], search: string): ShareTarget[] =>
  targets.filter(({ name, subtitle, colonyName }) => anyContains([name, subtitle, colonyName], search.trim()))
