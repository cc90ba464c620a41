/*
 * A search field whose text belongs to the parent, with a clear button and a submit button. Typing
 * goes out through setQuery and Enter or the button through onSubmit, while a pasted video address
 * takes a way of its own to onPasteUrl and skips both.
 */
import { Search, X } from 'lucide-react'
import type { ClipboardEvent, FormEvent } from 'react'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { videoIdInAddress } from './videoAddress'

type VideoSearchFormProps = {
  query: string
  setQuery(text: string): void
  /**
   * Gets the form's event as it is; the receiver has to call preventDefault, or the browser
   * submits the form and loads a page.
   */
  onSubmit(event: FormEvent): void
  /** A pasted address is meant to be played, not to be read. */
  onPasteUrl?(text: string): void
  placeholder?: string
  className?: string
}

export function VideoSearchForm({ query, setQuery, onSubmit, onPasteUrl, placeholder, className }: VideoSearchFormProps) {
  const { t } = useTranslation()
  const label = placeholder ?? t('Cari atau tempel tautan YouTube...')
  const onPaste = (event: ClipboardEvent) => {
    const text = event.clipboardData.getData('text')
    // Other text, or a form without onPasteUrl, is pasted as usual and arrives through onChange.
    if (!onPasteUrl || !videoIdInAddress(text)) return
    // Keeps the address out of the field, since onPasteUrl receives the whole pasted text instead.
    event.preventDefault()
    onPasteUrl(text)
  }
  return (
    <form className={mergeClassNames('flex gap-2', className)} onSubmit={onSubmit}>
      <div className="relative min-w-0 flex-1">
        <Search aria-hidden className="pointer-events-none absolute top-1/2 left-3 size-4 -translate-y-1/2 text-quiet" />
        <Input
          value={query}
          placeholder={label}
          aria-label={label}
          enterKeyHint="search"
          className="px-9"
          onChange={(event) => setQuery(event.target.value)}
          onPaste={onPaste}
        />
        {query && (
          <IconButton
            icon={X}
            label={t('Hapus pencarian')}
            size="icon-xs"
            className="absolute top-1/2 right-1.5 -translate-y-1/2"
            onClick={() => setQuery('')}
          />
        )}
      </div>
      <Button type="submit" variant="secondary" title={t('Cari (Enter)')} className="pointer-coarse:h-11">
        {t('Search')}
      </Button>
    </form>
  )
}
