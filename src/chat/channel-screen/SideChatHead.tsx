import { X } from 'lucide-react'
import type { ReactNode } from 'react'
import { IconButton } from '@/ui/IconButton'

type SideChatHeadProps = { title: ReactNode; hint?: string; closeLabel: string; onClose(): void }

export function SideChatHead({ title, hint, closeLabel, onClose }: SideChatHeadProps) {
  return (
    <header className="flex h-10 shrink-0 items-center gap-2 border-b border-line pr-1.5 pl-4">
      <h2 className="min-w-0 truncate text-sm font-semibold">{title}</h2>
      <span className="min-w-0 flex-1 truncate text-xs text-quiet max-sm:invisible">{hint}</span>
      <IconButton icon={X} label={closeLabel} onClick={onClose} />
    </header>
  )
}
