import { type ReactNode, useId } from 'react'
import { Switch } from '../Switch'

type SwitchRowProps = { label: ReactNode; hint?: ReactNode; checked: boolean; onChange(checked: boolean): void }

export function SwitchRow({ label, hint, checked, onChange }: SwitchRowProps) {
  const id = useId()
  return (
    <div className="flex items-start justify-between gap-6 py-2">
      <div className="min-w-0">
        <label htmlFor={id} className="block cursor-pointer text-sm">
          {label}
        </label>
        {hint && (
          <p id={`${id}-hint`} className="mt-0.5 max-w-prose text-xs/4.5 text-pretty text-quiet">
            {hint}
          </p>
        )}
      </div>
      <Switch id={id} checked={checked} onCheckedChange={onChange} aria-describedby={hint ? `${id}-hint` : undefined} className="mt-px" />
    </div>
  )
}
