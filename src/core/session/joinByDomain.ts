import type { KnownText } from '../KnownText'
import type { CurrentUser } from '../records'
import { colonyMembership } from '../services/colony/colonyMembership'
import type { Translate } from '../Translate'
import { toast } from '../toast'

const flag = (email: string) => `quorvane_domain_captured_${email}`

/** Whether this browser session has asked for them already. */
export const hasJoinedByDomain = ({ email }: CurrentUser): boolean => sessionStorage.getItem(flag(email)) === 'true'

/** Joins the colonies that take in everybody of the user's mail domain, and says so in `notice`. */
export async function joinByDomain(user: CurrentUser, t: Translate, notice: KnownText, duration?: number): Promise<boolean> {
  if (!user.email.includes('@')) return false
  sessionStorage.setItem(flag(user.email), 'true')
  const joined = await colonyMembership.checkAndAutoJoinSSO(user.email, user)
  if (joined.length === 0) return false
  toast.success(t(notice, { colonies: joined.map(({ name }) => name).join(', ') }), { duration })
  return true
}
