/*
 * Lists the invites of a colony and, depending on rights, offers to create one or to pause and
 * resume them. The colony's own code comes with the colony and is drawn first, while the other
 * invites come from `useInvites`, which also revokes them. A created invite is put straight into
 * that loaded list, so it shows without another loading.
 */
import { Link2, Pause, Play, Plus } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { useOwnRights } from '@/core/ownRights'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { EmptyState } from '@/ui/page/EmptyState'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { PausedNotice } from '../../invites/PausedNotice'
import { useInvitePause } from '../../invites/useInvitePause'
import { useInvites } from '../../invites/useInvites'
import { useTranslation } from '../texts'
import { CreateInviteDialog } from './CreateInviteDialog'
import { InviteRow, StandingInviteRow } from './InviteRow'

/** Every link that leads into the colony. */
export default function ColonyInvitesSection({ activeColony: colony }: SectionProps) {
  const { t } = useTranslation()
  // Decides which buttons appear: 'manageColony' brings the pause button, 'invite' the create
  // button and the hint.
  const may = useOwnRights()
  // A new invite goes to the end of this list after any entry with its id is taken out, so [a, b]
  // and an arriving b still give [a, b], with b once.
  const invites = useInvites(colony.id)
  // The button saves the opposite of `pause.isPaused`, so it stays disabled until `isKnown`;
  // toggling a state that has not arrived could save the wrong one.
  const { pause, isKnown, isSaving, problem, save } = useInvitePause(colony.id)
  const [isCreating, setIsCreating] = useState(false)

  // An empty loaded list isn't yet an empty page: the note that there are no invites is withheld
  // if the colony has its own code, since that row is then in view.
  return (
    <div className="max-w-3xl">
      <SettingsSection
        title={t('Invites')}
        hint={may('invite') && t('Create an invite link anyone can use to join, or invite friends directly.')}
        action={
          <div className="flex flex-wrap gap-2">
            {may('manageColony') && (
              <Button
                type="button"
                variant="secondary"
                size="sm"
                disabled={!isKnown}
                loading={isSaving}
                onClick={() => save({ isPaused: !pause.isPaused })}
              >
                {pause.isPaused ? <Play aria-hidden /> : <Pause aria-hidden />}
                {t(pause.isPaused ? 'Resume Invites' : 'Pause Invites')}
              </Button>
            )}
            {may('invite') && (
              <Button type="button" size="sm" onClick={() => setIsCreating(true)}>
                <Plus aria-hidden />
                {t('Create Invite Link')}
              </Button>
            )}
          </div>
        }
      >
        <FormProblem text={problem} />
        <PausedNotice pause={pause} />
        <FormProblem text={invites.revokeProblem} />
        {colony.inviteCode && (
          <ul className="mt-3">
            <StandingInviteRow name={colony.name} code={colony.inviteCode} />
          </ul>
        )}
        {invites.list.length > 0 ? (
          <LongList items={invites.list}>{(invite) => <InviteRow invite={invite} onRevoke={() => invites.revoke(invite)} />}</LongList>
        ) : (
          <EmptyList arrival={invites.arrival} onRetry={invites.refetch}>
            {!colony.inviteCode && <EmptyState compact icon={<Link2 aria-hidden />} title={t('Belum ada undangan')} />}
          </EmptyList>
        )}
      </SettingsSection>
      <CreateInviteDialog
        colonyId={colony.id}
        isOpen={isCreating}
        onClose={() => setIsCreating(false)}
        onCreated={(invite) => invites.setList((list) => [...list.filter(({ id }) => id !== invite.id), invite])}
      />
    </div>
  )
}
