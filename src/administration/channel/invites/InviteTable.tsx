/*
 * Renders invites as a table in which a click on a code copies its full address. Whether rows can
 * be revoked depends on the caller passing `onRevoke`; the table itself changes no invite and only
 * hands the chosen one back. The copy hook offers a single flag for the whole table, so the
 * component also remembers which code was copied last to put the tick in the right row.
 */
import { Check, X } from 'lucide-react'
import { useState } from 'react'
import type { Invite } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useCopied } from '@/ui/useCopied'
import { inviteAddress } from '../../invites/inviteAddress'
import { inviteCountdown } from '../../invites/inviteCountdown'
import { useTranslation } from '../texts'

type InviteTableProps = {
  /**
   * Rendered in the order given; the table neither sorts nor filters, and uses the ids as row
   * keys.
   */
  invites: Invite[]
  /** The colony's standing code can't be revoked, and nobody counts who joins with it. */
  onRevoke?(invite: Invite): void
}

const cell = 'py-2 pr-4 last:pr-0'
/**
 * Hides a column on narrow screens. The header and the body cell of a column must both carry it,
 * or the remaining cells would slip under the wrong titles.
 */
const wide = 'hidden sm:table-cell'

/**
 * `onRevoke` decides two things: with it, a row shows its use count and a revoke button; without
 * it, a dash and an empty last cell.
 */
export function InviteTable({ invites, onRevoke }: InviteTableProps) {
  const { t } = useTranslation()
  const { isCopied, copy } = useCopied()
  // Compared with each row's code while `isCopied` holds. Without it, one copy would put a tick in
  // every row.
  const [copiedCode, setCopiedCode] = useState('')
  // The address goes to the clipboard, but the bare code is remembered, since that is what the
  // rows are compared by.
  const take = (code: string) => {
    copy(inviteAddress(code))
    setCopiedCode(code)
  }
  // No date means the invite never ends. With a date, a countdown of null or undefined is what
  // turns into "Expired".
  const expiry = ({ expiresAt }: Invite) => (expiresAt ? (inviteCountdown(expiresAt) ?? t('Expired')) : t('Never'))

  // The `aria-live` span stays in place while only the tick inside it comes and goes, so that
  // screen readers notice the change. The revoke button is transparent until its row is hovered or
  // holds the focus; touch devices have no hover, so there it is always visible.
  return (
    <table className="w-full text-left text-sm">
      <thead className="border-b border-line text-xs text-quiet">
        <tr>
          {(['Inviter', 'Invite Code'] as const).map((title) => (
            <th key={title} className={`${cell} font-semibold`}>
              {t(title)}
            </th>
          ))}
          <th className={`${cell} ${wide} font-semibold`}>{t('Uses')}</th>
          <th className={`${cell} font-semibold`}>{t('Expires')}</th>
          <th className={`${cell} ${wide} font-semibold`}>{t('Roles')}</th>
          <th className={cell}>
            <span className="sr-only">{t('Tindakan')}</span>
          </th>
        </tr>
      </thead>
      <tbody>
        {invites.map((invite) => (
          <tr key={invite.id} className="group border-b border-line last:border-0">
            <td className={cell}>
              <span className="flex items-center gap-2">
                <UserAvatar name={invite.inviterName || 'User'} size={24} />
                <span className="line-clamp-2 max-w-24 font-medium break-words sm:max-w-40">{invite.inviterName || 'User'}</span>
              </span>
            </td>
            <td className={cell}>
              <button
                type="button"
                title={t('Salin Tautan Undangan')}
                className="flex items-center gap-1.5 rounded-sm font-mono text-xs hover:underline pointer-coarse:min-h-11"
                onClick={() => take(invite.code)}
              >
                <span className="max-w-28 truncate">{invite.code}</span>
                <span aria-live="polite">
                  {isCopied && copiedCode === invite.code && <Check aria-label={t('Tersalin!')} className="size-3.5 text-ok-text" />}
                </span>
              </button>
            </td>
            <td className={`${cell} ${wide} tabular-nums`}>{onRevoke ? invite.uses : '–'}</td>
            <td className={`${cell} whitespace-nowrap tabular-nums`}>{expiry(invite)}</td>
            <td className={`${cell} ${wide} text-quiet`}>@everyone</td>
            <td className={`${cell} w-8`}>
              {onRevoke && (
                <IconButton
                  icon={X}
                  label={`${t('Batalkan Undangan (Revoke)')}: ${invite.code}`}
                  className="text-danger-text opacity-0 group-focus-within:opacity-100 group-hover:opacity-100 pointer-coarse:opacity-100"
                  onClick={() => onRevoke(invite)}
                />
              )}
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  )
}
