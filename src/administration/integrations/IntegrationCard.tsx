/*
 * Lays out one integration with icon, title and state on one side and its action on the other.
 * With onOpen the first part becomes a button.
 */
import type { ReactNode } from 'react'

type IntegrationCardProps = { icon: ReactNode; title: string; state: string; action: ReactNode; onOpen?(): void }

/** One way in which others take part, how it stands, and what can be done. */
export function IntegrationCard({ icon, title, state, action, onOpen }: IntegrationCardProps) {
  // Made of spans because it may sit inside a button, where block elements such as div are not
  // allowed. The action stays outside, as buttons must not be nested.
  const head = (
    <>
      <span className="grid size-10 shrink-0 place-items-center rounded-lg bg-hover text-quiet [&>svg]:size-5">{icon}</span>
      <span className="min-w-0">
        <span className="block text-sm font-semibold wrap-anywhere">{title}</span>
        <span className="block text-xs text-pretty text-quiet tabular-nums">{state}</span>
      </span>
    </>
  )
  const headClasses = 'flex min-w-40 flex-1 items-center gap-3 text-left'
  return (
    <div className="flex flex-wrap items-center justify-end gap-3 rounded-xl border border-line bg-card p-3">
      {onOpen ? (
        <button type="button" className={`${headClasses} -m-1 rounded-lg p-1 transition-colors hover:bg-hover`} onClick={onOpen}>
          {head}
        </button>
      ) : (
        <div className={headClasses}>{head}</div>
      )}
      {action}
    </div>
  )
}
