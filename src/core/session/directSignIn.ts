/*
 * Signs somebody in with a single request, by company mail or as a development account. Both ways
 * go through `signIn`, which opens the session and shows the user, or reports the refusal and
 * opens the prompt again. Joining colonies by mail domain comes afterwards, because it needs the
 * user.
 */
import { isSuccess, refusalMessage, request } from '../http'
import type { CurrentUser } from '../records'
import { refusalReason } from '../refusalReason'
import { toast } from '../toast'
import { devMockUsers, isDevHost } from './devAccounts'
import { arriveByDomain } from './joinByDomain'
import type { SessionPage } from './SessionPage'
import { openSession } from './storedSession'

/** Sign-ins that the service answers at once, without a way through an identity provider. */
async function signIn(path: string, body: unknown, page: SessionPage): Promise<CurrentUser | null> {
  const answer = await request('POST', path, body)
  // A success status isn't enough: when the body yields no user, this ends like a refusal.
  const user = isSuccess(answer.status) ? openSession(answer.body) : null
  if (user) {
    page.showUser(user)
  } else {
    const notice = refusalReason(refusalMessage(answer.body), page.t) || page.t('Gagal memverifikasi sesi login.')
    toast.error(notice)
    page.openPrompt('', notice)
  }
  return user
}

/** The service checks the address; one that was merely typed in signs nobody in. */
export async function signInByMail(
  page: SessionPage,
  typed: string,
  name?: string,
  provider = 'Corporate SSO',
): Promise<CurrentUser | undefined> {
  const email = typed.trim().toLowerCase()
  // A rough check that spares a request: "ayu@kantor" fails for want of a dot.
  if (!email.includes('@') || !email.includes('.')) {
    const notice = `${page.t('Format email perusahaan tidak valid. Contoh: ')}nama@perusahaan.example`
    toast.error(notice)
    page.openPrompt('', notice)
    return undefined
  }
  const user = await signIn('/v1/authn/sso/login', { email, name, provider }, page)
  if (!user) return undefined
  const notice = 'Login SSO Berhasil! Anda otomatis tergabung ke Colony: {{colonies}} 👑'
  // Joining shows its own notice, so the plain one below appears only when no colony was joined.
  const hasJoined = await arriveByDomain(user, page.t, notice, 5000)
  if (!hasJoined) toast.success(page.t('Masuk berhasil sebagai {{email}} via SSO Perusahaan 🏢', { email }))
  return user
}

export async function signInAsDeveloper(page: SessionPage, index = 0): Promise<void> {
  if (!isDevHost) return
  // An index outside the list, such as 7, means the first account.
  const account = devMockUsers[index] ?? devMockUsers[0]
  const user = await signIn('/v1/authn/dev/login', { id: account.id }, page)
  if (!user) return
  toast.success(`[DEV MODE] Masuk sebagai ${account.name}`)
  await arriveByDomain(user, page.t, 'Domain Auto-Capture: Otomatis tergabung ke Colony: {{colonies}} 👑')
}
