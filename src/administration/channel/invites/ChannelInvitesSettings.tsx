/*
 * Shows a channel's active colony invites and the controls for pausing, sharing and revoking them.
 * The invite list comes from one hook and the pause state from another, both keyed by the same
 * colony id. When no invite is active, a record built from the colony's own code takes the place
 * of the newest one, both in the table and in the share dialog. A link made in the dialog goes
 * through `make`, which puts it at the head of the list, so the dialog then shows the new code.
 */
import { CirclePause, Link2 } from 'lucide-react'
import { useState } from 'react'
import { useOwnRights } from '@/core/ownRights'
import type { Channel, Invite } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { EmptyList } from '@/ui/lists/EmptyList'
import { EmptyState } from '@/ui/page/EmptyState'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { timeAgo } from '@/ui/translation/dates'
import { activeInvites } from '../../invites/activeInvites'
import { PauseDialog } from '../../invites/PauseDialog'
import { PausedNotice } from '../../invites/PausedNotice'
import { useInvitePause } from '../../invites/useInvitePause'
import { useInvites } from '../../invites/useInvites'
import { useTranslation } from '../texts'
import { InviteFriendsDialog } from './InviteFriendsDialog'
import { InviteTable } from './InviteTable'
import { expiryOf } from './inviteExpiry'
import type { LinkTerms } from './ShareLink'

/** The invites of the channel's colony. */
export function ChannelInvitesSettings({ channel }: { channel: Channel }) {
  const { t } = useTranslation()
  const may = useOwnRights()
  const { activeColony: colony } = useWhereabouts()
  // The active colony wins over the channel's own reference; with neither, the id is an empty
  // string, because both hooks below run on every render and need a string.
  const colonyId = colony?.id ?? channel.colonyId ?? ''
  const invites = useInvites(colonyId)
  // One value for both dialogs, so they can't be open together. `close` serves either of them.
  const [dialog, setDialog] = useState<'pause' | 'invite' | null>(null)
  // The second argument is true only while the pause dialog is open.
  const invitePause = useInvitePause(colonyId, dialog === 'pause')
  const { pause } = invitePause
  const close = () => setDialog(null)

  // Shaped like an invite so that the table and the dialog need no special case for the colony's
  // code. `expiresAt: null` reads as never expiring and `maxUses: 0` as no limit on uses. Without
  // a colony code the table gives way to the empty state, and the dialog leaves out its link part.
  const standing: Invite = {
    id: 'standing',
    colonyId,
    code: colony?.inviteCode ?? '',
    inviterName: colony?.name ?? 'Server',
    uses: 0,
    maxUses: 0,
    expiresAt: null,
    createdAt: '',
  }
  const active = activeInvites(invites.list)
  // The default applies only when `active` is empty. The first entry is taken as the newest, which
  // is why `make` puts new invites in front.
  const [newest = standing] = active
  const openPause = () => {
    invitePause.refetch() // another administrator may have changed it
    setDialog('pause')
  }
  const openInvitation = () => {
    invites.refetch() // somebody may have used up the newest link meanwhile
    setDialog('invite')
  }

  // `expiryOf` runs here, at the moment of the request, so the lifetime counts from when the link
  // is made and not from when the choice was picked. The reply is returned even when refused, so
  // that `ShareLink` can handle the failure.
  const make = async ({ lasting, maxUses }: LinkTerms) => {
    const invite = await coloniesApi.createInvite(colonyId, { maxUses, expiresAt: expiryOf(lasting) })
    // A refusal leaves the list alone. Filtering by id first keeps the invite from appearing twice
    // if the list already holds it, for example after a refetch.
    if (!isRefused(invite)) invites.setList((list) => [invite, ...list.filter(({ id }) => id !== invite.id)])
    return invite
  }

  // The expiry text joins up to two sentences, and `filter(Boolean)` drops those that don't apply.
  // An invite with a date, `maxUses` 10 and `uses` 3 gets its date and 7 remaining uses; one with
  // no date but a limit gets only the count, since "never expires" is kept for links without
  // either limit. The standing invite is rendered without `onRevoke`, which removes its revoke
  // button.
  return (
    <div className="max-w-3xl">
      <SettingsSection
        title={t('Invites')}
        hint={
          may('invite') && (
            <>
              {t("The colony's own link can't be revoked. You can revoke any other shown here or")}{' '}
              <Button type="button" variant="link" className="h-auto p-0" onClick={openInvitation}>
                {t('create one.')}
              </Button>
            </>
          )
        }
        action={
          may('manageColony') && (
            <Button
              type="button"
              variant="secondary"
              size="sm"
              disabled={!invitePause.isKnown}
              className={pause.isPaused ? 'bg-warn-tint text-warn-text' : 'bg-danger-tint text-danger-text'}
              onClick={openPause}
            >
              <CirclePause aria-hidden />
              {pause.isPaused ? t('Invites Paused ({{duration}})', { duration: t(pause.pauseDuration) }) : t('Pause Invites')}
            </Button>
          )
        }
      >
        {dialog !== 'pause' && <FormProblem text={invitePause.problem} />}
        <PausedNotice pause={pause} />
        <FormProblem text={invites.revokeProblem} />
        <div className="mt-4">
          {active.length > 0 ? (
            <InviteTable invites={active} onRevoke={invites.revoke} />
          ) : (
            <EmptyList arrival={invites.arrival} onRetry={invites.refetch}>
              {standing.code ? (
                <InviteTable invites={[standing]} />
              ) : (
                <EmptyState compact icon={<Link2 aria-hidden />} title={t('Belum ada undangan')} />
              )}
            </EmptyList>
          )}
        </div>
      </SettingsSection>
      <PauseDialog invitePause={invitePause} isOpen={dialog === 'pause'} onClose={close} />
      <InviteFriendsDialog
        colony={colony}
        isOpen={dialog === 'invite'}
        onClose={close}
        code={newest.code}
        expiry={[
          newest.expiresAt
            ? t('Your invite link expires {{time}}.', { time: timeAgo(newest.expiresAt, t) })
            : newest.maxUses === 0 && t('Your invite link never expires.'),
          newest.maxUses > 0 && t('Tautan ini bisa dipakai {{count}} kali lagi.', { count: newest.maxUses - newest.uses }),
        ]
          .filter(Boolean)
          .join(' ')}
        onMake={make}
      />
    </div>
  )
}
