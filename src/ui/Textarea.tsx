/*
 * A field of several lines with the look that Input shares; it can be dragged taller, not wider.
 */
import type { ComponentProps } from 'react'
import { fieldClasses } from './Input'
import { mergeClassNames } from './mergeClassNames'

export function Textarea({ className, ...props }: ComponentProps<'textarea'>) {
  return <textarea data-slot="textarea" className={mergeClassNames(fieldClasses, 'min-h-20 resize-y px-2.5 py-2', className)} {...props} />
}
