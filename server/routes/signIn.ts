/*
 * Signs people in by trading a short-lived code for a session and, where `settings.devSignIn` is
 * on, offers a local page that hands out such codes. On that page a person picks an account or
 * types a name, passes the second factor if there is one, and is redirected with a code and the
 * given `state`. The claim route then consumes the code. Claim and development login both end in
 * `signIn`, which opens the session.
 */
import { isDevelopmentAccount, openNamedAccount } from '../accounts'
import { checkSecondFactor } from '../checkSecondFactor'
import { complete, name } from '../fields'
import { accountList, codeForm, identityPage } from '../identityPage'
import { randomText } from '../ids'
import { fullName } from '../people'
import { forbidden, Refusal } from '../refusal'
import { type Asked, forForms } from '../routing'
import type { Service } from '../Service'
import type { Account } from '../store/rows'

/**
 * In milliseconds: a code has one minute to get from the redirect to the claim.
 */
const codeLasts = 60_000

export function signInRoutes(service: Service): void {
  const { routes, store, sessions, people, settings } = service
  // Held in the memory of this process, so a restart voids the codes that have not been claimed
  // yet.
  const codes = new Map<string, { userId: string; endsAt: number; press?: string }>()

  async function signIn(known: Account, { userAgent, ipAddress }: Asked): Promise<object> {
    if (known.state === 'deleted') throw new Refusal(401, 'Akun ini sudah dihapus.')
    // Signing in reopens a disabled account, and this happens before the session starts. A deleted
    // one was turned away above.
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
    // Deleted before anything is checked, so a code serves for one attempt, even if it turns out
    // to have expired or its account is gone.
    codes.delete(code)
    const account = claimed && claimed.endsAt > Date.now() ? store.accounts.get(claimed.userId) : undefined
    if (!account) throw new Refusal(401, 'Kode masuk ini sudah tidak berlaku. Silakan masuk lagi.')
    return signIn(account, asked)
  })

  routes.open.post('/v1/authn/dev/login', (asked) => {
    requireSwitch()
    const { id } = complete(asked.body, { id: name() })
    // Here an id alone is enough to get in, so only development accounts are accepted.
    const account = isDevelopmentAccount(id) ? store.accounts.get(id) : undefined
    if (!account) throw forbidden('Akun pengembangan ini tidak dikenal.')
    return signIn(account, asked)
  })

  // An address that somebody merely typed in proves nothing.
  routes.open.post('/v1/authn/sso/login', () => {
    throw forbidden('Alamat email saja tidak cukup untuk masuk. Gunakan penyedia identitas.')
  })

  // The routes below exist only with the switch on, and nothing else puts a code into `codes`. The
  // routes above are always registered, which is why two of them ask for the switch on each call.
  if (!settings.devSignIn) return

  routes.app.use('/v1/authn/local', (c, next) => {
    // Scripts are ruled out altogether, so the page has to work with plain forms, and no other
    // page may frame it.
    c.header('Content-Security-Policy', "default-src 'none'; style-src 'unsafe-inline'; img-src 'self'; frame-ancestors 'none'")
    return next()
  })

  routes.app.get('/v1/authn/local', (c) => {
    // Disabled accounts stay on the list, since choosing one reopens it at the claim.
    const accounts = store.accounts.find().filter(({ state }) => state !== 'deleted')
    const listed = accounts.map((account) => ({ ...account, name: fullName(account), avatar: people.avatar(account) }))
    return c.html(identityPage(accountList(listed)))
  })

  // The forms go back to the page's own address, so that `state` returns without ever standing in the page.
  routes.app.post('/v1/authn/local', forForms, async (c) => {
    const form = await c.req.parseBody()
    const state = c.req.query('state') ?? ''
    const passOn = (code: string) => c.redirect(`/redirect?${new URLSearchParams({ code, state })}`)
    // The second half of a double click sends the same again, and no page awaits the first answer any more.
    const press = state && JSON.stringify([state, form])
    // Equal `state` and equal fields within the minute lead to the code already given out. Without
    // a `state`, `press` is empty and nothing matches, so separate sign-ins are not mixed up. A
    // claimed code has left the map and is not found either.
    const [sameCode] = [...codes].find(([, sent]) => press && sent.press === press && sent.endsAt > Date.now()) ?? []
    if (sameCode) return passOn(sameCode)

    const chosen = typeof form.account === 'string' ? store.accounts.get(form.account) : undefined
    const typed = typeof form.name === 'string' ? form.name.trim().slice(0, 60) : ''
    // Back to the same address with its query, so `state` survives an empty form.
    if (!chosen && typed === '') return c.redirect(c.req.url)
    // Nothing is remembered between the two steps: a form without `code` gets the code page, and
    // the next one must carry the account again along with the code.
    if (chosen && store.secrets.get(chosen.id)?.twoFactor) {
      const { code } = form
      if (typeof code !== 'string') return c.html(identityPage(codeForm(chosen)))
      const wrong = store.transaction(() => checkSecondFactor(store, chosen.id, code))
      // 429 tells that the person has to wait before trying again, 422 that the code was not
      // accepted.
      if (wrong) return c.html(identityPage(codeForm(chosen, wrong)), wrong.waits ? 429 : 422)
    }
    const account = chosen ?? store.transaction(() => openNamedAccount(store, typed))
    const code = randomText(32)
    codes.set(code, { userId: account.id, endsAt: Date.now() + codeLasts, press })
    return passOn(code)
  })
}

/** Programs name no origin. Its scheme says nothing: a proxy in front may speak HTTPS. */
const isOwnPage = (origin?: string, host?: string): boolean => !origin || (URL.canParse(origin) && new URL(origin).host === host)
