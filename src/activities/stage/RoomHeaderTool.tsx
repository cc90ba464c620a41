import type { LucideIcon } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { newsDot } from '@/ui/newsDot'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../texts'

type RoomHeaderToolProps = {
  icon: LucideIcon
  label: string
  isActive?: boolean
  /** Something is new in what it opens. */
  hasNews?: boolean
  className?: string
  onClick(): void
}

/** A button in the header of a call, a stage or an activity. */
export function RoomHeaderTool({ icon, label, isActive, hasNews, className, onClick }: RoomHeaderToolProps) {
  const { t } = useTranslation()
  const name = hasNews ? `${label}: ${t('Belum dibaca')}` : label
  return (
    <Tooltip label={name} side="bottom" delay={150}>
      <IconButton
        icon={icon}
        label={name}
        title={undefined}
        aria-pressed={isActive}
        className={mergeClassNames('max-lg:size-9 max-md:size-10', isActive && 'text-link', hasNews && newsDot, className)}
        iconClassName="size-4.5"
        onClick={onClick}
      />
    </Tooltip>
  )
}
