import { Plus } from 'lucide-react'
import type { ReactNode } from 'react'
import { Button } from '@/ui/Button'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'

type EntryFieldProps = {
  label: string
  placeholder: string
  maxLength?: number
  /** Stands before what is typed and belongs to every entry. */
  prefix?: ReactNode
  value: string
  onChange(value: string): void
  addLabel: string
  onAdd(): void
  /** Why the last entry was not taken. */
  problem?: string
}

/** Adds entries to a list, with the button or with Enter. */
export function EntryField({ label, placeholder, maxLength, prefix, value, onChange, addLabel, onAdd, problem }: EntryFieldProps) {
  return (
    <form
      className="mt-3"
      onSubmit={(event) => {
        event.preventDefault()
        event.stopPropagation() // another form may stand around this dialog
        onAdd()
      }}
    >
      <div className="flex gap-2">
        <div className="relative min-w-0 flex-1">
          {prefix && <span className="absolute inset-y-0 left-3 flex items-center text-sm text-quiet">{prefix}</span>}
          <Input
            aria-label={label}
            aria-invalid={problem ? true : undefined}
            placeholder={placeholder}
            maxLength={maxLength}
            autoComplete="off"
            value={value}
            onChange={({ target }) => onChange(target.value)}
            className={mergeClassNames(prefix && 'pl-8')}
          />
        </div>
        <Button type="submit" variant="secondary" className="pointer-coarse:h-11">
          <Plus aria-hidden />
          {addLabel}
        </Button>
      </div>
      {problem && (
        <p role="alert" className="mt-1 text-xs text-danger-text">
          {problem}
        </p>
      )}
    </form>
  )
}
