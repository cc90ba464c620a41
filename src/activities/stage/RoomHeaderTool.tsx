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
  /** Only where the label stays the same: one that changes says it already. */
  'aria-pressed'?: boolean
  onClick(): void
}

/** A button in the header of a call, a stage or an activity. */
export function RoomHeaderTool({ label, isActive, hasNews, className, ...props }: RoomHeaderToolProps) {
  const { t } = useTranslation()
  const name = hasNews ? `${label}: ${t('Belum dibaca')}` : label
  return (
    <Tooltip label={name} side="bottom" delay={150}>
      <IconButton
        {...props}
        label={name}
        title={undefined}
        className={mergeClassNames('max-lg:size-9 max-md:size-10', isActive && 'text-link', hasNews && newsDot, className)}
        iconClassName="size-4.5"
      />
    </Tooltip>
  )
}
