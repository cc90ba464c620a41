import type { AuthSession } from '@/core/session/useAuthSession'
import { useLayoutProps } from './bundles/useLayoutProps'
import { useWhereaboutsOf } from './bundles/useWhereaboutsOf'
import { useControllerState } from './useControllerState'

/** Who is here and where, for every feature; and what the regions of the screen show of it. */
export function useAppController(session: AuthSession) {
  const state = useControllerState(session)
  return { ownRights: state.ownRights, whereabouts: useWhereaboutsOf(state), layout: useLayoutProps(state) }
}
