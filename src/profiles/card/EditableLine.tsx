import { Input } from '@/ui/Input'
import { isComposing } from '@/ui/isComposing'
import { mergeClassNames } from '@/ui/mergeClassNames'

type EditableLineProps = {
  label: string
  value: string
  onChange(text: string): void
  isEditing: boolean
  setIsEditing(isEditing: boolean): void
  /** What stands there while there is no text. */
  invitation: string
  placeholder?: string
  maxLength: number
  /** Stands before the text. */
  mark?: string
  className?: string
}

/** A short text on the card that is written where it stands. Enter or leaving it ends that. */
export function EditableLine({
  label,
  value,
  onChange,
  isEditing,
  setIsEditing,
  invitation,
  mark,
  className,
  ...field
}: EditableLineProps) {
  if (isEditing) {
    return (
      <Input
        thin
        autoFocus
        aria-label={label}
        value={value}
        onChange={({ target }) => onChange(target.value)}
        onBlur={() => setIsEditing(false)}
        onKeyDown={(event) => event.key === 'Enter' && !isComposing(event) && setIsEditing(false)}
        className="h-7 w-32 text-xs"
        {...field}
      />
    )
  }
  return (
    <button
      type="button"
      title={label}
      onClick={() => setIsEditing(true)}
      className={mergeClassNames('relative max-w-35 touch-target truncate rounded-sm pr-0.5 text-xs hover:text-foreground', className)}
    >
      {mark && `${mark} `}
      <span className={value ? undefined : 'italic opacity-80'}>{value || invitation}</span>
    </button>
  )
}
