import type { CurrentUser } from '../records'

export type Translate = (text: string, values?: Record<string, string>) => string

/** What the sign-in flows may do to the page. */
export type SessionPage = {
  t: Translate
  showUser(user: CurrentUser | null): void
  openPrompt(title?: string, desc?: string): void
  closePrompt(): void
}
