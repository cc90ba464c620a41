import { Lock } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from './texts'

/** Stands in the place of the text box for those who only read here. What they had begun to write stays. */
export function SilencedComposer({ className }: { className?: string }) {
  const { t } = useTranslation()
  return (
    <div className={mergeClassNames('shrink-0 px-2 pt-1 pb-[max(8px,env(safe-area-inset-bottom))] lg:px-4 lg:pb-3', className)}>
      <p
        role="status"
        className="flex min-h-12.5 items-center gap-2.5 rounded-xl border border-line bg-field px-3.5 py-2 text-sm text-quiet lg:min-h-11.5"
      >
        <Lock aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
        {t('Anda tidak memiliki izin untuk mengirim pesan di channel ini.')}
      </p>
    </div>
  )
}
