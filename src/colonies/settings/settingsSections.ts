import type { Right } from '@/core/rights'

/** Their pages stand in `ColonySettingsDialog`. */
export type OwnSection =
  | 'profile'
  | 'colony-tag'
  | 'engagement'
  | 'enterprise-sso'
  | 'community-overview'
  | 'onboarding'
  | 'server-insights'
  | 'server-template'
  | 'delete-server'
  | 'delete'

/** Their pages come from the floor above. One without a page is offered nowhere. */
export type AdministrationSection =
  'emoji' | 'stickers' | 'soundboard' | 'members' | 'roles' | 'invites' | 'access' | 'integrations' | 'safety-setup' | 'audit-log' | 'bans'

export type ColonySettingsSection = OwnSection | AdministrationSection | 'app-directory'

/** What somebody must be allowed to do in the colony to be offered a section. All others are for every member. */
const sectionRights: Partial<Record<ColonySettingsSection, Right>> = {
  'enterprise-sso': 'administer',
  roles: 'manageRoles',
  access: 'kick', // and to let people in
  integrations: 'manageWebhooks',
  'safety-setup': 'administer',
  'audit-log': 'administer',
  bans: 'ban',
  onboarding: 'administer',
  'server-template': 'administer',
  'delete-server': 'own',
  delete: 'own',
}

export function maySee(may: (right: Right) => boolean, section: ColonySettingsSection): boolean {
  const right = sectionRights[section]
  return right === undefined || may(right)
}
