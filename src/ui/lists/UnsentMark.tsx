import { Clock3 } from 'lucide-react'
import type { Unsent } from '@/core/records'
import { useTranslation } from '../texts'

/** Most of what is written is taken at once: only a slow one is worth a mark. */
export function UnsentMark({ delivery }: Unsent) {
  const { t } = useTranslation()
  if (delivery !== 'waiting') return null
  return (
    <span title={t('Belum terkirim')} className="shrink-0 animate-fade-in [animation-delay:700ms] [animation-fill-mode:backwards]">
      <Clock3 aria-label={t('Belum terkirim')} className="size-3" />
    </span>
  )
}
