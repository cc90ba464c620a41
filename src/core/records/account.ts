/** All of these belong to one person: nobody else gets them. */

/** Only what was ever saved: `{}` at first. */
export type UserSettings = {
  privacy?: object
  permissions?: object
  accessibility?: object
  system?: object
  notifications?: object
  appearance?: object
  voiceVideo?: object
  overlay?: object
  developer?: object
  activitySharing?: object
  rail?: object
  language?: 'id' | 'en'
}

export type AccountSession = {
  id: string
  deviceName: string
  deviceType: 'desktop' | 'mobile'
  platform: 'windows' | 'macos' | 'ios' | 'android' | 'linux' | 'browser'
  browser: string
  os: string
  ipAddress: string
  location: string
  /** A moment, or words that are shown as they are. */
  lastActive: string
  /** The session of the asking token: exactly one. */
  isCurrent: boolean
  createdAt: string
}

export type TwoFactorStatus = { isEnabled: boolean; enabledAt: string | null; hasBackupCodes: boolean; backupCodesRemaining: number }

export type RegisteredGame = { id: string; name: string; enabled: boolean; icon: string }

export type ConnectedAccount = {
  id: string
  platformId: string
  accountName: string
  platformName: string
  icon: string
  displayOnProfile: boolean
  displayStatus: boolean
}

/**
 * One change of a list, as it waits on this device: of the person's own apps and linked accounts, of cards, of categories, of
 * the conversations with the assistant.
 */
export type ListChange = {
  /** Of the change itself. */
  id: string
  list: 'games' | 'connections' | 'cards' | 'categories' | 'sessions'
  recordId: string
  method: 'POST' | 'PUT' | 'PATCH' | 'DELETE'
  /** The whole record when it is new, else what changes. A deletion says where the record stood. */
  fields: object
}

/** A request to a teen that the service has taken. The list stays on this device. */
export type FamilyLink = { id: string; name: string; role: 'teen'; pairedAt: string }

export type AuthorizedApp = {
  id: string
  name: string
  icon: string
  authorizedDate: string
  aboutInfo: string
  policiesUrl: string
  permissionsCount: number
  permissionsList: string[]
}
