import { holdsDrafts } from '../drafts'
import type { KnownText } from '../KnownText'
import type { Colony, CurrentUser } from '../records'
import { colonyMembership } from '../services/colony/colonyMembership'
import type { Translate } from '../Translate'
import { toast } from '../toast'
import { announce } from '../windowEvents'

const flag = (email: string) => `quorvane_domain_captured_${email}`

/** Whether this browser session has asked for them already. */
export const hasJoinedByDomain = ({ email }: CurrentUser): boolean => sessionStorage.getItem(flag(email)) === 'true'

/** Joins the colonies that take in everybody of the user's mail domain, and says so in `notice`. */
export async function joinByDomain(user: CurrentUser, t: Translate, notice: KnownText, duration?: number): Promise<Colony[]> {
  if (!user.email.includes('@')) return []
  sessionStorage.setItem(flag(user.email), 'true')
  const joined = await colonyMembership.checkAndAutoJoinSSO(user.email, user)
  if (joined.length > 0) {
    toast.success(t(notice, { colonies: joined.map(({ name }) => name).join(', ') }), { duration })
    announce('quorvane_notification_updated') // one tells of each
  }
  return joined
}

const isAtStart = () => window.location.pathname + window.location.search === '/ai'

/**
 * The same right after a sign-in, from which newcomers come into the channel that their colony has for them, unless a link
 * leads elsewhere or they have begun something. Answers whether they have joined any.
 */
export async function arriveByDomain(...asked: Parameters<typeof joinByDomain>): Promise<boolean> {
  const hasNoLink = isAtStart()
  const joined = await joinByDomain(...asked)
  const colony = joined.find(({ defaultChannelId }) => defaultChannelId)
  if (colony?.defaultChannelId && hasNoLink && isAtStart() && !holdsDrafts()) {
    announce('quorvane_jump_to_channel', { colonyId: colony.id, channelId: colony.defaultChannelId, messageId: null })
  }
  return joined.length > 0
}
