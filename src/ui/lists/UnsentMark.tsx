import { Clock3 } from 'lucide-react'
import type { Unsent } from '@/core/records'
import { LastingState } from '../LastingState'
import { useTranslation } from '../texts'
import { useWanted } from '../useWanted'

/** Most of what is written is taken at once: only a slow one is worth a mark, and only one that waits a word. */
export function UnsentMark({ delivery }: Unsent) {
  const { t } = useTranslation()
  const isWaiting = delivery === 'waiting'
  const hasWaited = useWanted(isWaiting)
  if (!hasWaited) return null
  return (
    <>
      {isWaiting && (
        <span title={t('Belum terkirim')} className="shrink-0 animate-appear [animation-delay:700ms]">
          <Clock3 aria-hidden className="size-3" />
        </span>
      )}
      <LastingState isOn={isWaiting} end={t(delivery ? 'Tidak terkirim' : 'Terkirim')} className="sr-only [animation-delay:3s]">
        {t('Belum terkirim')}
      </LastingState>
    </>
  )
}
