/*
 * Serves the settings of a colony: onboarding, tag, access, safety, apps, applications to join and
 * the audit log. Changed settings are read through a shape and stored by `colonies.change`, and
 * the answer is taken from the colony that it returns. Changing them takes 'manageColony'; reading
 * access, safety, incidents and the log takes 'administer'. Deciding on applications takes 'kick'
 * and leads into `joining`.
 */
import type { AccessSettings, Application, Onboarding, SafetySettings } from '@/core/records'
import { accessShape, onboardingShape, safetyShape, tagShape } from '../colonyShapes'
import { complete, flag, textsById } from '../fields'
import { fullName } from '../people'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'

/** The settings screens of a colony. What they change is the colony's own record. */
export function colonySettingsRoutes({ routes, store, people, rights, colonies, joining, audit }: Service): void {
  routes.put('/v1/colony/colonies/:id/onboarding', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageColony')
    // Read with `complete`, not `changes`: the sent settings replace the old ones as a whole.
    const onboarding: Onboarding = complete(body, onboardingShape)
    return { onboarding: colonies.change(me, colony, { onboarding }, 'ONBOARDING_UPDATED').onboarding }
  })

  routes.post('/v1/colony/colonies/:id/onboarding/complete', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'belong')
    const { answers, agreedRules } = complete(body, { answers: textsById(20), agreedRules: flag() })
    // Agreement is asked for only where the colony demands it. One without onboarding settings
    // lets everybody through.
    if (colony.onboarding?.requireRulesAgreement && !agreedRules) throw new Refusal(422, 'Setujui dulu aturan colony ini.')
    const member = rights.membership(me.id, colony.id)
    // Doing it again overwrites the earlier answers and the time, which is the server's.
    if (member) store.members.change(member, { onboardedAt: new Date().toISOString(), answers })
    return ok
  })

  routes.get('/v1/colonies/:id/tag', ({ me, params }) => {
    const colony = store.colonies.get(params.id)
    // The tag of a public colony is for everybody, that of another for its members. Outsiders get
    // the same 404 as for a colony that doesn't exist, so they don't learn of it.
    const isSeen = colony && (colony.isPublic || rights.membership(me.id, colony.id))
    if (!isSeen) throw new Refusal(404, 'Colony tidak ditemukan.')
    // No tag yet gives an empty object, not an error.
    return colony.serverTag ?? {}
  })

  routes.put('/v1/colonies/:id/tag', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageColony')
    return { serverTag: colonies.change(me, colony, { serverTag: complete(body, tagShape) }).serverTag }
  })

  routes.get('/v1/colonies/:id/access', ({ me, params }) => rights.colony(me, params.id, 'administer').accessSettings)

  routes.put('/v1/colonies/:id/access', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageColony')
    const accessSettings: AccessSettings = complete(body, accessShape)
    return { accessSettings: colonies.change(me, colony, { accessSettings }).accessSettings }
  })

  routes.get('/v1/colonies/:id/safety', ({ me, params }) => rights.colony(me, params.id, 'administer').safetySettings)

  routes.put('/v1/colonies/:id/safety', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageColony')
    const safetySettings: SafetySettings = complete(body, safetyShape)
    return colonies.change(me, colony, { safetySettings }).safetySettings
  })

  routes.get('/v1/colonies/:id/safety/incidents', ({ me, params }) =>
    store.incidents.history({ colonyId: rights.colony(me, params.id, 'administer').id }),
  )

  routes.delete('/v1/colonies/:id/apps/:appId', ({ me, params }) => {
    const colony = rights.colony(me, params.id, 'manageColony')
    // An app that isn't installed leaves the list as it was, and the answer is the same.
    colonies.change(me, colony, { installedApps: colony.installedApps.filter((app) => app.id !== params.appId) })
    return ok
  })

  // ---------- Applications ----------

  routes.get('/v1/colonies/:id/applications', ({ me, params }) =>
    store.applications
      .find({ colonyId: rights.colony(me, params.id, 'kick').id })
      .flatMap(({ colonyId, ...application }): Application[] =>
        people
          .open([application.userId])
          .map((account) => ({ ...application, userName: fullName(account), userAvatar: people.avatar(account) })),
      ),
  )

  // Both decisions share one handler. The verb makes the path and the name in the audit log, the
  // status goes into the row: 'approve' stores 'approved' and logs 'APPLICATION_APPROVE'.
  for (const [verb, status] of [
    ['approve', 'approved'],
    ['reject', 'rejected'],
  ] as const) {
    routes.post(`/v1/colonies/:id/applications/:applicationId/${verb}`, ({ me, params }) => {
      const colony = rights.colony(me, params.id ?? '', 'kick')
      const application = store.applications.get(params.applicationId ?? '')
      const applicant = application && store.accounts.get(application.userId)
      // The application's id comes from the path, so it must belong to the colony where the
      // caller's right was checked; else a right in one colony would decide for another. A missing
      // application and an applicant without an account get the same answer.
      if (!applicant || application.colonyId !== colony.id) throw forbidden('Permintaan bergabung ini sudah tidak ada.')
      // A decision is final: a second one, also the opposite, ends here and admits nobody twice.
      if (application.status !== 'pending') throw new Refusal(409, 'Permintaan bergabung ini sudah diputuskan.')
      store.applications.change(application, { status })
      // Only an approval makes a member and tells the applicant. A rejection goes straight on to
      // the audit log.
      if (status === 'approved') {
        joining.admit(applicant, colony, me.id)
        colonies.tellOf(colony, applicant.id, 'Permintaan bergabung Anda diterima')
      }
      audit(colony.id, me, `APPLICATION_${verb.toUpperCase()}`, fullName(applicant))
      return ok
    })
  }

  routes.get('/v1/colony/colonies/:id/audit-log', ({ me, params }) =>
    store.auditLog.history({ colonyId: rights.colony(me, params.id, 'administer').id }),
  )
}
