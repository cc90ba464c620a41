/*
 * A small button whose `label` is its tooltip, while `text` stands beside the icon and on narrow
 * screens is left to screen readers.
 */
import { CheckCheck } from 'lucide-react'
import { Button } from '@/ui/Button'

type MarkAllReadButtonProps = {
  label: string
  /** Beside the icon where there is room. */
  text: string
  onClick(): void
}

export const MarkAllReadButton = ({ label, text, onClick }: MarkAllReadButtonProps) => (
  <Button type="button" variant="ghost" size="sm" title={label} className="text-xs text-quiet hover:text-foreground" onClick={onClick}>
    <CheckCheck aria-hidden strokeWidth={1.75} />
    <span className="max-sm:sr-only">{text}</span>
  </Button>
)
