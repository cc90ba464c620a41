import { joinTalks } from '@/core/joinTalks'
import type { AiMessage as SentMessage, AiSession as SentSession } from '@/core/records'
import { isRecord } from '@/core/shapes'
import type { Translate } from '@/ui/translation/translate'
import { type AiToolCall, isToolCall } from '../agent/aiToolCall'
import type { Artifact } from '../artifacts/artifact'

export type AiMessage = Omit<SentMessage, 'toolCalls' | 'artifacts'> & { toolCalls?: AiToolCall[]; artifacts?: Artifact[] }
export type AiSession = Omit<SentSession, 'messages'> & { messages: AiMessage[] }

/** A whole new list, or what to make of the newest one: a list captured before a wait would bring back what has changed since. */
export type MessagesUpdate = AiMessage[] | ((newest: AiMessage[]) => AiMessage[])

const defaultTitle = 'Percakapan Baru'
const titleLength = 36

/** The title that nobody has given is stored in one language and shown in the reader's. */
export const shownTitle = (title: string | undefined, t: Translate): string =>
  title?.trim() && title !== defaultTitle ? title.trim() : t(defaultTitle)

const now = (): string => new Date().toISOString()
const textOr = (value: unknown, fallback: string): string => (typeof value === 'string' ? value : fallback)

function isArtifact(value: unknown): value is Artifact {
  return isRecord(value) && ['id', 'type', 'title', 'language', 'content'].every((key) => typeof value[key] === 'string')
}

function readMessage(value: unknown): AiMessage[] {
  if (!isRecord(value)) return []
  const { toolCalls, artifacts } = value
  return [
    {
      id: String(value.id ?? ''),
      role: value.role === 'user' ? 'user' : 'assistant',
      content: textOr(value.content, ''),
      createdAt: textOr(value.createdAt, ''),
      ...(Array.isArray(toolCalls) && { toolCalls: toolCalls.filter(isToolCall) }),
      ...(Array.isArray(artifacts) && { artifacts: artifacts.filter(isArtifact) }),
    },
  ]
}

/** Sessions from storage or from the service, made whole: what stands in them may be old or broken, and this is the first screen. */
export function readSessions(value: unknown): AiSession[] {
  if (!Array.isArray(value)) return []
  return value.filter(isRecord).flatMap(({ id, title, createdAt, updatedAt, isPinned, messages, clearedIds }) =>
    id === undefined || id === null || id === ''
      ? []
      : {
          id: String(id),
          title: textOr(title, '').trim() || defaultTitle,
          createdAt: textOr(createdAt, now()),
          updatedAt: textOr(updatedAt, now()),
          isPinned: Boolean(isPinned),
          messages: Array.isArray(messages) ? messages.flatMap(readMessage) : [],
          ...(Array.isArray(clearedIds) && { clearedIds: clearedIds.map(String) }),
        },
  )
}

/** A session that nobody has named is called after its first question. */
function titleFor({ title }: AiSession, messages: AiMessage[]): string {
  const question = title === defaultTitle || !title ? messages.find(({ role }) => role === 'user')?.content : undefined
  if (!question) return title
  return question.length > titleLength ? `${question.slice(0, titleLength)}...` : question
}

export function withoutMessages(session: AiSession): AiSession {
  return { ...session, ...joinTalks(session, { messages: [], clearedIds: session.messages.map(({ id }) => id) }), updatedAt: now() }
}

export function withMessages(session: AiSession, messages: AiMessage[], updatedAt = now()): AiSession {
  return { ...session, messages, title: titleFor(session, messages), updatedAt }
}

export function makeSession(id: string, title?: string): AiSession {
  return { id, title: title?.trim() || defaultTitle, createdAt: now(), updatedAt: now(), isPinned: false, messages: [] }
}
