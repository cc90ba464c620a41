/*
 * Decides once for each page load how the session begins: by a developer sign-in, a prompt, a code
 * from the identity provider or the stored token. The branches run from the most special address
 * to the plain one, and the first three return, so no later rule sees their addresses. The sign-in
 * code is loaded only where a branch needs it.
 */
import { removeFromAddress } from '../address'
import { storedToken } from '../http'
import { devAccountIndex, isDevHost } from './devAccounts'
import { restoreSession } from './restoreSession'
import type { SessionPage } from './SessionPage'

let hasStarted = false

/**
 * Reads the address and the stored session, once for each page load: an effect may run twice, but a code from the
 * identity provider works only once.
 */
export function startSession(page: SessionPage): void {
  if (hasStarted) return
  // Set before any work, since the second run may come while the first still waits.
  hasStarted = true
  const query = new URLSearchParams(window.location.search)
  const { t, openPrompt } = page

  const devLogin = query.get('dev_login')
  if (isDevHost && devLogin) {
    removeFromAddress('dev_login')
    void page.loadSignIn().then((ways) => ways.signInAsDeveloper(page, devAccountIndex(devLogin)))
    return
  }
  if (query.get('guest') || query.get('guest_name')) {
    removeFromAddress('guest', 'guest_name')
    openPrompt(
      t('Login Diperlukan'),
      t('Mode Tamu dinonaktifkan untuk keamanan. Silakan masuk menggunakan akun Google, Microsoft, atau Okta.'),
    )
    return
  }
  if (query.has('error') && query.has('state')) {
    // A cancelled sign-in ends no session: the stored one is checked all the same.
    void page.loadSignIn().then((ways) => ways.returnFromCancelled(query.get('state') ?? '', page))
    void restoreSession(page)
    return
  }
  if (query.has('token')) removeFromAddress('token') // an address signs nobody in
  // Goes before the channel paths: '/channels/hub_a/ch_1?invite=ABC' gets the words for an invite.
  if (!storedToken() && (query.has('invite') || query.has('activity'))) {
    openPrompt(
      t(query.has('activity') ? 'Gabung Aktivitas & Panggilan Quorvane' : 'Gabung Colony & Komunitas'),
      t('Masuk dengan akun Google, Microsoft, atau Okta untuk langsung bergabung ke aktivitas bersama kawan.'),
    )
  } else if (!storedToken() && /^\/channels\/(?!@me)./.test(window.location.pathname)) {
    openPrompt(t('Akses Colony'), t('Masuk ke Quorvane untuk mengakses saluran dan mengobrol di colony ini.')) // which opens then
  } else if (!storedToken() && /^\/channels\/@me\/./.test(window.location.pathname)) openPrompt()
  const code = query.get('code')
  if (code) void page.loadSignIn().then((ways) => ways.claimFederatedCode(code, query.get('state') ?? '', page))
  else void restoreSession(page)
}
