/*
 * Lets the signed-in user look at an invite, join and leave colonies, and keeps the colonies
 * stored on this device in step with what the service answers. Joining by id and joining by invite
 * send the same request through `join`, which has three outcomes: a refusal goes back to the
 * caller, a colony goes into the cache, and silence leads to a stored record or to a placeholder
 * handed to the outbox shelf. Leaving touches the cache after the service has agreed. Joining by
 * mail domain falls back on the stored colonies when no usable answer comes.
 */
import { apiPath, isRefusal, isRefusedCode } from '../../http'
import { homeColonyId, loadStoredColonies } from '../../localCache'
import { hasDomain } from '../../mailDomains'
import { colonyShelf, enterLater } from '../../outbox/colonyShelf'
import { afterSending } from '../../outbox/outbox'
import { withoutAt } from '../../people'
import type { Colony, Person } from '../../records'
import { hasId, type UnknownRecord } from '../../shapes'
import { announce } from '../../windowEvents'
import { loadList, type Refused, recordIn, recordsOf, write } from '../answers'
import { membersApi } from '../membersApi'
import { readStoredUser } from '../storedUser'
import { dropColony, findColony, keepColonies } from './colonyCache'

type InvitePreview = Pick<Colony, 'id' | 'name' | 'color'> & { description: string; membersCount: number }

type FoundMember = { found: true; user: Person } | { found: false }

/** The colony that an invite leads to as long as only its code is known. */
const colonyIdOfCode = (code: string): string => (code.startsWith('hub_') ? code : `hub_${code}`)

/**
 * A code may be the invite code itself, a full id or an id without its prefix: `kebun` and
 * `hub_kebun` both match the colony with the id `hub_kebun`.
 */
const isInvitedBy =
  (code: string) =>
  ({ id, inviteCode }: Colony): boolean =>
    inviteCode === code || id === code || id === colonyIdOfCode(code)

/**
 * Because of `||`, a count of 0 is shown as 1, just like a missing one.
 */
const toPreview = ({ id, name, description, membersCount, color }: Colony): InvitePreview => ({
  id,
  name,
  description: description || '',
  membersCount: membersCount || 1,
  color,
})

const joinPath = '/v1/colony/colonies/join'

/**
 * Builds the body for the direct request as well as for the one left on the shelf, so both carry
 * the same fields. The user is read afresh at each call; with nobody stored, `userId` is
 * undefined.
 */
function joinBody(colonyId: string, inviteCode?: string) {
  const user = readStoredUser()
  return { colonyId, inviteCode, userId: user?.id, user }
}

/** Without an answer there is neither a refusal nor a colony. */
async function join(colonyId: string, inviteCode?: string): Promise<{ refusal: Refused | null; colony?: Colony }> {
  const { refusal, answer } = await write('POST', joinPath, joinBody(colonyId, inviteCode), { keptUnless: isRefusedCode })
  const { colony } = recordIn<{ colony: Colony }>(answer)
  // A colony that doesn't pass `hasId` is treated like silence, so the callers go on to their
  // fallback instead of storing a record they couldn't find again.
  return { refusal, colony: hasId<Colony>(colony) ? colony : undefined }
}

const domainOf = (email: string): string => email.split('@')[1]?.trim().toLowerCase() ?? ''

/**
 * An unset `ssoEnabled` counts as on: just an explicit false closes the colony to the domain.
 */
const takesDomain =
  (domain: string) =>
  ({ ssoEnabled, allowedEmailDomains }: Colony): boolean =>
    ssoEnabled !== false && hasDomain(allowedEmailDomains, domain)

/** Without an answer the user joins what this device knows to take the domain, but no colony a second time. */
function joinStoredByDomain(domain: string): Colony[] {
  // A stored colony without a role is one the user hasn't joined. Skipping those with a role also
  // keeps the member count from rising again at the next call.
  const colonies = loadStoredColonies().filter((colony) => !colony.role && takesDomain(domain)(colony))
  if (colonies.length > 0) {
    // The user is counted in at once: 4 members become 5, and an unknown count is taken as 1 and
    // becomes 2.
    keepColonies(...colonies.map((colony) => ({ ...colony, role: 'member' as const, membersCount: (colony.membersCount ?? 1) + 1 })))
  }
  return colonies
}

export const colonyMembership = {
  // Joins nothing and has a preview for whatever code it gets: first from the stored colonies,
  // which saves a request, then from the service's list, and at last one made up from the code.
  async getInvite(code: string): Promise<InvitePreview> {
    const stored = loadStoredColonies().find(isInvitedBy(code))
    if (stored) return toPreview(stored)
    // A list that didn't come and a list without a match both fall through to the made-up preview.
    const colony = (await loadList<Colony>('/v1/colony/colonies'))?.find(isInvitedBy(code))
    if (colony) return toPreview(colony)
    // The name shows the first four characters of the code, so `kebun12` becomes `Colony #kebu`.
    // The count of 2 is fixed, not looked up.
    return {
      id: colonyIdOfCode(code),
      name: `Colony #${code.slice(0, 4)}`,
      description: 'Undangan colony komunitas Quorvane',
      membersCount: 2,
    }
  },

  async joinColony(target: string | Colony): Promise<Colony | Refused> {
    // A bare id brings no invite code, so the request then goes out with `inviteCode` undefined.
    const { id, inviteCode } = typeof target === 'string' ? { id: target } : target
    const { refusal, colony } = await join(id, inviteCode)
    if (refusal) return refusal
    if (colony) {
      keepColonies({ ...colony, role: 'member' })
      return colony
    }
    const stored = findColony(id)
    if (stored) return stored
    // With a bare id nothing else is known, so the placeholder gets a general name and counts one
    // member. A whole record keeps its own fields and takes on just the role.
    const placeholder: Colony =
      typeof target === 'string'
        ? { id, name: 'Colony Komunitas', initials: 'CK', iconType: 'initials', role: 'member', membersCount: 1, onlineCount: 1 }
        : { ...target, role: 'member' }
    return enterLater(placeholder, joinPath, joinBody(id, inviteCode))
  },

  /** `colonyId` is where the invite leads, when the caller knows. */
  async joinHub(inviteCode: string, colonyId?: string): Promise<Colony | Refused> {
    const isMeant = (colony: Colony) => colony.id === colonyId || isInvitedBy(inviteCode)(colony)
    // A stored colony that matches ends the call without a request. Refused ones are passed over;
    // otherwise a second try with the same invite would hand back the refused record instead of
    // asking again.
    const stored = loadStoredColonies().find((colony) => colony.delivery !== 'refused' && isMeant(colony))
    if (stored) return stored
    const id = colonyId || colonyIdOfCode(inviteCode)
    const { refusal, colony } = await join(id, inviteCode)
    if (refusal) return refusal
    if (colony) {
      keepColonies(colony)
      return colony
    }
    const placeholder: Colony = {
      id,
      name: 'Colony Komunitas',
      iconType: 'initials',
      initials: 'CK',
      description: 'Bergabung melalui link undangan',
      inviteCode,
      membersCount: 1,
      onlineCount: 1,
      color: 'bg-emerald-600',
      role: 'member',
    }
    return enterLater(placeholder, joinPath, joinBody(id, inviteCode))
  },

  /** Holds once the service has said so: nothing sends it later. Then it leads whoever is still there to the home colony. */
  leaveColony: (madeId: string, isStillThere = () => true): Promise<{ success: true; id: string } | Refused> =>
    afterSending(colonyShelf, madeId, async (colonyId) => {
      // A colony whose record still carries `delivery` is taken off this device without asking the
      // service. Use the `colonyId` passed in here rather than `madeId`.
      const { refusal } = findColony(colonyId)?.delivery
        ? { refusal: null }
        : await write('POST', apiPath`/v1/colony/colonies/${colonyId}/leave`, { userId: readStoredUser()?.id })
      if (refusal) return refusal
      // The colony goes before the announcements, so that a listener reading the cache no longer
      // finds it.
      dropColony(colonyId)
      announce('quorvane_channels_changed')
      // Asked after the request, not before: the user may have gone elsewhere while it was running
      // and shouldn't be pulled away from there.
      if (isStillThere()) announce('quorvane_switch_colony', homeColonyId)
      return { success: true, id: colonyId }
    }),

  /** Joins the colonies that take in everybody of the user's mail domain; answers those joined now. */
  async checkAndAutoJoinSSO(email: string, user: UnknownRecord): Promise<Colony[]> {
    const domain = domainOf(email)
    if (!domain) return []
    const { refusal, answer } = await write('POST', '/v1/colony/sso/auto-join', { email, user }, { keptUnless: isRefusal })
    // A refusal is an answer, so the stored colonies are not tried against it.
    if (refusal) return []
    const { success, joinedColonies } = recordIn<{ success: boolean; joinedColonies: Colony[] }>(answer)
    // Null stands for no usable answer and leads to the stored colonies. An empty list is a real
    // answer: nothing is joined and nothing is kept.
    const joined = success === true ? recordsOf<Colony>(joinedColonies) : null
    if (!joined) return joinStoredByDomain(domain)
    if (joined.length > 0) keepColonies(...joined.map((colony) => ({ ...colony, role: 'member' as const })))
    return joined
  },

  async inviteMemberByUsername(_colonyId: string, text: string): Promise<FoundMember> {
    const needle = withoutAt(text).toLowerCase()
    // Each address begins with an empty string, so without this check an empty search would find
    // the first member who has one.
    if (!needle) return { found: false }
    const people = await membersApi.getMembers()
    const user = // somebody whose address merely begins like it may stand before the one who is called so
      people.find(({ username, name }) => username?.toLowerCase() === needle || name.toLowerCase() === needle) ??
      people.find(({ email }) => email?.toLowerCase().startsWith(needle))
    return user ? { found: true, user } : { found: false }
  },
}
