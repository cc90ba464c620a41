/*
 * Offers one search text in two places: a field in the page from the `lg` width upwards, and below
 * it a button that opens a bar over the header. Both fields show the `value` of the owner and
 * report through the same `onChange`, so the text survives opening, closing and a change of width.
 * Only whether the bar is open is kept here. While the bar is closed, a tint and a dot on the
 * button tell that a search is still active.
 */
import { CircleX, Search, X } from 'lucide-react'
import { type KeyboardEvent, useEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { BackGesture } from '../BackGesture'
import { Button } from '../Button'
import { IconButton } from '../IconButton'
import { Input } from '../Input'
import { mergeClassNames } from '../mergeClassNames'
import { SearchInput } from '../SearchInput'
import { useTranslation } from '../texts'

type CollapsibleSearchInputProps = {
  value: string
  onChange(text: string): void
  placeholder?: string
  className?: string
  /** Width classes of the field where the bar has room for it. */
  inputWidth?: string
  /**
   * Goes to the wide field alone; the bar's input gets none, so the id stays single while both are
   * in the document.
   */
  id?: string
}

/** A field where there is room; elsewhere a button that opens a search bar over the page's header. */
export function CollapsibleSearchInput({
  value,
  onChange,
  placeholder: givenPlaceholder,
  className,
  inputWidth = 'w-36 sm:w-44 md:w-48',
  id,
}: CollapsibleSearchInputProps) {
  const { t } = useTranslation()
  const placeholder = givenPlaceholder ?? t('Cari...')
  const [isExpanded, setIsExpanded] = useState(false)
  const barInput = useRef<HTMLInputElement>(null)
  const toggle = useRef<HTMLButtonElement>(null)

  // The bar's input exists only once the open state has been drawn, so it can't be focused in the
  // click handler itself.
  useEffect(() => {
    if (isExpanded) barInput.current?.focus()
  }, [isExpanded])

  // Closing leaves the text as it is. Focus goes back to the button that opened the bar, as it
  // would otherwise be lost with the input that disappears.
  const collapse = () => {
    setIsExpanded(false)
    toggle.current?.focus()
  }
  // Shared by both fields, so that they act alike on the keyboard.
  const field = {
    value,
    placeholder,
    // Escape works in two steps: with "abc" in the bar, the first press empties it and the second
    // closes it. In the wide field, with the bar closed, a press on an empty field changes
    // nothing.
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return
      event.preventDefault() // else it counts as a back gesture, too
      if (value) onChange('')
      else if (isExpanded) collapse()
    },
  }

  // This element is made at every draw but mounted only while the bar is open, and so is the
  // `BackGesture` in it, which closes the bar just as the X button does.
  const bar = (
    <search className="fixed inset-x-0 top-7 z-50 flex h-12 animate-drop-in items-center gap-2 border-b border-line bg-background pr-[max(0.75rem,env(safe-area-inset-right))] pl-[max(0.75rem,env(safe-area-inset-left))] shadow-near lg:hidden">
      <BackGesture onBack={collapse} />
      <Search aria-hidden className="size-4 shrink-0 text-quiet" />
      <div className="relative min-w-0 flex-1">
        <Input
          {...field}
          ref={barInput}
          aria-label={placeholder}
          className="h-8 pr-8 pointer-coarse:h-10"
          onChange={(event) => onChange(event.target.value)}
        />
        {value && (
          <IconButton
            icon={CircleX}
            label={t('Hapus teks')}
            size="icon-xs"
            className="absolute inset-y-0 right-1 my-auto"
            onClick={() => onChange('')}
          />
        )}
      </div>
      <IconButton icon={X} label={t('Tutup')} title={t('Tutup (ESC)')} onClick={collapse} />
    </search>
  )

  // The wide field and the button are both in the document at any width; the style sheet alone
  // decides which is seen. The bar is hung into the body, so that no ancestor here can clip it or
  // become the frame for its fixed position.
  return (
    <div data-slot="collapsible-search" className={mergeClassNames('flex shrink-0 items-center', className)}>
      <div className={mergeClassNames('relative hidden lg:block', inputWidth)}>
        <SearchInput {...field} onChange={onChange} thin id={id} className="h-7 text-xs pointer-coarse:h-9" />
      </div>
      <Button
        ref={toggle}
        type="button"
        variant="ghost"
        size="icon-sm"
        title={placeholder}
        aria-label={placeholder}
        aria-expanded={isExpanded}
        className={mergeClassNames('text-quiet lg:hidden', value && 'bg-tint text-link')}
        onClick={() => setIsExpanded(true)}
      >
        <Search aria-hidden strokeWidth={1.75} />
        {value && <span data-slot="search-dot" className="absolute top-0.5 right-0.5 size-2 rounded-full bg-primary" />}
      </Button>
      {isExpanded && createPortal(bar, document.body)}
    </div>
  )
}
