import { createContext, useContext } from 'react'
import type { Identity } from './people'
import type { Channel, Colony, CurrentUser, Friend, Person } from './records'
import type { RequireAuth } from './session/RequireAuth'

/** Whoever a conversation can begin with: a member, a friend, the sender of a message. */
export type Peer = Identity & { id: string; name?: string; firstName?: string; avatar?: string | null; imageUrl?: string | null }

/** Who is signed in, whom and what they know, and where they are. */
export type Whereabouts = {
  currentUser: CurrentUser | null
  requireAuth: RequireAuth
  /** Lays what the service has answered to a change of the own record over it. */
  updateUser(answer: object): void
  signOut(): void
  /** Whether something is being written in any channel. */
  holdsDrafts(): boolean
  colonies: Colony[]
  /** The channels of all colonies, and the conversations. */
  channels: Channel[]
  /** Everybody who is known from anywhere; `members` are the open colony's own. */
  people: Person[]
  members: Person[]
  /** Friends, and whoever one writes with. */
  contacts: Friend[]
  activeColony: Colony | undefined
  /** The id stands there before the channel's record has come. */
  activeChannelId: string
  activeChannel: Channel | undefined
  /** Nobody has chosen the open channel, as when it stands in for one that is gone: its call waits for a press. */
  isOnlyShown: boolean
  /** Goes to a channel of the open colony, or of another one. Without an id the colony's first one opens. */
  openChannel(channelId: string, colonyId?: string): void
  /** The open channel stays, but its call waits for a press from now on, also after a reload. */
  letCallWait(): void
  /** Goes to the conversation with somebody, which begins with that. */
  openConversation(peer: Peer): void
  /** Brings the lists back, for pages that have a header of their own. */
  onOpenSidebar(): void
}

export const WhereaboutsContext = createContext<Whereabouts | null>(null)

/** Not for the rows of a list: it changes with every message that arrives. */
export function useWhereabouts(): Whereabouts {
  const whereabouts = useContext(WhereaboutsContext)
  if (!whereabouts) throw new Error('Only inside of WhereaboutsContext')
  return whereabouts
}
