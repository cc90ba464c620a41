/*
 * Reduces the app's records to the few fields that the agent's context carries. listOf evens out
 * the two shapes of friends, describePerson settles a name, and peopleOf joins friends with the
 * other people; buildAgentContext puts the results together.
 */
import { samePerson } from '@/core/people'
import type { Channel, Colony, CurrentUser, Friend, Person } from '@/core/records'
import type { AgentContext, Reachable } from '../agent/agentContext'

export type AgentWorld = {
  colonies?: Colony[]
  channels?: Channel[]
  people?: Person[]
  friends?: Friend[] | { allFriends: Friend[] }
  currentUser?: CurrentUser | null
}

type Named = { id: string; name?: string; username?: string | null }

/**
 * Uses || so that an empty name falls through too: name '' with username 'x1' gives 'x1', and
 * without either the id stands in.
 */
const describePerson = ({ id, name, username }: Named) => ({ id, name: name || username || id, username })

const listOf = (friends: AgentWorld['friends'] = []): Friend[] => (Array.isArray(friends) ? friends : friends.allFriends)

function peopleOf(world: AgentWorld): Reachable[] {
  const friends = listOf(world.friends)
  const friendIds = new Set(friends.map(({ id }) => id))
  // Someone who is both friend and member appears once, as a friend; the current user is dropped
  // from the members.
  const others = (world.people ?? []).filter((member) => !samePerson(member, world.currentUser) && !friendIds.has(member.id))
  const describe = (person: Friend | Person) => ({ ...describePerson(person), avatar: person.avatar, isFriend: friendIds.has(person.id) })
  return [...friends, ...others].map(describe)
}

export function buildAgentContext(world: AgentWorld): AgentContext {
  // Missing lists become empty ones, while a missing currentUser stays null or undefined in the
  // result.
  const { colonies = [], channels = [], currentUser } = world
  const friends = listOf(world.friends)
  return {
    colonies: colonies.map(({ id, name }) => ({ id, name })),
    channels: channels.map(({ id, name, colonyId, type }) => ({ id, name, colonyId, type })),
    friends: friends.map(describePerson),
    people: peopleOf(world),
    currentUser: currentUser && {
      id: currentUser.id,
      name: currentUser.name || currentUser.username,
      username: currentUser.username,
      email: currentUser.email,
    },
  }
}
