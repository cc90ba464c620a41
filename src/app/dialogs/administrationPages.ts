import { lazy } from 'react'
import type { AdministrationPages } from '@/colonies/settings/AdministrationPages'
import { untilLoaded } from '@/ui/untilLoaded'

/** The pages that colony administration adds to a colony's settings. With its page a section's menu entries and links appear. */
export const administrationPages: AdministrationPages = {
  emoji: lazy(() => untilLoaded(() => import('@/administration/colony/expressions/ColonyEmojiSection'))),
  stickers: lazy(() => untilLoaded(() => import('@/administration/colony/expressions/ColonyStickersSection'))),
  soundboard: lazy(() => untilLoaded(() => import('@/administration/colony/expressions/ColonySoundboardSection'))),
  members: lazy(() => untilLoaded(() => import('@/administration/colony/members/ColonyMembersSection'))),
  roles: lazy(() => untilLoaded(() => import('@/administration/colony/roles/ColonyRolesSection'))),
  invites: lazy(() => untilLoaded(() => import('@/administration/colony/invites/ColonyInvitesSection'))),
  access: lazy(() => untilLoaded(() => import('@/administration/colony/access/ColonyAccessSection'))),
  integrations: lazy(() => untilLoaded(() => import('@/administration/colony/integrations/ColonyIntegrationsSection'))),
  'safety-setup': lazy(() => untilLoaded(() => import('@/administration/colony/safety/SafetySetupSection'))),
  'audit-log': lazy(() => untilLoaded(() => import('@/administration/colony/audit-log/AuditLogSection'))),
  bans: lazy(() => untilLoaded(() => import('@/administration/colony/bans/BansSection'))),
}
