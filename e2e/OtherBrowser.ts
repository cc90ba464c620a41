/** A browser that Playwright doesn't drive: it is told what to do in the commands of WebDriver. */
export abstract class OtherBrowser {
  /** How the protocol marks an element. */
  protected static readonly elementKey = 'element-6066-11e4-a52e-4f735466cecf'

  abstract goto(url: string): Promise<unknown>
  /** The body of a function, run in the page. */
  // biome-ignore lint/suspicious/noExplicitAny: a page answers with values of every kind
  abstract run(script: string, ...args: unknown[]): Promise<any>
  abstract stop(): Promise<void>
  protected abstract press(element: string): Promise<unknown>
  protected abstract write(element: string, text: string): Promise<unknown>

  /** The first element that this selector finds and that holds this text, once it is there. */
  async find(selector: string, text = ''): Promise<string> {
    const script = 'return [...document.querySelectorAll(arguments[0])].find((one) => one.textContent.includes(arguments[1])) ?? null'
    for (let tries = 0; tries < 300; tries++) {
      const found = await this.run(script, selector, text)
      if (found) return found[OtherBrowser.elementKey]
      await new Promise((done) => setTimeout(done, 100))
    }
    throw new Error(`Nothing is ${selector} with “${text}”`)
  }

  click = async (selector: string, text?: string) => this.press(await this.find(selector, text))

  type = async (selector: string, text: string) => this.write(await this.find(selector), text)
}
