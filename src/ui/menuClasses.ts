/** What the panels and rows of all menus and selects share. */
export const floatingPanel =
  'floating max-w-[calc(100vw-16px)] rounded-menu border border-border bg-popover p-1 text-popover-foreground shadow-float outline-none'

/** On a phone there is little room beside the menu: the rows wrap there, and lie over it rather than beyond the edge. */
export const submenu = [
  'min-w-32 max-w-[max(8rem,var(--radix-popper-available-width))] overflow-hidden',
  'data-[side=right]:translate-x-[min(0px,var(--radix-popper-available-width)-100%)]',
  'data-[side=left]:translate-x-[max(0px,100%-var(--radix-popper-available-width))]',
]

export const menuRow = [
  'relative flex min-h-8 cursor-pointer items-center gap-2 rounded-md px-2 py-1 text-sm font-medium select-none outline-none pointer-coarse:min-h-11',
  'data-[disabled]:pointer-events-none data-[disabled]:opacity-50 data-[inset]:pl-8',
  "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-4 [&_svg:not([class*='text-'])]:text-quiet",
]

export const dangerRow = "text-danger-text data-[highlighted]:bg-danger-tint [&_svg:not([class*='text-'])]:text-danger-text"

export const litRow =
  "data-[highlighted]:bg-fill data-[highlighted]:text-primary-foreground data-[highlighted]:[&_svg:not([class*='text-'])]:text-primary-foreground"
