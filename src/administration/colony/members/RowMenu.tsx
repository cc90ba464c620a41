import type { LucideIcon } from 'lucide-react'
import { type KeyboardEvent, type ReactNode, useState } from 'react'
import { DropdownMenu, DropdownMenuContent, DropdownMenuTrigger } from '@/ui/DropdownMenu'
import { IconButton } from '@/ui/IconButton'

type RowMenuProps = { icon: LucideIcon; label: string; size?: 'icon-xs' | 'icon-sm'; children: ReactNode }

/** A menu that comes about when it is first opened: a closed one listens to every key, too, and a colony has thousands of rows. */
export function RowMenu({ children, ...button }: RowMenuProps) {
  const [isWanted, setIsWanted] = useState(false)
  if (!isWanted) {
    const want = () => setIsWanted(true)
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'ArrowDown') return
      event.preventDefault()
      want()
    }
    return <IconButton {...button} aria-haspopup="menu" aria-expanded={false} onClick={want} onKeyDown={onKeyDown} />
  }
  return (
    <DropdownMenu defaultOpen>
      <DropdownMenuTrigger asChild>
        <IconButton {...button} />
      </DropdownMenuTrigger>
      <DropdownMenuContent align="end" className="max-h-80 max-w-64">
        {children}
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
