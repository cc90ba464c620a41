import type { Invite } from '@/core/records'

const letsIn = ({ uses, maxUses, expiresAt }: Invite, now: number): boolean =>
  !(maxUses > 0 && uses >= maxUses) && !(expiresAt && Date.parse(expiresAt) <= now)

/** Those that still let somebody in, the newest first. */
export const activeInvites = (invites: Invite[], now = Date.now()): Invite[] =>
  invites.filter((invite) => letsIn(invite, now)).sort((a, b) => (a.createdAt < b.createdAt ? 1 : -1))
