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
