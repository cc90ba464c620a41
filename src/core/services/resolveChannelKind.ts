import type { Channel, ChannelRecord } from '../records'

export type ChannelKind = ChannelRecord['type']

const kinds: readonly string[] = ['text', 'voice', 'stage', 'forum', 'announcement', 'kanban'] satisfies ChannelKind[]
const isKind = (word: string): word is ChannelKind => kinds.includes(word)

/** Words that tell the kind of a channel without one, in the order in which they are looked for. */
const tellingWords: [ChannelKind, string[]][] = [
  ['announcement', ['announcement', 'pengumuman', 'broadcast']],
  ['stage', ['stage', 'panggung']],
  ['voice', ['voice', 'suara']],
  ['forum', ['forum', 'diskusi', 'thread']],
  ['kanban', ['kanban', 'board', 'tugas']],
]

// A conversation bears people's names, which must not turn it into a call or a board.
const isConversation = ({ id, isDirectMessage, isGroupDm }: Partial<Channel>) =>
  Boolean(isDirectMessage || isGroupDm) || /^g?dm-/.test(id ?? '')

export function resolveChannelKind(channel?: Partial<Channel> | null): ChannelKind {
  if (!channel || isConversation(channel)) return 'text'
  if (channel.isAnnouncement) return 'announcement'
  const stored = String(channel.type ?? '').toLowerCase()
  if (isKind(stored)) return stored
  const text = `${channel.name ?? ''} ${channel.id ?? ''}`.toLowerCase()
  return tellingWords.find(([, words]) => words.some((word) => text.includes(word)))?.[0] ?? 'text'
}

/** Forums and boards show posts and cards instead: a message there stands nowhere. */
export const showsMessages = (channel?: Partial<Channel> | null): boolean => !['forum', 'kanban'].includes(resolveChannelKind(channel))
