import type { ReactNode } from 'react'

type PanelHeadProps = { title: string /** Missing until it is known. */; count?: number; children?: ReactNode }

/** As high as the conversation's own header beside it. */
export function PanelHead({ title, count, children }: PanelHeadProps) {
  return (
    <header className="flex h-12 shrink-0 items-center gap-2 border-b border-line pr-2 pl-4">
      <h2 className="min-w-0 flex-1 truncate text-sm font-semibold">{count === undefined ? title : `${title} (${count})`}</h2>
      {children}
    </header>
  )
}
