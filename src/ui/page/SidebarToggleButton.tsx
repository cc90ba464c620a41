import { PanelLeft } from 'lucide-react'
import { Button } from '../Button'
import { mergeClassNames } from '../mergeClassNames'
import { Tooltip } from '../Tooltip'
import { useTranslation } from '../texts'

type SidebarToggleButtonProps = { onClick?(): void; className?: string; tooltipText?: string }

/** Opens the sidebar drawer where the sidebar itself has no room. */
export function SidebarToggleButton({ onClick, className, tooltipText }: SidebarToggleButtonProps) {
  const { t } = useTranslation()
  const label = tooltipText ?? t('Buka Menu Sidebar')
  if (!onClick) return null
  return (
    <Tooltip label={label} side="bottom" delay={200}>
      <Button
        type="button"
        variant="ghost"
        size="icon-sm"
        aria-label={label}
        className={mergeClassNames('text-quiet lg:hidden', className)}
        onClick={onClick}
      >
        <PanelLeft aria-hidden className="size-5" strokeWidth={1.75} />
      </Button>
    </Tooltip>
  )
}
