import { html } from 'hono/html'
import { isDevelopmentAccount, openNamedAccount } from '../accounts'
import { complete, name } from '../fields'
import { randomText } from '../ids'
import { fullName } from '../people'
import { forbidden, Refusal } from '../refusal'
import { type Asked, forForms } from '../routing'
import type { Service } from '../Service'
import type { Account } from '../store/rows'

const codeLasts = 60_000

export function signInRoutes(service: Service): void {
  const { routes, store, sessions, people, settings } = service
  const codes = new Map<string, { userId: string; endsAt: number }>()

  async function signIn(known: Account, { userAgent, ipAddress }: Asked): Promise<object> {
    if (known.state === 'deleted') throw new Refusal(401, 'Akun ini sudah dihapus.')
    const account = known.state === 'disabled' ? store.accounts.change(known, { state: undefined }) : known
    const user = people.self(account)
    return { ...user, token: await sessions.start(account, userAgent, ipAddress), projectId: 'default' }
  }

  const notHere = () => forbidden('Cara masuk ini tidak tersedia di sini.')

  function requireSwitch(): void {
    if (!settings.devSignIn) throw notHere()
  }

  // Any website can have its visitors' browsers send a form here, and each would make an account.
  routes.app.use('/v1/authn/*', (c, next) => {
    if (!isOwnPage(c.req.header('Origin'), c.req.header('Host'))) throw notHere()
    return next()
  })

  routes.open.get('/v1/authn/federated/login', ({ query, origin }) => {
    requireSwitch()
    return { loginUrl: `${origin}/api/v1/authn/local?providerName=${encodeURIComponent(query('providerName'))}` }
  })

  routes.open.post('/v1/authn/federated/claim', (asked) => {
    const { code } = complete(asked.body, { code: name() })
    const claimed = codes.get(code)
    codes.delete(code)
    const account = claimed && claimed.endsAt > Date.now() ? store.accounts.get(claimed.userId) : undefined
    if (!account) throw new Refusal(401, 'Kode masuk ini sudah tidak berlaku. Silakan masuk lagi.')
    return signIn(account, asked)
  })

  routes.open.post('/v1/authn/dev/login', (asked) => {
    requireSwitch()
    const { id } = complete(asked.body, { id: name() })
    const account = isDevelopmentAccount(id) ? store.accounts.get(id) : undefined
    if (!account) throw forbidden('Akun pengembangan ini tidak dikenal.')
    return signIn(account, asked)
  })

  // An address that somebody merely typed in proves nothing.
  routes.open.post('/v1/authn/sso/login', () => {
    throw forbidden('Alamat email saja tidak cukup untuk masuk. Gunakan penyedia identitas.')
  })

  if (!settings.devSignIn) return

  routes.app.get('/v1/authn/local', (c) => {
    c.header('Content-Security-Policy', "default-src 'none'; style-src 'unsafe-inline'; img-src 'self'; frame-ancestors 'none'")
    const accounts = store.accounts.find().filter(({ state }) => state !== 'deleted')
    return c.html(identityPage(accounts.map((account) => ({ ...account, name: fullName(account), avatar: people.avatar(account) }))))
  })

  // The form goes back to the page's own address, so that `state` returns without ever standing in the page.
  routes.app.post('/v1/authn/local', forForms, async (c) => {
    const form = await c.req.parseBody()
    const chosen = typeof form.account === 'string' ? store.accounts.get(form.account) : undefined
    const typed = typeof form.name === 'string' ? form.name.trim().slice(0, 60) : ''
    if (!chosen && typed === '') return c.redirect(c.req.url)
    const account = chosen ?? store.transaction(() => openNamedAccount(store, typed))
    const code = randomText(32)
    codes.set(code, { userId: account.id, endsAt: Date.now() + codeLasts })
    return c.redirect(`/redirect?${new URLSearchParams({ code, state: c.req.query('state') ?? '' })}`)
  })
}

/** Programs name no origin. Its scheme says nothing: a proxy in front may speak HTTPS. */
const isOwnPage = (origin?: string, host?: string): boolean => !origin || (URL.canParse(origin) && new URL(origin).host === host)

type Listed = Pick<Account, 'id' | 'username' | 'state'> & { name: string; avatar: string | null }

const identityPage = (accounts: Listed[]) => html`<!doctype html>
<html lang="id">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <link rel="icon" href="/icon-32.png" />
  <title>Masuk · Quorvane</title>
  <style>
    :root { color-scheme: dark; font: 15px/22px system-ui, sans-serif; background: #000; color: #e7e9ea }
    body { max-width: 400px; margin: 0 auto; padding: 48px 20px }
    h1 { font-size: 22px; line-height: 28px; margin: 0 0 4px }
    p { margin: 0 0 24px; color: #9aa0a6 }
    form { display: grid; gap: 4px }
    div { display: flex; gap: 8px; margin-bottom: 20px }
    input { flex: 1; min-width: 0; padding: 10px 12px; border: 1px solid #3a3d42; border-radius: 8px; background: #131417; color: inherit; font: inherit }
    button { display: flex; align-items: center; gap: 12px; min-height: 44px; padding: 6px 12px; border: 0; border-radius: 8px; background: none; color: inherit; font: inherit; text-align: left; cursor: pointer }
    button:hover { background: #ffffff14 }
    div button { background: #0a66e0; color: #fff; font-weight: 600 }
    div button:hover { background: #0958c4 }
    :focus-visible { outline: 2px solid #6db0ff; outline-offset: 2px }
    img, i { flex: none; width: 32px; height: 32px; border-radius: 50%; background: #2b2e33; font: 600 12px/32px system-ui; text-align: center }
    span { margin-left: auto; color: #9aa0a6; font-size: 13px }
  </style>
  <h1>Masuk ke Quorvane</h1>
  <p>Halaman ini menggantikan penyedia identitas di komputer ini. Tulis nama baru atau pilih sebuah akun.</p>
  <form method="post">
    <div><input name="name" aria-label="Nama kamu" placeholder="Nama kamu" maxlength="60" autofocus /><button>Masuk</button></div>
  </form>
  <form method="post">
    ${accounts.map(
      ({ id, name, username, avatar, state }) => html`<button name="account" value="${id}">
        ${avatar ? html`<img src="${avatar}" alt="" />` : html`<i>${name.slice(0, 1)}</i>`}${name}<span>${state === 'disabled' ? 'Dinonaktifkan' : `@${username}`}</span>
      </button>`,
    )}
  </form>
</html>`
