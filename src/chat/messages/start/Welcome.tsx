/*
 * Lays out the opening block of a conversation from parts that the caller has already built; a
 * missing handle or a missing row of buttons leaves no empty element behind.
 */
import type { ReactNode } from 'react'

type WelcomeProps = { face: ReactNode; title: string; handle?: string; text: ReactNode; children?: ReactNode }

/** Where a conversation begins. */
export function Welcome({ face, title, handle, text, children }: WelcomeProps) {
  return (
    <header className="@container px-2 pt-10 pb-4">
      {face}
      <h2 className="mt-3 text-3xl font-bold wrap-anywhere">{title}</h2>
      {handle && <p className="text-lg font-medium wrap-anywhere text-soft">{handle}</p>}
      <p className="mt-1 max-w-170 text-base wrap-anywhere text-quiet">{text}</p>
      {children && <div className="mt-3 flex flex-wrap items-center gap-2">{children}</div>}
    </header>
  )
}
