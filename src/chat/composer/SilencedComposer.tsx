import { Lock } from 'lucide-react'
import type { ReactNode } from 'react'
import type { LiveValue } from '@/core/liveValue'
import { useOwnRights } from '@/core/ownRights'
import { KeptWords } from '@/ui/KeptWords'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from './texts'

type SilencedComposerProps = {
  /** What had been begun here. It is in the text box again when the right to write comes back. */
  begun: LiveValue<string>
  /** The files that were to go with it. */
  files?: ReactNode
  /** What else was begun and can only be copied. */
  others?: ReactNode
  className?: string
}

/** Stands in the place of the text box for those who only read here. */
export function SilencedComposer({ begun, files, others, className }: SilencedComposerProps) {
  const { t } = useTranslation()
  const { isAwaited } = useOwnRights()
  return (
    <div className={mergeClassNames('shrink-0 px-2 pt-1 pb-[max(8px,env(safe-area-inset-bottom))] lg:px-4 lg:pb-3', className)}>
      <div className="rounded-xl border border-line bg-field">
        {files}
        <p role="status" className="flex min-h-12 items-center gap-2.5 px-3.5 py-2 text-sm text-quiet lg:min-h-11">
          {!isAwaited && (
            <>
              <Lock aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
              <span>{t('Anda tidak memiliki izin untuk mengirim pesan di channel ini.')}</span>
            </>
          )}
        </p>
        <KeptWords title={t('Belum terkirim')} words={begun} />
        {others}
      </div>
    </div>
  )
}
