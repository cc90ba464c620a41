import { useState } from 'react'
import type { PauseState } from '@/core/records'
import { loadInvitePause, saveInvitePause } from '@/core/services/invitePause'
import { useLoad } from '@/core/useLoad'
import { useRequest } from '@/ui/forms/useRequest'
import { useTranslation } from '../texts'

export type InvitePause = ReturnType<typeof useInvitePause>

const neverPaused: PauseState = { isPaused: false, pauseDuration: '2 hours', pauseDMs: false }

/** Whether a colony takes in new people, as the service says it: wherever it is shown, it is the same. */
export function useInvitePause(colonyId: string) {
  const { t } = useTranslation()
  const [state, setState] = useState<PauseState | null>(null)
  const saving = useRequest()

  useLoad(colonyId, async (isCurrent) => {
    const answer = await loadInvitePause(colonyId)
    if (!isCurrent()) return
    if (answer) setState(answer)
    else saving.setProblem(t('Tidak diketahui apakah undangan sedang dijeda.'))
  })

  return {
    pause: state ?? neverPaused,
    /** Until then nobody knows whether invites are paused. */
    isKnown: state !== null,
    isSaving: saving.isRunning,
    problem: saving.problem,
    /** Answers whether it holds now. */
    async save(changes: Partial<PauseState>): Promise<boolean> {
      const next = { ...neverPaused, ...state, ...changes }
      const answer = await saving.ask(() => saveInvitePause(colonyId, next), t('Jeda undangan gagal disimpan.'))
      if (answer) setState(answer)
      return answer !== null
    },
  }
}
