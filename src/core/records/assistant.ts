/** Self. */
export type AiSession = {
  id: string
  title: string
  createdAt: string
  updatedAt: string
  isPinned: boolean
  messages: AiMessage[]
  /** Messages that no page may bring back. */
  clearedIds?: string[]
}

/** Stored as it was sent. */
export type AiMessage = {
  id: string
  role: 'user' | 'assistant'
  content: string
  createdAt: string
  toolCalls?: object[]
  artifacts?: object[]
}
