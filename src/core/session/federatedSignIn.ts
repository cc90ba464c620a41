/*
 * Takes somebody to an identity provider and completes the sign-in when they come back. On the way
 * out a state is made that remembers the provider and the address where it began; on the way back
 * that state is taken again, the code is exchanged for a session, and the address is restored. A
 * cancelled sign-in takes the same way back without a code. Notices of one attempt share an id, so
 * a later one replaces the earlier.
 */
import { removeFromAddress } from '../address'
import { apiClient, isSuccess, refusalMessage, request, storedToken } from '../http'
import type { KnownText } from '../KnownText'
import type { CurrentUser } from '../records'
import { settings } from '../settings'
import { isRecord } from '../shapes'
import { toast } from '../toast'
import { arriveByDomain } from './joinByDomain'
import { leaveFor } from './leaveFor'
import { restoreSession } from './restoreSession'
import type { SessionPage } from './SessionPage'
import { makeSignInState, takeSignInState } from './signInState'
import { openSession } from './storedSession'

const { google, microsoft, okta } = settings.identityProviders
/**
 * The domain may be set with or without scheme and closing slashes; the bare host is kept, since
 * the scheme is added again below.
 */
const oktaHost = okta.domain.replace(/^https?:\/\//, '').replace(/\/+$/, '')

type Provider = {
  name: 'Google' | 'Microsoft' | 'Okta'
  noticeId: string
  connecting: KnownText
  opening: KnownText
  authorizeUrl: string
  clientId: string
  scope: string
  /**
   * Added only to an address that is built here, not to one that the service gives.
   */
  more?: Record<string, string>
  /**
   * Set on the address in both cases, replacing a prompt that it already holds.
   */
  prompt?: string
}

const providers = {
  google: {
    name: 'Google',
    noticeId: 'google-oauth',
    connecting: 'Menghubungkan ke Google OAuth...',
    opening: 'Membuka Google Sign-In...',
    authorizeUrl: google.authorizeUrl,
    clientId: google.clientId,
    scope: 'openid email profile',
    prompt: 'select_account',
  },
  microsoft: {
    name: 'Microsoft',
    noticeId: 'ms-oauth',
    connecting: 'Menghubungkan ke Microsoft 365...',
    opening: 'Membuka Microsoft Sign-In...',
    authorizeUrl: microsoft.authorizeUrl,
    clientId: microsoft.clientId,
    scope: 'openid email profile offline_access User.Read',
    more: { response_mode: 'query' },
    prompt: 'select_account',
  },
  okta: {
    name: 'Okta',
    noticeId: 'okta-oauth',
    connecting: 'Menghubungkan ke Okta / Auth0...',
    opening: 'Membuka Okta Sign-In...',
    authorizeUrl: oktaHost && `https://${oktaHost}/authorize`,
    clientId: okta.clientId,
    scope: 'openid email profile',
    more: { prompt: 'login' },
  },
} satisfies Record<string, Provider>

type ProviderName = keyof typeof providers

/** Used when the service names no address: the provider's own, as this deployment has set it. */
function ownLoginUrl({ authorizeUrl, clientId, scope, more }: Provider): string {
  const redirect = `${window.location.origin}/redirect`
  // `more` is spread last, so a provider's own entry would win over one of the same name before
  // it.
  return `${authorizeUrl}?${new URLSearchParams({ client_id: clientId, redirect_uri: redirect, response_type: 'code', scope, ...more })}`
}

export async function startFederatedSignIn(providerName: ProviderName, { t, openPrompt }: SessionPage): Promise<void> {
  const provider: Provider = providers[providerName]
  const id = provider.noticeId
  toast.loading(t(provider.connecting), { id })
  try {
    const answer = await apiClient.get('/v1/authn/federated/login', { params: { providerName } })
    const given = isRecord(answer) && typeof answer.loginUrl === 'string' ? answer.loginUrl : ''
    // This throws for text that is no absolute address, so a provider without a usable one ends in
    // the catch below, with a notice and the prompt.
    const address = new URL(given || ownLoginUrl(provider))
    if (!/^https?:$/.test(address.protocol)) throw new Error(`No web address: ${address.protocol}`)
    toast.loading(t(provider.opening), { id })
    // Set after parsing, so it replaces a state that the given address may carry; the way back
    // recognises only one made here.
    address.searchParams.set('state', makeSignInState(providerName))
    if (provider.prompt) address.searchParams.set('prompt', provider.prompt)
    leaveFor(address.href)
  } catch (failure) {
    console.error(`${provider.name} OAuth initiation failed:`, failure)
    const notice = t(`${provider.name} OAuth belum aktif di server atau gagal terhubung.`)
    toast.error(notice, { id })
    openPrompt('', notice)
  }
}

/** Back to where the sign-in began, which may hold an invite. The screens read the address again, as after "back". */
function returnTo(from: string): void {
  const address = URL.canParse(from) ? new URL(from) : null
  const isOurs = address?.origin === window.location.origin
  // Comes before the removal below, which then works on the restored address. Replacing an entry
  // fires no `popstate`, so it is sent by hand once the address is final.
  if (isOurs) window.history.replaceState(null, '', address.pathname + address.search)
  removeFromAddress('code', 'state')
  if (isOurs) window.dispatchEvent(new PopStateEvent('popstate'))
}

async function claim(code: string, providerName: string): Promise<CurrentUser | null> {
  const { status, body } = await request('POST', '/v1/authn/federated/claim', { providerName, code })
  const user = isSuccess(status) ? openSession(body) : null
  if (!user) console.error('Failed to claim auth code:', refusalMessage(body) || `no session, status ${status}`)
  return user
}

/** The person has turned back at the identity provider: the prompt stands there again, and an invite isn't lost. */
export function returnFromCancelled(state: string, { t, openPrompt }: SessionPage): void {
  const begun = takeSignInState(state)
  removeFromAddress('error', 'error_description', 'state')
  if (begun) returnTo(begun.from)
  // Somebody who still has a session keeps using it and isn't asked.
  if (!storedToken()) openPrompt('', t('Masuk dibatalkan. Anda bisa mencoba lagi kapan saja.'))
}

/** Completes a sign-in that has come back from the identity provider. */
export async function claimFederatedCode(code: string, state: string, page: SessionPage): Promise<void> {
  const { t } = page
  const id = 'oauth-claim'
  const begun = takeSignInState(state)
  if (!begun) removeFromAddress('code', 'state')
  // An unknown state with a session at hand, as when an old return address is opened again, just
  // restores that session.
  if (!begun && storedToken()) return restoreSession(page)

  toast.loading(t('Memverifikasi autentikasi...'), { id })
  // Without a known state `claim` is skipped and the code isn't sent; this then ends in the same
  // notice as a refused code.
  const user = begun && (await claim(code, begun.providerName))
  if (!user) {
    const notice = t('Gagal memverifikasi sesi login.')
    toast.error(notice, { id })
    return page.openPrompt('', notice)
  }
  page.showUser(user)
  // The address is restored before colonies are joined, so the screens already stand where the
  // sign-in began, perhaps at an invite.
  returnTo(begun.from)
  // Both run side by side, and the loading notice turns into success once both are done.
  await Promise.all([
    arriveByDomain(user, t, 'Domain Auto-Capture: Anda otomatis tergabung ke Colony: {{colonies}} 👑', 5000),
    restoreSession(page),
  ])
  toast.success(t('Berhasil masuk!'), { id })
}
