/*
 * Shows up to two badges for a user, one for the ADMIN role and one for a verified mail address.
 * Both can appear together, administrator first.
 */
import { BadgeCheck, type LucideIcon, ShieldCheck } from 'lucide-react'
import type { CurrentUser } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../texts'

export function OwnBadges({ user }: { user: CurrentUser }) {
  const { t } = useTranslation()
  // Leaves out the list altogether when it would be empty. A new badge needs its condition here
  // too, or it stays hidden for users without the other two.
  if (user.platformRole !== 'ADMIN' && !user.emailVerified) return null
  return (
    <ul className="flex gap-1.5">
      {user.platformRole === 'ADMIN' && (
        <Badge icon={ShieldCheck} label={t('Pengembang / Administrator Quorvane')} tone="bg-warn-tint text-warn-text" />
      )}
      {user.emailVerified && <Badge icon={BadgeCheck} label={t('Email Terverifikasi')} tone="bg-tint text-link" />}
    </ul>
  )
}

/**
 * The icon is hidden from screen readers, so the label is given to the span as well as to the
 * tooltip.
 */
const Badge = ({ icon: Icon, label, tone }: { icon: LucideIcon; label: string; tone: string }) => (
  <li>
    <Tooltip label={label}>
      <span role="img" aria-label={label} className={mergeClassNames('grid size-6 place-items-center rounded-md', tone)}>
        <Icon aria-hidden className="size-3.5" />
      </span>
    </Tooltip>
  </li>
)
