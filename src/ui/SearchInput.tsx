/*
 * A controlled search field with a magnifier on its left and, while there is text, a button that
 * empties it. The text lives with the caller: typing and clearing both go out through `onChange`
 * as plain strings.
 */
import { Search, X } from 'lucide-react'
import { type ComponentProps, useRef } from 'react'
import { IconButton } from './IconButton'
import { Input } from './Input'
import { mergeClassNames } from './mergeClassNames'
import { useTranslation } from './texts'

/**
 * `ref` is left out because the component needs its own to focus the field.
 */
type SearchInputProps = Omit<ComponentProps<typeof Input>, 'value' | 'onChange' | 'ref'> & { value: string; onChange(text: string): void }

/** Finds something in the list below it. The placeholder is its name, too. */
export function SearchInput({ value, onChange, className, ...props }: SearchInputProps) {
  const { t } = useTranslation()
  const field = useRef<HTMLInputElement>(null)
  // The button goes away with the text, and the focus would be lost with it, so the field takes it
  // and one can type on.
  const clear = () => {
    onChange('')
    field.current?.focus()
  }
  return (
    <div className="relative min-w-0 flex-1">
      <Search
        aria-hidden
        className={mergeClassNames(
          'pointer-events-none absolute inset-y-0 left-2.5 my-auto text-quiet',
          props.thin ? 'size-3.5' : 'size-4',
        )}
        strokeWidth={1.75}
      />
      <Input
        ref={field}
        aria-label={props.placeholder}
        value={value}
        className={mergeClassNames('pl-8.5', value && 'pr-9', className)}
        onChange={(event) => onChange(event.target.value)}
        {...props}
      />
      {value && (
        <IconButton icon={X} label={t('Hapus pencarian')} size="icon-xs" className="absolute inset-y-0 right-1.5 my-auto" onClick={clear} />
      )}
    </div>
  )
}
