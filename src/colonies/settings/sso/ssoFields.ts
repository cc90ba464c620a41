/*
 * Derives the complete set of SSO fields from a colony, and reduces pasted text to a mail domain.
 */
import type { Channel, Colony } from '@/core/records'

export type SsoFields = Required<Pick<Colony, 'ssoEnabled' | 'ssoProvider' | 'allowedEmailDomains' | 'defaultChannelId' | 'ssoEnforced'>>

export const ssoProviders = [
  { value: 'google_workspace', title: 'Google Workspace', hint: 'Google OAuth & Directory' },
  { value: 'microsoft_azure', title: 'Microsoft 365', hint: 'Entra ID (Azure AD)' },
  { value: 'okta', title: 'Okta / JumpCloud', hint: 'SAML 2.0 & OIDC' },
  { value: 'generic_oidc', title: 'Generic OIDC', hint: 'Custom SAML / OpenID' },
]

export const sampleDomain = 'perusahaan.example'

/**
 * ?? keeps a stored false or an empty list, while || also replaces an empty provider or channel
 * id.
 */
export const ssoOf = (colony: Colony, channels: Channel[]): SsoFields => ({
  ssoEnabled: colony.ssoEnabled ?? true,
  ssoProvider: colony.ssoProvider || 'google_workspace',
  allowedEmailDomains: colony.allowedEmailDomains ?? [],
  defaultChannelId: colony.defaultChannelId || channels.find(({ type }) => type === 'text')?.id || '',
  ssoEnforced: colony.ssoEnforced ?? false,
})

/** The domain in whatever people paste: an address of a person or of a page, or the bare domain. */
export function domainIn(typed: string): string {
  const text = typed.trim().toLowerCase()
  const host = text.includes('@') ? (text.split('@')[1] ?? '') : text
  return host
    .replace(/^https?:\/\//, '')
    .replace(/^www\./, '')
    .replace(/\/.*/, '')
}
