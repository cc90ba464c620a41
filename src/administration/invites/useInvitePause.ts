import { useEffect, useState } from 'react'
import type { PauseState } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { changeInvitePause, loadInvitePause } from '@/core/services/invitePause'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useRequest } from '@/ui/forms/useRequest'
import { useTranslation } from '../texts'

export type InvitePause = ReturnType<typeof useInvitePause>

const neverPaused: PauseState = { isPaused: false, pauseDuration: '2 hours', pauseDMs: false }

/**
 * Whether a colony takes in new people, as the service says it: wherever it is shown, it is the same. `isOpen` tells of the
 * form that changes it.
 */
export function useInvitePause(colonyId: string, isOpen = true) {
  const { t } = useTranslation()
  const [state, setState] = useState<PauseState | null>(null)
  const [rounds, setRounds] = useState(0)
  const saving = useRequest({ isOpen })

  useLoad(occasionOf(colonyId, rounds), async (isCurrent) => {
    const answer = await loadInvitePause(colonyId)
    if (!isCurrent()) return
    saving.setProblem(isRefused(answer) ? t('Tidak diketahui apakah undangan sedang dijeda.') : '')
    if (!isRefused(answer)) setState(answer)
  })

  const endsAt = state?.endsAt
  useEffect(() => {
    if (!endsAt) return
    const timer = setTimeout(() => setRounds((count) => count + 1), Date.parse(endsAt) - Date.now())
    return () => clearTimeout(timer)
  }, [endsAt])

  return {
    pause: state ?? neverPaused,
    /** Until then nobody knows whether invites are paused. */
    isKnown: state !== null,
    isSaving: saving.isRunning,
    problem: saving.problem,
    refetch: () => setRounds((count) => count + 1),
    /** Answers whether it holds now, and the form that asked can close. */
    async save(changes: Partial<PauseState>): Promise<boolean> {
      const answer = await saving.ask(() => changeInvitePause(colonyId, changes), t('Jeda undangan gagal disimpan.'))
      if (answer) setState(answer)
      return answer !== null && saving.isStillOpen()
    },
  }
}
