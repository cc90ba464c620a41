type Named = { id: string; name: string; username?: string | null }
export type Reachable = Named & { avatar?: string | null; isFriend?: boolean }

/** What the assistant is told about the person's world. */
export type AgentContext = {
  colonies: { id: string; name: string }[]
  channels: { id: string; name: string; colonyId?: string | null; type?: string }[]
  friends: Named[]
  /** Everybody whom a private message can reach; missing where none can be sent. */
  people?: Reachable[]
  currentUser?: { id: string; name?: string; username?: string; email?: string } | null
}
