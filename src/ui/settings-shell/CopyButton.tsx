/*
 * Puts a given text on the clipboard at a press and shows the outcome in the button itself: the
 * state from useCopied picks icon and label, and a toast follows only when the copy went through.
 */
import { Check, Copy } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { toast } from '@/core/toast'
import { Button } from '../Button'
import { useTranslation } from '../texts'
import { useCopied } from '../useCopied'

type CopyButtonProps = { text: string; label: string; copiedLabel: string; notice: KnownText }

export function CopyButton({ text, label, copiedLabel, notice }: CopyButtonProps) {
  const { t } = useTranslation()
  const { isCopied, isRefused, copy } = useCopied()
  const take = async () => {
    if (await copy(text)) toast.success(t(notice))
  }
  // A refusal outranks the copied state in the label, and the polite live region has screen
  // readers announce the change. An empty text disables the button.
  return (
    <Button type="button" variant="secondary" disabled={!text} className="pointer-coarse:h-11" onClick={take}>
      {isCopied ? <Check aria-hidden className="text-ok-text" /> : <Copy aria-hidden />}
      <span aria-live="polite">{isRefused ? t('Browser menolak menyalin.') : isCopied ? copiedLabel : label}</span>
    </Button>
  )
}
