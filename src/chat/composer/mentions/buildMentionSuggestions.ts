/*
 * Builds the list of whom a mention can call and keeps those that fit the query. People, special
 * words and roles are first brought into one shape, so that the menu can draw them and the text
 * can take their value without knowing where they came from.
 */
import { anyContains } from '@/core/anyContains'
import type { KnownText } from '@/core/KnownText'
import { mentionHandle } from '@/core/mentionNames'
import { withoutAt } from '@/core/people'
import type { Person, Role } from '@/core/records'
import { assistant } from '../../messages/assistant'

export type MentionSuggestion = {
  /**
   * The prefix keeps the kinds apart in one list: a member and a role that both have the id 7
   * become "member_7" and "role_7".
   */
  id: string
  type: 'member' | 'special' | 'role'
  label: string
  /** What is written into the text. */
  value: string
  /** How a person is called, beside the name. */
  tag?: string
  avatar?: string | null
  status?: Person['status']
  description?: KnownText
  color?: string
}

export type MentionRole = Pick<Role, 'id' | 'name' | 'color'>

/**
 * Counts as a member, so it gets a picture and stands under the same heading. The menu knows it by
 * its id.
 */
const assistantSuggestion: MentionSuggestion = {
  id: 'special_tovik',
  type: 'member',
  label: assistant.name,
  value: '@tovik',
  tag: '@tovik',
  avatar: assistant.picture,
  status: 'online',
  description: 'Tanya asisten pintar AI Tovik di saluran ini.',
}

const special = (word: string, description: KnownText): MentionSuggestion => ({
  id: `special_${word}`,
  type: 'special',
  label: `@${word}`,
  value: `@${word}`,
  description,
})

const specials = [
  special('everyone', 'Notify everyone who has permission to view this channel.'),
  special('here', 'Notify everybody online in this channel, except those who do not want to be disturbed.'),
]

function fromMember(member: Person): MentionSuggestion {
  // A name of blanks alone would leave the row without a label.
  const name = member.name.trim() || 'Pengguna'
  const value = `@${mentionHandle(member)}`
  // Only a missing status becomes offline.
  const { id, avatar, status = 'offline' } = member
  return { id: `member_${id}`, type: 'member', label: name, value, tag: value, avatar, status }
}

function fromRole({ id, name, color }: MentionRole): MentionSuggestion {
  const label = `@${withoutAt(name)}`
  const description = 'Notify users with this role who have permission to view this channel.'
  // An empty colour is replaced as well as a missing one.
  return { id: `role_${id}`, type: 'role', label, value: label, description, color: color || '#94a3b8' }
}

/** Whom a text can call: people, everybody where one may, roles, in this order. One list serves the rows and the keys. */
export function buildMentionSuggestions(
  query: string,
  members: Person[],
  roles: MentionRole[],
  mayCallEverybody: boolean,
): MentionSuggestion[] {
  // The filter looks at label and value, so a member is found by name or by handle, and it keeps
  // the order of the groups.
  const groups = [[assistantSuggestion, ...members.map(fromMember)], mayCallEverybody ? specials : [], roles.map(fromRole)]
  return groups.flat().filter(({ label, value }) => anyContains([label, value], query.trim()))
}
