/*
 * Passes on Radix's root and trigger; the slot name marks the trigger for styles.
 */
import { ContextMenu as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'

export const ContextMenu = Primitive.Root

export function ContextMenuTrigger(props: ComponentProps<typeof Primitive.Trigger>) {
  return <Primitive.Trigger data-slot="context-menu-trigger" {...props} />
}
