/*
 * A Textarea under its label, tied together by a generated id; an `id` among the props would cut
 * that tie.
 */
import { type ComponentProps, useId } from 'react'
import { Textarea } from './Textarea'
import { TYPOGRAPHY } from './tokens'

export function TextAreaField({ label, ...props }: ComponentProps<typeof Textarea> & { label: string }) {
  const id = useId()
  return (
    <div>
      <label htmlFor={id} className={TYPOGRAPHY.LABEL_INPUT}>
        {label}
      </label>
      <Textarea id={id} {...props} />
    </div>
  )
}
