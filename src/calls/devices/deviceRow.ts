import { menuRow } from '@/ui/menuClasses'
import { mergeClassNames } from '@/ui/mergeClassNames'

/** A button that looks like a menu's row: unlike one, it isn't lit while it has the focus. */
export const deviceRow = mergeClassNames(
  menuRow,
  'w-full text-left hover:bg-press focus-visible:-outline-offset-2 focus-visible:outline-solid',
)
