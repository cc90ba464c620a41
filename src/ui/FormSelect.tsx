/*
 * Joins a Select with its label, its hint or error, and the ids that tie them together for screen
 * readers. Values pass through toItem on the way into the list and through fromItem on the way
 * out, so callers only meet their own values, the empty one included. It keeps no choice itself:
 * `value` leaves that to the caller, `defaultValue` to the Select.
 */
import { type ComponentType, isValidElement, type ReactElement, type ReactNode, useId } from 'react'
import { mergeClassNames } from './mergeClassNames'
import { Select, SelectContent, SelectItem, SelectTrigger, type SelectTriggerProps, SelectValue } from './Select'
import { useTranslation } from './texts'
import { TYPOGRAPHY } from './tokens'

export type SelectOption = {
  value: string
  label: string
  description?: string
  /**
   * Either a component, which Option draws at its usual size, or a finished element, which is used
   * as it is.
   */
  icon?: ComponentType<{ className?: string }> | ReactElement
  badge?: ReactNode
  disabled?: boolean
}

type FormSelectProps = {
  label?: ReactNode
  required?: boolean
  description?: ReactNode
  error?: ReactNode
  options: readonly SelectOption[]
  value?: string
  defaultValue?: string
  /**
   * Both this and onValueChange are called on a choice, this one first.
   */
  onChange?(value: string): void
  onValueChange?(value: string): void
  /** For options that are only known once somebody wants to see them. */
  onOpen?(): void
  placeholder?: string
  disabled?: boolean
  size?: SelectTriggerProps['size']
  id?: string
  /** The id of what explains the choice, where that stands outside. */
  describedBy?: string
  className?: string
  triggerClassName?: string
  contentClassName?: string
}

/** The list takes no empty value, yet "none" is a fair choice: inside, it goes by this name. */
const none = '\u0000none'
const toItem = (value: string) => (value === '' ? none : value)
const fromItem = (item: string) => (item === none ? '' : item)

export function FormSelect({
  label,
  required,
  description,
  error,
  options,
  value,
  defaultValue,
  onChange,
  onValueChange,
  onOpen,
  placeholder,
  disabled,
  size,
  id,
  describedBy,
  className,
  triggerClassName,
  contentClassName,
}: FormSelectProps) {
  const { t } = useTranslation()
  const ownId = useId()
  // The label and the hint's id both build on this, so an `id` from the caller has to be unique on
  // the page.
  const triggerId = id ?? ownId
  // An error takes the place of the description. Either one also takes the place of describedBy on
  // the trigger, which is used only when there is no hint.
  const hint = error || description
  const hasNone = options.some((option) => option.value === '')
  // Translates '' only if an option stands for it. With options '' and 'a', the value '' selects
  // the first; with 'a' alone it stays '', which matches no option, and the placeholder shows.
  const shown = (given: string) => (hasNone ? toItem(given) : given)

  function choose(item: string) {
    const chosen = fromItem(item)
    onChange?.(chosen)
    onValueChange?.(chosen)
  }

  // `value` and `defaultValue` are handed on only when defined, so the Select isn't given a key
  // for the one that is missing. onOpen runs on opening only, not on closing.
  return (
    <div className={mergeClassNames('flex w-full flex-col gap-1', className)}>
      {label && (
        <label htmlFor={triggerId} className="block text-xs font-semibold">
          {label}
          {required && <span className="ml-0.5 font-bold text-danger-text">*</span>}
        </label>
      )}
      <Select
        {...(value !== undefined && { value: shown(value) })}
        {...(defaultValue !== undefined && { defaultValue: shown(defaultValue) })}
        onValueChange={choose}
        onOpenChange={(isOpen) => isOpen && onOpen?.()}
        disabled={disabled}
        required={required}
      >
        <SelectTrigger
          id={triggerId}
          aria-label={label ? undefined : placeholder}
          size={size}
          aria-invalid={error ? true : undefined}
          aria-describedby={hint ? `${triggerId}-hint` : describedBy}
          className={triggerClassName}
        >
          <SelectValue placeholder={placeholder ?? t('Pilih opsi...')} />
        </SelectTrigger>
        <SelectContent className={mergeClassNames('bg-popover/95', contentClassName)}>
          {options.map((option) => (
            <Option key={option.value} {...option} />
          ))}
        </SelectContent>
      </Select>
      {hint && (
        <p id={`${triggerId}-hint`} className={mergeClassNames(TYPOGRAPHY.LABEL_HINT, error && 'text-danger-text')}>
          {hint}
        </p>
      )}
    </div>
  )
}

/**
 * What is left in `more`, the description, badge and disabled state, goes to SelectItem unchanged.
 * The value is always translated here, as SelectItem must not get an empty one.
 */
function Option({ value, label, icon: Icon, ...more }: SelectOption) {
  return (
    <SelectItem {...more} value={toItem(value)} icon={isValidElement(Icon) ? Icon : Icon && <Icon className="size-4" />}>
      {label}
    </SelectItem>
  )
}
