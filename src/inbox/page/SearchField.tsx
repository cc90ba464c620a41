/*
 * A controlled text field with a search icon on the left and, while it holds text, a button on the
 * right that empties it. It keeps no text of its own: typing and clearing both end in onChange,
 * and the parent has to hand the new value back.
 */
import { Search, X } from 'lucide-react'
import type { ComponentProps } from 'react'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { useTranslation } from '@/ui/translation/useTranslation'

type SearchFieldProps = Omit<ComponentProps<typeof Input>, 'value' | 'onChange'> & { value: string; onChange(text: string): void }

/**
 * The remaining props are spread after the defaults, so a className from the caller replaces the
 * one here, together with the paddings that keep text clear of both icons.
 */
export function SearchField({ value, onChange, placeholder, ...props }: SearchFieldProps) {
  const { t } = useTranslation()
  return (
    <div className="relative min-w-0 flex-1">
      <Search aria-hidden className="pointer-events-none absolute inset-y-0 left-2.5 my-auto size-4 text-quiet" strokeWidth={1.75} />
      <Input
        aria-label={placeholder}
        placeholder={placeholder}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        className="pr-9 pl-8.5 text-ellipsis"
        {...props}
      />
      {value && (
        <IconButton
          icon={X}
          label={t('Hapus pencarian')}
          size="icon-xs"
          className="absolute inset-y-0 right-1.5 my-auto"
          onClick={() => onChange('')}
        />
      )}
    </div>
  )
}
