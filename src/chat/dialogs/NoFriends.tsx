/*
 * Tells apart a friend list that is still loading, one that failed and one that is truly empty.
 * EmptyList gets the arrival and the retry, and the invitation to add friends is its child.
 */
import { LoaderCircle, Users } from 'lucide-react'
import { EmptyList } from '@/ui/lists/EmptyList'
import type { Arrival } from '@/ui/lists/useArrival'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from './texts'

/** Stands where friends could be chosen. */
export function NoFriends(props: { arrival: Arrival; onRetry(): void }) {
  const { t } = useTranslation()
  const bones = (
    <p className="flex items-center justify-center gap-2 py-12 text-sm text-quiet">
      <LoaderCircle aria-hidden className="size-4 animate-spin" />
      {t('Memuat daftar teman...')}
    </p>
  )
  // The spread passes arrival and onRetry on unchanged; bones is what to show during loading.
  return (
    <EmptyList {...props} bones={bones}>
      <EmptyState
        compact
        icon={<Users aria-hidden />}
        title={t('Belum ada teman di daftar kontak Anda')}
        description={t('Tambahkan teman terlebih dahulu melalui menu Teman untuk mulai mengobrol bersama dalam grup.')}
      />
    </EmptyList>
  )
}
