import { LoaderCircle } from 'lucide-react'
import { useTranslation } from './texts'

/** A dialog that was asked for and is still on its way. It holds nobody up: the page under it can be used. */
export function DialogBones() {
  const { t } = useTranslation()
  return (
    <div role="status" className="pointer-events-none fixed inset-0 z-50 grid place-items-center">
      <span className="grid size-12 animate-appear place-items-center rounded-tile border border-border bg-card shadow-float [animation-delay:300ms]">
        <LoaderCircle aria-hidden className="size-5 animate-spin text-quiet" />
        <span className="sr-only">{t('Memuat...')}</span>
      </span>
    </div>
  )
}
