import type { CurrentUser } from '../records'
import type { Translate } from '../Translate'

/** What the sign-in flows may do to the page. */
export type SessionPage = {
  t: Translate
  /** Whoever is shown needs no prompt. */
  showUser(user: CurrentUser | null): void
  openPrompt(title?: string, desc?: string): void
  /** Most visits need none of them: the ways to sign in are loaded when somebody takes one, or comes back from it. */
  loadSignIn(): Promise<typeof import('./signIn')>
}
