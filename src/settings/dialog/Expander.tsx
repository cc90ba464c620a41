/*
 * Folds its children away behind a button that names them and may carry a hint.
 */
import { ChevronDown } from 'lucide-react'
import { type ReactNode, useId, useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { type HintProps, SettingHint } from '@/ui/settings-shell/SettingHint'

/**
 * The fields of HintProps are gathered in `hint` and go to SettingHint unread.
 */
type ExpanderProps = HintProps & {
  label: ReactNode
  /** In place of the label while it is open. */
  openLabel?: ReactNode
  /** Stands before the label. */
  icon?: ReactNode
  children: ReactNode
}

/** What few people need: it shows when asked for. */
export function Expander({ label, openLabel = label, icon, children, ...hint }: ExpanderProps) {
  // Closed at first. Children are drawn only while it is open, so closing discards whatever state
  // they hold.
  const [isOpen, setIsOpen] = useState(false)
  // Unique to each expander, so several can stand on one page. The button refers to it only while
  // open, as no element has this id otherwise.
  const id = useId()
  return (
    <div data-slot="setting">
      <button
        type="button"
        aria-expanded={isOpen}
        aria-controls={isOpen ? id : undefined}
        className="-mx-2 flex w-[calc(100%+1rem)] items-center gap-3 rounded-lg px-2 py-2 text-left transition-colors hover:bg-hover active:bg-press pointer-coarse:min-h-11"
        onClick={() => setIsOpen(!isOpen)}
      >
        {icon}
        <span className="min-w-0 flex-1">
          <span className="block text-sm">{isOpen ? openLabel : label}</span>
          <SettingHint {...hint} as="span" />
        </span>
        <ChevronDown aria-hidden className={mergeClassNames('size-4 shrink-0 text-quiet transition-transform', isOpen && 'rotate-180')} />
      </button>
      {isOpen && <div id={id}>{children}</div>}
    </div>
  )
}
