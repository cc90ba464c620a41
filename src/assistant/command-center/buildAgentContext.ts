import { samePerson } from '@/core/people'
import type { Channel, Colony, CurrentUser, Friend, Person } from '@/core/records'
import type { AgentContext } from '../agent/agentContext'

export type AgentWorld = {
  colonies?: Colony[]
  channels?: Channel[]
  members?: Person[]
  friends?: Friend[] | { allFriends: Friend[] }
  /** The activity apps that can be launched here. */
  apps?: AgentContext['apps']
  currentUser?: CurrentUser | null
}

type Named = { id: string; name?: string; username?: string | null }

const describePerson = ({ id, name, username }: Named) => ({ id, name: name || username || id, username })

const listOf = (friends: AgentWorld['friends'] = []): Friend[] => (Array.isArray(friends) ? friends : friends.allFriends)

const othersOf = ({ members = [], currentUser }: AgentWorld): Person[] => members.filter((member) => !samePerson(member, currentUser))

/** Everybody whom a private message can reach. */
export const peopleOf = (world: AgentWorld) => [...listOf(world.friends), ...othersOf(world)].map(describePerson)

export function buildAgentContext(world: AgentWorld): AgentContext {
  const { colonies = [], channels = [], apps = [], currentUser } = world
  const friends = listOf(world.friends)
  return {
    colonies: colonies.map(({ id, name }) => ({ id, name })),
    channels: channels.map(({ id, name, colonyId, type }) => ({ id, name, colonyId, type })),
    friends: (friends.length > 0 ? friends : othersOf(world)).map(describePerson),
    apps,
    currentUser: currentUser && {
      id: currentUser.id,
      name: currentUser.name || currentUser.username,
      username: currentUser.username,
      email: currentUser.email,
    },
  }
}
