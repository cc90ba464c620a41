/*
 * Draws the rows of the invite list. Both kinds go through `Row`, which sets the layout and brings
 * the copy button, and they differ in the mark, name, expiry and uses they pass in. Only
 * `InviteRow` adds a button to revoke, as the child of `Row`, and leaves the act itself to the
 * parent.
 */
import { Star, Trash2 } from 'lucide-react'
import type { ReactNode } from 'react'
import type { Invite } from '@/core/records'
import { CopyIconButton } from '@/ui/CopyIconButton'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Tag } from '@/ui/Tag'
import { showDate } from '@/ui/translation/dates'
import { inviteAddress } from '../../invites/inviteAddress'
import { useTranslation } from '../texts'

/**
 * `expiry` and `uses` arrive as finished text, so `Row` needs to know nothing of dates or limits.
 */
type RowProps = { mark: ReactNode; name: ReactNode; code: string; expiry: string; uses: string; children?: ReactNode }

/**
 * The button column has a fixed width, so the rows line up even without `children`. What gets
 * copied is the address made from `code`, not the bare code on show.
 */
function Row({ mark, name, code, expiry, uses, children }: RowProps) {
  const { t } = useTranslation()
  return (
    <li className="flex lazy-13 items-center gap-3 border-b border-line py-1.5">
      {mark}
      <div className="min-w-0 flex-1">
        <p className="flex flex-wrap items-center gap-x-2 text-sm font-medium">{name}</p>
        <p className="truncate font-mono text-xs/4.5 text-quiet">{code}</p>
      </div>
      <p className="shrink-0 text-right text-xs/4.5 text-quiet tabular-nums">
        <span>{`${uses} ${t('uses')}`}</span>
        <br />
        <span>{expiry}</span>
      </p>
      <div className="flex w-17 shrink-0 gap-1">
        <CopyIconButton text={inviteAddress(code)} label={`${t('Salin Tautan Undangan')}: ${code}`} />
        {children}
      </div>
    </li>
  )
}

/** The colony's own code, which never expires. */
export function StandingInviteRow({ name, code }: { name: string; code: string }) {
  // No child is passed, so this row can be copied but not revoked, and its '∞' is fixed text, not
  // a count.
  const { t } = useTranslation()
  return (
    <Row
      mark={
        <span className="grid size-7 shrink-0 place-items-center rounded-full bg-tint text-link">
          <Star aria-hidden className="size-4" strokeWidth={1.75} />
        </span>
      }
      name={
        <>
          <span className="max-w-full truncate">{name}</span>
          <Tag className="bg-tint text-link">{t('Tautan Colony')}</Tag>
        </>
      }
      code={code}
      expiry={t('Tidak kedaluwarsa')}
      uses="∞"
    />
  )
}

export function InviteRow({ invite, onRevoke }: { invite: Invite; onRevoke(): void }) {
  const { t } = useTranslation()
  // A `maxUses` of 0 means no limit: 3 uses read '3 / ∞' with 0 and '3 / 10' with 10. A missing
  // `expiresAt` reads as never expiring, and a missing `inviterName` as 'Anda', with 'Member' for
  // the avatar.
  const { inviterName, code, uses, maxUses, expiresAt } = invite
  return (
    <Row
      mark={<UserAvatar name={inviterName || 'Member'} size={28} />}
      name={<span className="max-w-full truncate">{inviterName || t('Anda')}</span>}
      code={code}
      expiry={expiresAt ? t('Sampai {{date}}', { date: showDate(expiresAt, 'D MMM YYYY', t) }) : t('Tidak kedaluwarsa')}
      uses={`${uses} / ${maxUses > 0 ? maxUses : '∞'}`}
    >
      <IconButton
        icon={Trash2}
        label={`${t('Batalkan Undangan (Revoke)')}: ${code}`}
        className="text-danger-text hover:bg-danger-tint hover:text-danger-text"
        onClick={onRevoke}
      />
    </Row>
  )
}
