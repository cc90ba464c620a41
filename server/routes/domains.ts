import { resolveTxt } from 'node:dns/promises'
import { mailDomain } from '../accounts'
import { complete, name } from '../fields'
import { Refusal } from '../refusal'
import type { Service } from '../Service'

export function domainRoutes({ routes, store, rights, colonies, joining }: Service): void {
  /**
   * Each domain is verified for itself, by the colony's token in its name records. The one in which this service gives
   * everybody an address has none: it is its administrators', for colonies of their own.
   */
  routes.post('/v1/colony/colonies/:id/verify-domain', async ({ me, params, body }) => {
    const { domain } = complete(body, { domain: name(253) })
    const { ownerId, domainVerificationToken: token = '' } = rights.colony(me, params.id, 'manageColony')
    const verified = domain.toLowerCase().replace(/^@/, '')
    const isOurs = verified === mailDomain && me.platformRole === 'ADMIN' && ownerId === me.id
    if (!isOurs && (token === '' || !(await isNamed(verified, token)))) {
      throw new Refusal(422, `Token verifikasi belum ditemukan di catatan TXT ${verified}.`)
    }
    return store.transaction(() => {
      const colony = rights.colony(me, params.id, 'manageColony')
      const verifiedDomains = [...new Set([...(colony.verifiedDomains ?? []), verified])]
      colonies.change(me, colony, { verifiedDomains, domainVerified: true })
      return { success: true, token }
    })
  })

  routes.post('/v1/colony/sso/auto-join', ({ me }) => ({
    success: true,
    joinedColonies: joining.joinByDomain(me).map((colony) => colonies.answer(colony, me.id)),
  }))
}

async function isNamed(domain: string, token: string): Promise<boolean> {
  const records = await Promise.all([domain, `_quorvane.${domain}`].map((host) => resolveTxt(host).catch(() => [])))
  return records.flat().some((parts) => parts.join('').includes(token))
}
