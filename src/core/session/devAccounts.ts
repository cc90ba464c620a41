/*
 * Supplies three fixed accounts for signing in on development hosts, and tells from the page's
 * host name whether this is one. `devAccountIndex` turns a word into a position in the list, so
 * the order of the accounts must match its numbers.
 */
import { settings } from '../settings'

const hostName = typeof window === 'undefined' ? '' : window.location.hostname

export const isDevHost = hostName.startsWith('dev.') || hostName.includes('localhost') || hostName.includes('127.0.0.1')

function account(id: string, username: string, names: [first: string, last: string], mark: string, role: string, seed: string) {
  const [firstName, lastName] = names
  const picture = settings.avatarOrigin ? `${settings.avatarOrigin}/7.x/bottts/svg?seed=${seed}` : null
  return {
    id,
    email: `${username}@${settings.devMailDomain}`,
    firstName,
    lastName,
    name: `${firstName} ${lastName} ${mark}`,
    role,
    avatar: picture,
    imageUrl: picture,
  }
}

export const devMockUsers = [
  account('usr_dev_agent_1', 'agent_alpha', ['AI Agent', 'Alpha'], '🤖', 'TESTER', 'agent1'),
  account('usr_dev_agent_2', 'agent_beta', ['AI Agent', 'Beta'], '⚡', 'TESTER', 'agent2'),
  account('usr_dev_admin', 'dev_admin', ['Dev', 'Admin'], '🛡️', 'ADMIN', 'admin'),
] as const

/** Which account `?dev_login=<word>` means. */
export function devAccountIndex(word: string): 0 | 1 | 2 {
  // "beta" gives 1 and "3" gives 2; an unknown word falls back to 0, the first account.
  if (['2', 'agent_2', 'beta'].includes(word)) return 1
  return ['admin', '3'].includes(word) ? 2 : 0
}
