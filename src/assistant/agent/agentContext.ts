/** What the assistant is told about the person's world. */
export type AgentContext = {
  colonies: { id: string; name: string }[]
  channels: { id: string; name: string; colonyId?: string | null; type?: string }[]
  friends: { id: string; name: string; username?: string | null }[]
  apps: { id: string; name: string; description?: string }[]
  currentUser?: { id: string; name?: string; username?: string; email?: string } | null
}
