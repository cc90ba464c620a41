/*
 * Starts a virtual screen and a WebDriver server as child processes, opens one browser session and
 * sends it the commands of OtherBrowser as HTTP requests. An instance comes from start(), since
 * the private constructor needs the processes, the address and the session id gathered there.
 * Commands go through send(), which puts the session's path in front, and on to ask(), which
 * unwraps the answer's value or throws. stop() closes the session before it kills both processes.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { OtherBrowser } from './OtherBrowser'

const driver = '/usr/bin/WebKitWebDriver'
const display = '/usr/bin/Xvfb'

function findBrowser(): string | undefined {
  // Distributions keep the kit in a folder per architecture, so each name is tried, such as
  // /usr/lib/x86_64-linux-gnu/webkit2gtk-4.1/MiniBrowser; within one folder 4.1 goes before 4.0.
  const folders = readdirSync('/usr/lib').flatMap((name) => ['webkit2gtk-4.1', 'webkit2gtk-4.0'].map((kit) => join('/usr/lib', name, kit)))
  return folders.map((folder) => join(folder, 'MiniBrowser')).find(existsSync)
}

/** Safari's engine, as Linux has it, driven by plain requests. */
export class WebKit extends OtherBrowser {
  /**
   * Worked out once, when the class is loaded. The platform is checked first, so /usr/lib is not
   * read on other systems, where a missing folder would throw.
   */
  static readonly isInstalled = process.platform === 'linux' && [driver, display].every(existsSync) && findBrowser() !== undefined

  private constructor(
    private readonly processes: ChildProcess[],
    private readonly address: string,
    private readonly session: string,
  ) {
    super()
  }

  static async start(port: number): Promise<WebKit> {
    const screen = `:${port}`
    const env = { ...process.env, DISPLAY: screen, LIBGL_ALWAYS_SOFTWARE: '1', WEBKIT_DISABLE_SANDBOX_THIS_IS_DANGEROUS: '1' }
    const processes = [
      spawn(display, [screen, '-screen', '0', '1440x900x24'], { stdio: 'ignore' }),
      spawn(driver, ['-p', String(port)], { env, stdio: 'ignore' }),
    ]
    const address = `http://127.0.0.1:${port}`
    // Until the driver listens, fetch rejects and becomes null. A response with any status ends
    // the wait.
    while (!(await fetch(`${address}/status`).catch(() => null))) await new Promise((done) => setTimeout(done, 200))
    const options = { binary: findBrowser(), args: ['--automation'] }
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': options } }
    const { sessionId } = await ask(`${address}/session`, 'POST', { capabilities })
    const browser = new WebKit(processes, address, sessionId)
    await browser.send('POST', '/window/rect', { width: 1440, height: 900 })
    return browser
  }

  // biome-ignore lint/suspicious/noExplicitAny: a browser answers with values of every kind
  private send(method: string, path: string, body?: object): Promise<any> {
    return ask(`${this.address}/session/${this.session}${path}`, method, body)
  }

  goto = (url: string) => this.send('POST', '/url', { url })
  run = (script: string, ...args: unknown[]) => this.send('POST', '/execute/sync', { script, args })
  protected press = (element: string) => this.send('POST', `/element/${element}/click`, {})
  protected write = (element: string, text: string) => this.send('POST', `/element/${element}/value`, { text })

  async stop(): Promise<void> {
    // A session that is already gone must not keep the processes from being killed.
    await this.send('DELETE', '').catch(() => undefined)
    for (const one of this.processes) one.kill()
  }
}

// biome-ignore lint/suspicious/noExplicitAny: a browser answers with values of every kind
async function ask(address: string, method: string, body?: object): Promise<any> {
  const response = await fetch(address, { method, body: body && JSON.stringify(body) })
  // The body is read before the status is judged, because a failure carries its error and message
  // in value as well.
  const { value } = await response.json()
  if (!response.ok) throw new Error(`${value.error}: ${value.message}`)
  return value
}
