import { ImageIcon } from 'lucide-react'
import { type ReactNode, useState } from 'react'

type FoldedMediaProps = { name: string; children: ReactNode }

/** For readers who want no pictures among the words: one loads when they ask for it. */
export function FoldedMedia({ name, children }: FoldedMediaProps) {
  const [isOpen, setIsOpen] = useState(false)
  if (isOpen) return children
  return (
    <button
      type="button"
      onClick={() => setIsOpen(true)}
      className="flex h-9 w-fit max-w-full items-center gap-2 rounded-lg border border-line bg-card px-2.5 text-sm font-medium text-link hover:bg-hover pointer-coarse:h-11"
    >
      <ImageIcon aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
      <span className="truncate">{name}</span>
    </button>
  )
}
