const restingTime = 14 * 24 * 60 * 60 * 1000

/** Stands for a username where none was chosen. */
export const usernameFrom = (email: string): string =>
  (email.split('@')[0] ?? '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_|_$/g, '')
    .slice(0, 32)

export const mayChangeUsername = (lastChangedAt = '', now = Date.now()): boolean => !(Date.parse(lastChangedAt) + restingTime > now)

/** Enough to know one's own address by, not enough for whoever looks over the shoulder. */
export function maskEmail(email: string): string {
  const [name = '', domain] = email.split('@')
  return domain ? `${name.slice(0, 2)}${'•'.repeat(10)}@${domain}` : email
}

export const maskPhone = (phone: string): string => (phone.length > 4 ? `${'•'.repeat(12)}${phone.slice(-4)}` : phone)
