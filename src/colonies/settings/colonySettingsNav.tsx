/*
 * Turns a fixed table of sections into the grouped, translated navigation of the settings dialog.
 * The table sets the order and the icons, while the caller's `hasSection` decides which entries
 * remain. The result also serves as a permission list: the dialog renders a page outside the
 * deletion sections only if its id appears here.
 */
import {
  Ban,
  Building2,
  ChartColumn,
  Compass,
  DoorOpen,
  ExternalLink,
  Hexagon,
  LayoutTemplate,
  Link2,
  type LucideIcon,
  Plug,
  ScrollText,
  ShieldCheck,
  ShieldUser,
  Signpost,
  Smile,
  Sticker,
  Tag,
  Users,
  Volume2,
  Zap,
} from 'lucide-react'
import type { ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { SettingsNavGroup } from '@/ui/settings-shell/settingsNav'
import type { Translate } from '@/ui/translation/translate'
import type { ColonySettingsSection } from './settingsSections'

/**
 * Labels are KnownText, still untranslated, because this table is built once at module load,
 * before a translator is at hand.
 */
type Entry = {
  id: ColonySettingsSection
  label: KnownText
  icon: LucideIcon
  iconClassName?: string
  badge?: ReactNode
}
type Group = { key: string; title: KnownText; entries: Entry[] }

/**
 * The trailing exclamation mark makes the size important, so that it wins over a size the
 * surrounding item sets for its icons.
 */
const badge = 'size-3.5! text-quiet'

/**
 * An id listed here without a page behind it does no harm: it is filtered out until `hasSection`
 * accepts it. The key of the first group is also compared below, so renaming it changes that
 * group's title.
 */
const groups: Group[] = [
  {
    key: 'COLONY_SETTINGS',
    title: 'Colony Settings',
    entries: [
      { id: 'profile', label: 'Colony Profile', icon: Hexagon },
      { id: 'colony-tag', label: 'Colony Tag', icon: Tag },
      { id: 'engagement', label: 'Engagement', icon: Zap },
    ],
  },
  {
    key: 'ENTERPRISE',
    title: 'Enterprise',
    entries: [
      {
        id: 'enterprise-sso',
        label: 'SSO & Domain Capture',
        icon: Building2,
        iconClassName: 'text-warn-text',
        badge: <ShieldCheck aria-hidden className={badge} />,
      },
    ],
  },
  {
    key: 'EXPRESSION',
    title: 'Expression',
    entries: [
      { id: 'emoji', label: 'Emoji', icon: Smile },
      { id: 'stickers', label: 'Stickers', icon: Sticker },
      { id: 'soundboard', label: 'Soundboard', icon: Volume2 },
    ],
  },
  {
    key: 'PEOPLE',
    title: 'People',
    entries: [
      { id: 'members', label: 'Members', icon: Users },
      { id: 'roles', label: 'Roles', icon: ShieldUser },
      { id: 'invites', label: 'Invites', icon: Link2 },
      { id: 'access', label: 'Access', icon: DoorOpen },
    ],
  },
  {
    key: 'APPS',
    title: 'Apps',
    entries: [
      { id: 'integrations', label: 'Integrations', icon: Plug },
      { id: 'app-directory', label: 'App Directory', icon: Compass, badge: <ExternalLink aria-hidden className={badge} /> },
    ],
  },
  {
    key: 'MODERATION',
    title: 'Moderation',
    entries: [
      { id: 'safety-setup', label: 'Safety Setup', icon: ShieldCheck },
      { id: 'audit-log', label: 'Audit Log', icon: ScrollText },
      { id: 'bans', label: 'Bans', icon: Ban },
    ],
  },
  {
    key: 'COMMUNITY',
    title: 'Community Overview',
    entries: [
      { id: 'community-overview', label: 'Community Overview', icon: Hexagon },
      { id: 'onboarding', label: 'Onboarding', icon: Signpost },
      { id: 'server-insights', label: 'Colony Insights', icon: ChartColumn },
      { id: 'server-template', label: 'Colony Template', icon: LayoutTemplate },
    ],
  },
]

/** The navigation of a colony's settings, as far as this person is offered it. */
export function buildColonySettingsNav(
  activeColonyName: string,
  hasSection: (section: ColonySettingsSection) => boolean,
  t: Translate,
): SettingsNavGroup[] {
  // The first group bears the colony's name: 'Aurora' gives 'Aurora', while an empty name falls
  // through to the translated 'Colony Settings'. Groups are dropped only after their entries have
  // been filtered, so no heading stands over an empty list.
  return groups
    .map(({ key, title, entries }) => ({
      key,
      title: (key === 'COLONY_SETTINGS' && activeColonyName) || t(title),
      items: entries
        .filter(({ id }) => hasSection(id))
        .map(({ id, label, icon: Icon, iconClassName, badge }) => ({
          id,
          label: t(label),
          icon: <Icon aria-hidden strokeWidth={1.75} className={iconClassName} />,
          badge,
        })),
    }))
    .filter(({ items }) => items.length > 0)
}
