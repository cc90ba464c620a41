export type ColonySettingsSection =
  | 'profile'
  | 'colony-tag'
  | 'engagement'
  | 'enterprise-sso'
  | 'emoji'
  | 'stickers'
  | 'soundboard'
  | 'members'
  | 'roles'
  | 'invites'
  | 'access'
  | 'integrations'
  | 'app-directory'
  | 'safety-setup'
  | 'audit-log'
  | 'bans'
  | 'community-overview'
  | 'onboarding'
  | 'server-insights'
  | 'server-template'
  | 'delete-server'
  | 'delete'

/** Sections without a page yet. Whatever stands here is offered nowhere. */
const sectionsToCome: ReadonlySet<string> = new Set<ColonySettingsSection>([
  'emoji',
  'stickers',
  'soundboard',
  'members',
  'roles',
  'invites',
  'access',
  'integrations',
  'safety-setup',
  'audit-log',
  'bans',
  'app-directory', // leads to the home page of apps
])

export const hasSectionPage = (section: string): boolean => !sectionsToCome.has(section)
