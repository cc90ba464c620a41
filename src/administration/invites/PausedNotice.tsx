/*
 * Shows a status line while `pause.isPaused` is true, with the end time written by `showDate` in
 * the reader's language. Otherwise the component returns false, which React renders as nothing. It
 * has no clock of its own: the line goes when the parent passes a new `pause`, such as the one
 * `useInvitePause` loads once `endsAt` is reached.
 */
import { TriangleAlert } from 'lucide-react'
import type { PauseState } from '@/core/records'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'

/** While invites are paused: what that means, and until when. */
export function PausedNotice({ pause }: { pause: PauseState }) {
  const { t } = useTranslation()
  return (
    pause.isPaused && (
      <p role="status" className="mt-3 flex gap-2 rounded-lg bg-warn-tint px-3 py-2 text-sm text-warn-text">
        <TriangleAlert aria-hidden className="mt-0.5 size-4 shrink-0" />
        <span>{t('Sampai {{time}} tidak ada orang baru yang bisa bergabung.', { time: showDate(pause.endsAt, 'D MMM, HH:mm', t) })}</span>
      </p>
    )
  )
}
