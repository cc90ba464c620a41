import { apiClient, apiPath } from '../http'
import type { PauseState } from '../records'
import { holds, type Refused, refused, write } from './answers'

const pathOf = (colonyId: string) => apiPath`/v1/colony/colonies/${colonyId}/pause-invites`

/** Null when no answer came. */
export async function loadInvitePause(colonyId: string): Promise<PauseState | null> {
  const answer = await apiClient.get(pathOf(colonyId))
  return holds<PauseState>(answer, 'isPaused') ? answer : null
}

/** Invites are paused only once the service has said so. */
export async function saveInvitePause(colonyId: string, pause: PauseState): Promise<PauseState | Refused> {
  const { refusal, answer } = await write('POST', pathOf(colonyId), pause)
  return refusal ?? (holds<PauseState>(answer, 'isPaused') ? answer : refused())
}
