/*
 * Provides a controlled text field that grows with its text and sends on Enter. The height is
 * measured again after each change of value, also one that comes from the parent, and when the
 * window is resized, because another width wraps the lines differently.
 */
import { type KeyboardEvent, useEffect, useRef } from 'react'
import { isComposing } from '@/ui/isComposing'
import { useTranslation } from '../texts'

/** As high as its text, up to where it scrolls. */
function fitHeight(field: HTMLTextAreaElement): void {
  // Reset before measuring, because scrollHeight is never less than the field's current inner
  // height: without this the field would grow but not shrink.
  field.style.height = '' // one line
  // An empty field keeps the height of its class, so the long placeholder has no say in it.
  if (field.value) field.style.height = `${field.scrollHeight}px`
}

type PromptFieldProps = { value: string; onChange(value: string): void; onSend(): void }

export function PromptField({ value, onChange, onSend }: PromptFieldProps) {
  const { t } = useTranslation()
  const field = useRef<HTMLTextAreaElement>(null)
  const placeholder = t("Tanya atau perintahkan Tovik (contoh: 'buatkan kalkulator', 'buka whiteboard', 'kirim DM')...")

  // biome-ignore lint/correctness/useExhaustiveDependencies: the height follows the text.
  useEffect(() => {
    const adjust = () => field.current && fitHeight(field.current)
    adjust()
    window.addEventListener('resize', adjust)
    return () => window.removeEventListener('resize', adjust)
  }, [value])

  const onKeyDown = (event: KeyboardEvent) => {
    // Shift+Enter goes on to make a new line, and an Enter during composition confirms the
    // composed characters instead of sending.
    if (event.key !== 'Enter' || event.shiftKey || isComposing(event)) return
    event.preventDefault()
    onSend()
  }

  return (
    <textarea
      ref={field}
      rows={1}
      enterKeyHint="send"
      value={value}
      aria-label={placeholder}
      placeholder={placeholder}
      className="h-9 max-h-39 min-w-0 flex-1 resize-none overflow-x-hidden px-1.5 py-1.75 @max-md:order-first @max-md:basis-full text-base text-ellipsis text-foreground outline-none placeholder:truncate placeholder:text-quiet pointer-coarse:text-[16px]"
      onChange={(event) => onChange(event.target.value)}
      onKeyDown={onKeyDown}
    />
  )
}
