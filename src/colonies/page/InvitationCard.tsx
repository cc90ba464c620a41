import { Check, X } from 'lucide-react'
import type { ServerInvitation } from '@/core/records'
import { Badge } from '@/ui/Badge'
import { Card } from '@/ui/Card'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { showNumber, timeAgo } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import { ColonyCover } from './ColonyCover'

type InvitationCardProps = {
  invitation: ServerInvitation
  /**
   * Puts the accept button into its loading state. Neither this nor isOff touches the reject
   * button, which stays usable while an invitation is being accepted.
   */
  isAccepting: boolean
  /** Another one is being accepted. */
  isOff: boolean
  /** Why the invitation could not be accepted. */
  problem?: string
  onAccept(invitation: ServerInvitation): void
  onReject(invitation: ServerInvitation): void
}

export function InvitationCard({ invitation, isAccepting, isOff, problem, onAccept, onReject }: InvitationCardProps) {
  const { t } = useTranslation()
  // A missing or zero membersCount shows a general label instead of a number, an empty
  // serverDescription gets a fallback sentence, and without createdAt the time and its bullet are
  // dropped.
  const { serverId, serverName, serverDescription, serverIconUrl, membersCount, createdAt } = invitation
  // Without an inviterUsername the name is repeated after the @, so the brackets are not left
  // empty.
  const { inviterName, inviterUsername, inviterAvatar } = invitation
  return (
    <Card className="relative flex min-w-0 flex-col overflow-hidden bg-card">
      <ColonyCover colony={{ id: serverId, name: serverName, iconUrl: serverIconUrl }} />
      <Badge variant="info" className="absolute top-2 right-2 bg-background text-2xs">
        {t('Undangan Masuk')}
      </Badge>
      <div className="flex min-h-0 flex-1 flex-col gap-1.5 px-3 pb-3">
        <h3 className="truncate text-sm font-semibold" title={serverName}>
          {serverName}
        </h3>
        <p className="line-clamp-2 text-xs/4.5 wrap-anywhere text-quiet">{serverDescription || t('Belum ada deskripsi.')}</p>
        <p className="flex items-start gap-1.5 text-xs/4.5 wrap-anywhere text-quiet">
          <UserAvatar name={inviterName} imageUrl={inviterAvatar} size={18} />
          <span className="min-w-0">
            {t('Diundang oleh')} <strong className="font-semibold text-foreground">{inviterName}</strong> (@{inviterUsername || inviterName}
            ){createdAt && ` • ${timeAgo(createdAt, t)}`}
          </span>
        </p>
        <FormProblem isPlain text={problem} />
        <footer className="mt-auto flex items-center gap-2 pt-1.5">
          <span className="min-w-0 flex-1 text-2xs font-medium text-quiet tabular-nums">
            {membersCount ? t('{{count}} Anggota', { count: showNumber(membersCount, t) }) : t('Komunitas Aktif')}
          </span>
          <IconButton icon={X} label={t('Tolak')} variant="secondary" className="rounded-full" onClick={() => onReject(invitation)} />
          <IconButton
            icon={Check}
            label={t('Gabung Colony')}
            variant="default"
            className="rounded-full"
            loading={isAccepting}
            disabled={isOff}
            onClick={() => onAccept(invitation)}
          />
        </footer>
      </div>
    </Card>
  )
}
