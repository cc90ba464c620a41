import { floatingPanel } from '@/ui/menuClasses'
import { mergeClassNames } from '@/ui/mergeClassNames'

/** The panels that open above the text box while it is written in. */
export const completionPanel = mergeClassNames(
  floatingPanel,
  'absolute inset-x-0 bottom-full z-20 mb-2 animate-menu-in overflow-y-auto overscroll-y-contain',
)

export const completionRow =
  'flex h-9 w-full items-center gap-2 rounded-md px-2 text-left text-sm pointer-coarse:h-11 [content-visibility:auto]'
