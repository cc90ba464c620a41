/*
 * An Input under its label, with room for an icon inside. The generated id ties the two, so
 * callers leave `id` out.
 */
import type { LucideIcon } from 'lucide-react'
import { type ComponentProps, type ReactNode, useId } from 'react'
import { Input } from './Input'
import { mergeClassNames } from './mergeClassNames'
import { TYPOGRAPHY } from './tokens'

type TextFieldProps = ComponentProps<typeof Input> & { label: ReactNode; labelClassName?: string; icon?: LucideIcon }

/**
 * The icon ends at 2.5 + 4 = 6.5 spacing units; a padding of 8.5 leaves two between it and the
 * text.
 */
export function TextField({ label, labelClassName, icon: Icon, className, ...props }: TextFieldProps) {
  const id = useId()
  return (
    <div>
      <label htmlFor={id} className={mergeClassNames(TYPOGRAPHY.LABEL_INPUT, labelClassName)}>
        {label}
      </label>
      <div className="relative">
        {Icon && <Icon aria-hidden className="absolute inset-y-0 left-2.5 my-auto size-4 text-quiet" strokeWidth={1.75} />}
        <Input id={id} className={mergeClassNames(Icon && 'pl-8.5', className)} {...props} />
      </div>
    </div>
  )
}
