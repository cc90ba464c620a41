/*
 * Starts Firefox with a throwaway profile and drives it over a local socket. Each command gets a
 * number and a promise; read cuts the incoming bytes into messages and settles the promise with
 * the same number. An instance comes from start, which opens the session that later commands need,
 * and ends with stop, which also deletes the profile.
 */
import { type ChildProcess, spawn } from 'node:child_process'
import { existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { connect, type Socket } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { OtherBrowser } from './OtherBrowser'

const program = '/usr/bin/firefox-esr'

type Answer = { resolve(value: unknown): void; reject(failure: Error): void }

/** Firefox, driven through its own socket: every message is its length in bytes, a colon, and a list in JSON. */
export class Firefox extends OtherBrowser {
  static readonly isInstalled = existsSync(program)
  /**
   * Commands without an answer yet, by number. An entry leaves as soon as its answer arrives.
   */
  private readonly waiting = new Map<number, Answer>()
  /**
   * Kept as bytes, because the announced length counts bytes and a chunk may end in the middle of
   * a character.
   */
  private received = Buffer.alloc(0)
  private sent = 0

  private constructor(
    private readonly process: ChildProcess,
    private readonly profile: string,
    private readonly socket: Socket,
  ) {
    super()
    socket.on('data', (data) => this.read(data))
  }

  static async start(port: number): Promise<Firefox> {
    const profile = mkdtempSync(join(tmpdir(), 'quorvane-firefox-'))
    // Written before the program starts, since Firefox reads its preferences from the profile at
    // startup.
    writeFileSync(join(profile, 'user.js'), `user_pref("marionette.port", ${port});`)
    const size = ['--width', '1440', '--height', '900']
    const child = spawn(program, ['--marionette', '--headless', '--no-remote', '--profile', profile, ...size], { stdio: 'ignore' })
    const browser = new Firefox(child, profile, await reach(port))
    await browser.send('WebDriver:NewSession', {})
    return browser
  }

  private read(data: Buffer): void {
    this.received = Buffer.concat([this.received, data])
    // One chunk may bring several messages or just a piece of one, so this goes on until no whole
    // message is left.
    for (;;) {
      const colon = this.received.indexOf(':')
      // For `13:[1,1,null,{}]` the colon is at 2, so the message ends at 2 + 1 + 13 = 16. Until 16
      // bytes are there, they wait for the next chunk.
      const end = colon + 1 + Number(this.received.subarray(0, colon))
      if (colon < 0 || this.received.length < end) return
      const message = JSON.parse(this.received.subarray(colon + 1, end).toString())
      this.received = this.received.subarray(end)
      if (!Array.isArray(message)) continue // its greeting
      const [, id, failure, value] = message
      // A failed command rejects just its own promise; the connection and the other commands go
      // on.
      if (failure) this.waiting.get(id)?.reject(new Error(`${failure.error}: ${failure.message}`))
      else this.waiting.get(id)?.resolve(value)
      this.waiting.delete(id)
    }
  }

  // biome-ignore lint/suspicious/noExplicitAny: a browser answers with values of every kind
  private send(command: string, parameters: object): Promise<any> {
    const id = ++this.sent
    const message = JSON.stringify([0, id, command, parameters])
    // The length is in bytes: "é" counts as two, though it's one character of the string.
    this.socket.write(`${Buffer.byteLength(message)}:${message}`)
    // The entry is set in the same step as the write, before any data event can run, so an answer
    // can't come too early.
    return new Promise((resolve, reject) => this.waiting.set(id, { resolve, reject }))
  }

  goto = (url: string) => this.send('WebDriver:Navigate', { url })
  run = async (script: string, ...args: unknown[]) => (await this.send('WebDriver:ExecuteScript', { script, args })).value
  protected press = (id: string) => this.send('WebDriver:ElementClick', { id })
  protected write = (id: string, text: string) => this.send('WebDriver:ElementSendKeys', { id, text })

  async stop(): Promise<void> {
    // Listens before the kill, so that the exit can't be missed. The profile goes only after that,
    // when the process no longer uses it.
    const gone = new Promise((done) => this.process.once('exit', done))
    this.process.kill()
    await gone
    rmSync(this.profile, { recursive: true, force: true })
  }
}

/** The browser takes a moment until it listens. */
async function reach(port: number): Promise<Socket> {
  for (;;) {
    // A socket that was refused is given up, and each try makes a new one, 200 ms after the last
    // failure.
    const socket = connect(port, '127.0.0.1')
    const isOpen = await new Promise((done) => socket.once('connect', () => done(true)).once('error', () => done(false)))
    if (isOpen) return socket
    await new Promise((done) => setTimeout(done, 200))
  }
}
