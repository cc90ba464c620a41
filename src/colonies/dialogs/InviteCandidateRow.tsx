/*
 * Draws one person of the invite list, with a button while they can be invited and a short text
 * once they are a member or have an invitation. The row decides nothing itself: its standing and
 * progress come from the list's owner.
 */
import { Check } from 'lucide-react'
import { Button } from '@/ui/Button'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../texts'
import type { Candidate } from './inviteCandidates'

/**
 * Only 'open' gets the button. 'member' and 'invited' share the quiet text, and the check mark is
 * for members alone.
 */
export type Standing = 'member' | 'invited' | 'open'

type InviteCandidateRowProps = {
  person: Candidate
  standing: Standing
  /**
   * True for the row whose invitation is on its way, which shows the spinner.
   */
  isInviting: boolean
  /**
   * True for all rows while an invitation is running, so that a second one can't be started from
   * the list.
   */
  isOff: boolean
  onInvite(person: Candidate): void
}

export function InviteCandidateRow({ person, standing, isInviting, isOff, onInvite }: InviteCandidateRowProps) {
  const { t } = useTranslation()
  const { name, username, avatar, status } = person
  return (
    <li className="flex h-12 items-center gap-3 rounded-lg px-2 [--face-ring:var(--card)] hover:bg-hover pointer-coarse:h-13">
      <UserAvatar name={name} imageUrl={avatar} size={36} status={status} showStatus />
      <span className="min-w-0 flex-1">
        <span className="block truncate text-sm font-medium">{name}</span>
        {username && <span className="block truncate text-xs text-quiet">@{username}</span>}
      </span>
      {standing === 'open' ? (
        <Button
          type="button"
          variant="secondary"
          size="sm"
          aria-label={`${t('Undang')} ${name}`}
          disabled={isOff}
          loading={isInviting}
          onClick={() => onInvite(person)}
        >
          {t('Undang')}
        </Button>
      ) : (
        <span className="flex items-center gap-1 pr-1 text-xs font-medium text-quiet">
          {standing === 'member' && <Check aria-hidden className="size-3.5" />}
          <span>{t(standing === 'member' ? 'Member' : 'Terkirim 📩')}</span>
        </span>
      )}
    </li>
  )
}
