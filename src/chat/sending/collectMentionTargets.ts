/*
 * Works out the ids that a text calls from three sources: names of members and friends, roles, and
 * the words for everybody or for those present. The sender is taken out at the end, whichever
 * source brought them in.
 */
import { mentionedIn, mentionNames } from '@/core/mentionNames'
import type { Identity } from '@/core/people'
import { withoutAt } from '@/core/people'
import type { Colony, CurrentUser, Friend, Person } from '@/core/records'

type Conversation = { members: Person[]; friends: Friend[]; roles?: Colony['roles'] }
type Sender = { user: CurrentUser; senderId: string; senderName: string }

const isPresent = ({ status }: Person): boolean => status === 'online' || status === 'idle'

/**
 * Two missing values are not the same, else everyone without an email would pass for a sender
 * without one.
 */
const isSame = (a?: string | null, b?: string | null): boolean => Boolean(a) && a === b

/** Whom a text calls, by id, without its writer. Those whom it names come first: not everybody may call the rest. */
export function collectMentionTargets(text: string, { members, friends, roles = [] }: Conversation, sender: Sender): string[] {
  const { user, senderId, senderName } = sender
  const ownNames = [withoutAt(user.username), senderName]
  const isSender = ({ id, email }: Identity) => id === senderId || id === user.id || isSame(email, user.email)
  const isMentioned = mentionedIn(text)
  const isCalled = (person: Identity) => {
    const name = mentionNames(person).find(isMentioned)
    // A name that is also the sender's own calls nobody, not even a namesake.
    return name !== undefined && !ownNames.includes(name)
  }

  const everybody = isMentioned('everyone') ? members : isMentioned('here') ? members.filter(isPresent) : []
  const calledRoles = roles.filter(({ name }) => isMentioned(withoutAt(name)))
  const hasRole = ({ role, roleId }: Person) =>
    calledRoles.some(({ id, name }) => isSame(roleId, id) || isSame(role?.toLowerCase(), withoutAt(name).toLowerCase()))

  const called = [...[...members, ...friends].filter(isCalled), ...members.filter(hasRole), ...everybody]
  return [...new Set(called.filter((person) => !isSender(person)).map(({ id }) => id))]
}
