/*
 * Adds accounts to the store, from a fixed development list or from a name that somebody typed.
 * Both ways end in openAccount, which fills in defaults, stores the row and then passes it to
 * welcomeToDemo. The store has to be ready first, since a free username is looked up there.
 */
import { welcomeToDemo } from './demo/welcomeToDemo'
import { newId } from './ids'
import type { Account } from './store/rows'
import type { Store } from './store/Store'

export const mailDomain = 'quorvane.test'

const developmentAccounts = [
  { id: 'usr_dev_agent_1', firstName: 'AI Agent', lastName: 'Alpha', username: 'agent_alpha', platformRole: 'MEMBER' },
  { id: 'usr_dev_agent_2', firstName: 'AI Agent', lastName: 'Beta', username: 'agent_beta', platformRole: 'MEMBER' },
  { id: 'usr_dev_admin', firstName: 'Dev', lastName: 'Admin', username: 'dev_admin', platformRole: 'ADMIN' },
] as const
export const isDevelopmentAccount = (id: string): boolean => developmentAccounts.some((account) => account.id === id)

type Person = Pick<Account, 'firstName' | 'lastName' | 'username'> & Partial<Account>

/** A person whose address the identity provider vouches for. The demo community takes everybody in. */
function openAccount(store: Store, person: Person): Account {
  const createdAt = new Date().toISOString()
  // The spread comes last, so a person's own fields win: the development entries keep their fixed
  // ids, and dev_admin stays ADMIN.
  const account = store.accounts.add({
    id: newId('usr'),
    email: `${person.username}@${mailDomain}`,
    platformRole: 'MEMBER',
    picture: null,
    emailVerified: true,
    createdAt,
    ...person,
  })
  welcomeToDemo(store, account)
  return account
}

export function openDevelopmentAccounts(store: Store): void {
  for (const account of developmentAccounts) openAccount(store, account)
}

/** Somebody who typed their name on the identity page. */
export function openNamedAccount(store: Store, typed: string): Account {
  const [firstName = '', ...others] = typed.trim().split(/\s+/)
  const plain = typed
    .normalize('NFKD')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_+|_+$/g, '')
    .slice(0, 26)
  // "Al" gives "al", which is under three characters and becomes "orang_al".
  const wanted = plain.length >= 3 ? plain : `orang_${plain}`
  let username = wanted
  // Counts up from 2 until no account has the name: budi, budi_2, budi_3.
  for (let count = 2; store.accounts.first({ username }); count += 1) username = `${wanted}_${count}`
  return openAccount(store, { firstName, lastName: others.join(' '), username })
}
