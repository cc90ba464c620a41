/*
 * Runs the built service as a child process and talks to it over HTTP. The port and the data
 * folder belong to the object, not to the process, so kill followed by start brings the service
 * back at the same address with the same data. Accounts are made by going through the local
 * sign-in, and their tokens then go into ask. At the end, stop kills the process and deletes the
 * folder.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { type AddressInfo, createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const dist = process.env.QUORVANE_DIST ?? 'dist'

function freePort(): Promise<number> {
  return new Promise((resolve) => {
    // Port 0 makes the system pick a free one. It's handed out only after the probe has closed, so
    // that the service can listen there.
    const probe = createServer().listen(0, '127.0.0.1', () => {
      const { port } = probe.address() as AddressInfo
      probe.close(() => resolve(port))
    })
  })
}

// biome-ignore lint/suspicious/noExplicitAny: tests look into answers of every kind
type Answer = { status: number; body: any }
export type Account = { id: string; name: string; token: string }

/** The built service in a process of its own, on a data folder of its own, which can be killed without warning. */
export class LocalService {
  private process?: ChildProcess
  readonly dataFolder = mkdtempSync(join(tmpdir(), 'quorvane-e2e-'))
  private constructor(
    readonly port: number,
    private readonly env: Record<string, string>,
  ) {}

  static async start(env: Record<string, string> = {}): Promise<LocalService> {
    const service = new LocalService(await freePort(), env)
    await service.start()
    return service
  }

  get origin(): string {
    return `http://localhost:${this.port}`
  }

  async start(): Promise<void> {
    // Later entries win: the caller's env can replace the settings made here, and these replace
    // what the surrounding process has.
    const env = { ...process.env, PORT: String(this.port), QUORVANE_DATA: this.dataFolder, QUORVANE_DEV_SIGN_IN: '1', ...this.env }
    const child = spawn(process.execPath, [join(dist, 'server/main.js')], { env, stdio: ['ignore', 'pipe', 'inherit'] })
    this.process = child
    // The first output counts as the sign that the service is ready. If it exits before that,
    // start fails; an exit afterwards changes nothing, as the promise is already settled.
    await new Promise<void>((resolve, reject) => {
      child.stdout.once('data', () => resolve())
      child.once('exit', (code) => reject(new Error(`The service ended with ${code}; was it built?`)))
    })
  }

  /** Ends the process at once, as a power cut would; with another signal in good order. */
  async kill(signal: 'SIGKILL' | 'SIGTERM' | 'SIGINT' | 'SIGHUP' = 'SIGKILL'): Promise<void> {
    const child = this.process
    // A process that has ended won't send exit again, so waiting for it would never finish. One
    // that ended by itself has an exitCode, one that was killed a signalCode.
    if (!child || child.exitCode !== null || child.signalCode !== null) return
    const gone = new Promise((resolve) => child.once('exit', resolve))
    child.kill(signal)
    await gone
  }

  /**
   * Not for a restart: the data is gone afterwards.
   */
  async stop(): Promise<void> {
    await this.kill()
    rmSync(this.dataFolder, { recursive: true, force: true })
  }

  /**
   * An error status doesn't throw; the caller finds it in status. A null account sends no
   * Authorization header.
   */
  async ask(account: Account | null, verb: string, path: string, body?: unknown): Promise<Answer> {
    const headers = { 'Content-Type': 'application/json', ...(account && { Authorization: `Bearer ${account.token}` }) }
    const response = await fetch(`${this.origin}/api${path}`, {
      method: verb,
      headers,
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    // An answer that isn't JSON, or has no content, gives an empty object, so callers can read
    // fields of body without a check.
    return { status: response.status, body: await response.json().catch(() => ({})) }
  }

  /** Two requests that meet make friends. */
  async befriend(one: Account, other: Account): Promise<void> {
    // Each asks for the other, so the second request meets the first.
    await this.ask(one, 'POST', '/v1/community/friends/request', { targetUserId: other.id })
    await this.ask(other, 'POST', '/v1/community/friends/request', { targetUserId: one.id })
  }

  /** A new account, made on the local identity page. */
  async account(name: string): Promise<Account> {
    return { name, ...(await this.signIn({ name })) }
  }

  /** Somebody of the demo community. */
  async resident(name: string): Promise<Account> {
    return { name, ...(await this.signIn({ account: `usr_demo_${name}` })) }
  }

  private async signIn(form: Record<string, string>): Promise<Omit<Account, 'name'>> {
    // The redirect isn't followed, because its Location header carries the code that is needed
    // next.
    const page = await fetch(`${this.origin}/api/v1/authn/local?state=s`, {
      method: 'POST',
      body: new URLSearchParams(form),
      redirect: 'manual',
    })
    // The origin serves as base, so a relative Location works too: `/x?code=7` gives "7".
    const code = new URL(page.headers.get('Location') ?? '', this.origin).searchParams.get('code')
    // Trades the code for the account's id and token. No account is passed, as there is no token
    // before this answer.
    const { body } = await this.ask(null, 'POST', '/v1/authn/federated/claim', { providerName: 'google', code })
    return { id: body.id, token: body.token }
  }
}
