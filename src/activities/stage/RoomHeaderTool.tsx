import type { LucideIcon } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'

type RoomHeaderToolProps = { icon: LucideIcon; label: string; isActive?: boolean; className?: string; onClick(): void }

/** A button in the header of a call, a stage or an activity. */
export function RoomHeaderTool({ icon, label, isActive, className, onClick }: RoomHeaderToolProps) {
  return (
    <Tooltip label={label} side="bottom" delay={150}>
      <IconButton
        icon={icon}
        label={label}
        title={undefined}
        aria-pressed={isActive}
        className={mergeClassNames('max-lg:size-9 max-md:size-10', isActive && 'text-link', className)}
        iconClassName="size-4.5"
        onClick={onClick}
      />
    </Tooltip>
  )
}
