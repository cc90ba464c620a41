import { apiPath } from '../http'
import type { PauseState } from '../records'
import { holds, isRefused, loadLatest, type Refused, refused, write } from './answers'
import { saveOverLatest } from './saveOverLatest'

const pathOf = (colonyId: string) => apiPath`/v1/colony/colonies/${colonyId}/pause-invites`

const isPause = (answer: unknown): answer is PauseState => holds<PauseState>(answer, 'isPaused')

export const loadInvitePause = (colonyId: string): Promise<PauseState | Refused> => loadLatest(pathOf(colonyId), isPause)

/** Lays the changes over the state as it is now: others may have paused something meanwhile. It holds once the service has said so. */
export const changeInvitePause = (colonyId: string, changes: Partial<PauseState>): Promise<PauseState | Refused> =>
  saveOverLatest(async () => {
    const latest = await loadInvitePause(colonyId)
    if (isRefused(latest)) return latest
    const { refusal, answer } = await write('POST', pathOf(colonyId), { ...latest, ...changes }, { mayRepeat: true })
    return refusal ?? (isPause(answer) ? answer : refused())
  })
