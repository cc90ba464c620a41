/*
 * Loads a colony's invites as a service list and adds a way to revoke one of them. A revoked
 * invite leaves the list on this side after the service has agreed, without loading the list
 * again. Loading and revoking go through separate hooks, so a failed revocation is reported as
 * `revokeProblem`, apart from whatever the list itself reports.
 */
import type { Invite } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useRequest } from '@/ui/forms/useRequest'
import { useServiceList } from '@/ui/lists/useServiceList'
import { useTranslation } from '../texts'

/** The invites of a colony, wherever they are listed. */
export function useInvites(colonyId: string) {
  const { t } = useTranslation()
  const invites = useServiceList(colonyId, () => coloniesApi.loadInvites(colonyId))
  const revoking = useRequest({ sideBySide: true })

  // The id goes to the service, while the code is there for the message the reader sees if it
  // fails.
  const revoke = async ({ id, code }: Invite) => {
    const request = () => coloniesApi.revokeInvite(colonyId, id)
    // The list changes only after a truthy answer. On a failed request the invite stays listed,
    // since it may still let people in.
    if (await revoking.ask(request, t('Undangan {{code}} gagal dibatalkan.', { code }))) {
      // The updater filters the list as it stands when the answer arrives, not as it was at the
      // click, so another change made in between isn't undone.
      invites.setList((list) => list.filter((invite) => invite.id !== id))
    }
  }
  // The list's own fields are passed on whole; `revoke` and `revokeProblem` come after the spread
  // and would win over fields of the same name.
  return { ...invites, revoke, revokeProblem: revoking.problem }
}
