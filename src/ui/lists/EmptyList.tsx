import { CloudOff } from 'lucide-react'
import type { ReactNode } from 'react'
import { Button } from '../Button'
import { EmptyState } from '../page/EmptyState'
import { useTranslation } from '../texts'
import { RowBones } from './RowBones'
import type { Arrival } from './useArrival'

type EmptyListProps = {
  arrival: Arrival
  onRetry(): void
  /** What stands there until the list has come. */
  bones?: ReactNode
  /** Says what belongs here, once it is certain that there is nothing. */
  children: ReactNode
}

/** Stands in the place of a list that has no rows to show. */
export function EmptyList({ arrival, onRetry, bones, children }: EmptyListProps) {
  const { t } = useTranslation()
  if (arrival === 'here') return children
  if (arrival === 'underway') return bones ?? <RowBones />
  return (
    <EmptyState
      role="alert"
      icon={<CloudOff aria-hidden strokeWidth={1.75} />}
      title={t('Daftar ini tidak dapat dimuat')}
      description={t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.')}
      action={
        <Button type="button" variant="secondary" size="sm" onClick={onRetry}>
          {t('Coba lagi')}
        </Button>
      }
    />
  )
}
