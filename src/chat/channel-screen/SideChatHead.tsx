import { X } from 'lucide-react'
import type { ReactNode } from 'react'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'

type SideChatHeadProps = { title: ReactNode; hint?: string; closeLabel: string; onClose(): void; className?: string }

export function SideChatHead({ title, hint, closeLabel, onClose, className }: SideChatHeadProps) {
  return (
    <header className={mergeClassNames('flex h-10 shrink-0 items-center gap-2 border-b border-line pr-2 pl-4', className)}>
      <h2 className="min-w-0 truncate text-sm font-semibold">{title}</h2>
      <span className="min-w-0 flex-1 truncate text-xs text-quiet max-sm:invisible">{hint}</span>
      <IconButton icon={X} label={closeLabel} onClick={onClose} />
    </header>
  )
}
