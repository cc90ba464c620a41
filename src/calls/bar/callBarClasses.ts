import { SPACING } from '@/ui/tokens'

const group = 'flex h-11 items-center rounded-xl border border-border bg-card px-1 shadow-near'

/** What the bars of calls and stages share. */
export const callBarClasses = {
  CONTAINER: `relative z-2 flex min-h-16 w-full shrink-0 flex-wrap items-center gap-1 bg-background py-2 ${SPACING.HORIZONTAL}`,
  /** From a tablet on both are as wide while there is room, so that the rest stays in the middle. */
  SIDE: 'flex min-w-max items-center sm:flex-1 sm:basis-0',
  /** On very small phones it has a line of its own. */
  MIDDLE:
    'flex grow flex-wrap items-center justify-center gap-2 max-[24rem]:gap-1 max-[22.5rem]:order-first max-[22.5rem]:basis-full sm:grow-0',
  PILL: group,
  PILL_GAP: `${group} gap-1`,
  BUTTON_ICON: 'h-9 w-10',
  DISCONNECT_BUTTON: 'h-11 w-13 rounded-xl max-[24rem]:w-11 sm:w-14',
  SIDE_BUTTON: 'size-9 text-quiet hover:text-foreground sm:size-10',
} as const
