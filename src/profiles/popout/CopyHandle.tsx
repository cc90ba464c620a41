/*
 * Shows a handle as a button that copies it, with icon, tooltip and a spoken status for the
 * outcome. The "@" is added here to both the shown and the copied text, so the handle must come
 * without one.
 */
import { Check, Copy, X } from 'lucide-react'
import { useCopied } from '@/ui/useCopied'
import { useTranslation } from '../texts'

/** Somebody's username; a press copies it. */
export function CopyHandle({ handle }: { handle: string }) {
  const { t } = useTranslation()
  const { isCopied, isRefused, copy } = useCopied()
  // Success is tested first, then refusal; otherwise the plain copy sign stands.
  const Icon = isCopied ? Check : isRefused ? X : Copy
  return (
    <button
      type="button"
      title={isRefused ? t('Browser menolak menyalin.') : t('Klik untuk menyalin username')}
      onClick={() => copy(`@${handle}`)}
      className="relative flex max-w-full touch-target items-center gap-1 rounded-sm text-xs hover:underline"
    >
      <span className="truncate">{`@${handle}`}</span>
      <Icon aria-hidden className="size-3 shrink-0" />
      <span role="status" className="sr-only">
        {isCopied ? t('Tersalin!') : isRefused ? t('Browser menolak menyalin.') : ''}
      </span>
    </button>
  )
}
