import { SPACING } from '@/ui/tokens'

const group = 'flex h-11 items-center rounded-xl border border-border bg-card px-1 shadow-near'

/** What the bars of calls and stages share. */
export const callBarClasses = {
  CONTAINER: `relative z-2 grid h-16 w-full shrink-0 grid-cols-[auto_1fr_auto] items-center gap-1 bg-background sm:grid-cols-[1fr_auto_1fr] ${SPACING.HORIZONTAL}`,
  PILL: group,
  PILL_GAP: `${group} gap-1`,
  BUTTON_ICON: 'h-9 w-10',
  DISCONNECT_BUTTON: 'h-11 w-13 rounded-xl sm:w-14',
  SIDE_BUTTON: 'size-9 text-quiet hover:text-foreground sm:size-10',
} as const
