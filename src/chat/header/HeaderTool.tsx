import type { ComponentProps } from 'react'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'

type HeaderToolProps = ComponentProps<typeof IconButton> & {
  /** What it shows is on screen. */
  isActive?: boolean
}

/** The size of the header's buttons, also of those that come from elsewhere. */
export const toolSize = 'size-10 md:size-9 lg:size-8'

export function HeaderTool({ isActive = false, className, ...props }: HeaderToolProps) {
  return (
    <Tooltip label={props.label} side="bottom" delay={150}>
      <IconButton
        {...props}
        title={undefined} // the tooltip says it already
        iconClassName="size-4.5"
        className={mergeClassNames(
          toolSize,
          'aria-expanded:bg-accent aria-expanded:text-accent-foreground',
          isActive && 'lg:bg-accent lg:text-accent-foreground',
          className,
        )}
      />
    </Tooltip>
  )
}
