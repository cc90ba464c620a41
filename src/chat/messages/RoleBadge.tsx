/*
 * Turns a role into a coloured tag with an icon, or into nothing when looks has no entry for it. A
 * roleLabel changes only the word: 'admin' with another label keeps the shield and the danger
 * colours, and a label without a known role shows nothing. An empty roleLabel still replaces the
 * usual word, since ?? falls back only on null or undefined.
 */
import { Bot, Crown, type LucideIcon, Shield } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { entryOf } from '@/core/shapes'
import { Tag } from '@/ui/Tag'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../texts'

type Look = { label: KnownText; icon: LucideIcon; className: string }

const looks: Partial<Record<string, Look>> = {
  owner: { label: 'Pemilik', icon: Crown, className: 'bg-warn-tint text-warn-text' },
  admin: { label: 'Admin', icon: Shield, className: 'bg-danger-tint text-danger-text' },
  bot: { label: 'Bot', icon: Bot, className: 'bg-indigo-500/18 text-[color-mix(in_oklab,var(--color-indigo-500)_56%,var(--foreground))]' },
}

type RoleBadgeProps = {
  role?: string
  /** Takes the place of the usual word. */
  roleLabel?: string
}

/** Nothing for people without a special standing. */
export function RoleBadge({ role = '', roleLabel }: RoleBadgeProps) {
  const { t } = useTranslation()
  const look = entryOf(looks, role)
  if (!look) return null
  return (
    <Tag data-slot="role-badge" className={look.className}>
      <look.icon aria-hidden />
      <span>{translateIfKnown(roleLabel ?? look.label, t)}</span>
    </Tag>
  )
}
