/*
 * Puts a text on the clipboard on a click and shows the outcome as icon and label. `take` finds
 * the text, `useCopied` copies it and holds the outcome, and a toast follows only if a `notice`
 * was given.
 */
import { Check, Copy } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { toast } from '@/core/toast'
import { Button, type ButtonProps } from './Button'
import { mergeClassNames } from './mergeClassNames'
import { useTranslation } from './texts'
import { useCopied } from './useCopied'

type CopyButtonProps = Omit<ButtonProps, 'children' | 'asChild' | 'onClick'> & {
  /** Or how to get it, where it isn't at hand. */
  text: string | (() => Promise<string | undefined>)
  label: string
  copiedLabel?: string
  notice?: KnownText
}

/** Copies a text, and says what became of it in the place of its label. */
export function CopyButton({ text, label, copiedLabel, notice, variant = 'secondary', size, className, ...props }: CopyButtonProps) {
  const { t } = useTranslation()
  const { isCopied, isRefused, copy } = useCopied()
  const take = async () => {
    // A function counts as a text at hand, so the button is enabled before anyone knows whether
    // there is one.
    const found = typeof text === 'string' ? text : await text()
    // An empty or undefined result ends here without copying. The notice waits for `copy` to
    // report success.
    if (found && (await copy(found)) && notice) toast.success(t(notice))
  }
  return (
    <Button
      type="button"
      variant={variant}
      size={size}
      disabled={!text}
      className={mergeClassNames(!size && 'pointer-coarse:h-11', className)}
      onClick={take}
      {...props}
    >
      {isCopied ? <Check aria-hidden /> : <Copy aria-hidden />}
      <span aria-live="polite">{isRefused ? t('Browser menolak menyalin.') : isCopied ? (copiedLabel ?? t('Tersalin')) : label}</span>
    </Button>
  )
}
