/*
 * Draws the title, an optional hint and the close button above a side chat, and ties the panel
 * around it to the text focus and to the taken corner for as long as it is mounted.
 */
import { X } from 'lucide-react'
import { type ReactNode, useRef } from 'react'
import { useTakenCorner } from '@/calls/floating/useCallHasRow'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTextFocus } from '../composer/useTextFocus'

type SideChatHeadProps = { title: ReactNode; hint?: string; closeLabel: string; onClose(): void; className?: string }

/** Above the chat beside a call or a stage. Whoever opens it writes there. */
export function SideChatHead({ title, hint, closeLabel, onClose, className }: SideChatHeadProps) {
  const panel = useRef<Element>(null)
  // The header knows its panel only as its parent element, so it must stay a direct child of it.
  // React calls this with null on unmounting, which clears the reference.
  const findPanel = (head: HTMLElement | null) => {
    panel.current = head?.parentElement ?? null
  }
  useTakenCorner()
  useTextFocus(panel)
  return (
    <header ref={findPanel} className={mergeClassNames('flex h-10 shrink-0 items-center gap-2 border-b border-line pr-2 pl-4', className)}>
      <h2 className="min-w-0 truncate text-sm font-semibold">{title}</h2>
      <span className="min-w-0 flex-1 truncate text-xs text-quiet max-sm:invisible sideways:invisible">{hint}</span>
      <IconButton icon={X} label={closeLabel} onClick={onClose} />
    </header>
  )
}
