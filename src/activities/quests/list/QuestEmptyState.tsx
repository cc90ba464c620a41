import { Trophy } from 'lucide-react'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '../texts'

export type QuestTab = 'all' | 'accepted' | 'claimed'

type QuestEmptyStateProps = {
  tab: QuestTab
  search?: string
  hasFilters?: boolean
  onResetSearch(): void
  onResetFilters(): void
  onShowAll(): void
  /** Missing for everybody but administrators. */
  onAdd?(): void
}

export function QuestEmptyState({ tab, search = '', hasFilters, onAdd, ...actions }: QuestEmptyStateProps) {
  const { t } = useTranslation()
  const render = (title: string, description: string, label?: string, onPress?: () => void) => (
    <EmptyState
      icon={<Trophy aria-hidden strokeWidth={1.75} />}
      title={title}
      description={description}
      action={
        label &&
        onPress && (
          <Button type="button" variant="secondary" size="sm" onClick={onPress}>
            {label}
          </Button>
        )
      }
    />
  )
  if (search.trim())
    return render(
      t('Tidak Ada Quest Ditemukan'),
      t('Tidak ada quest yang cocok dengan "{{search}}". Coba kata kunci lain.', { search }),
      t('Reset Pencarian'),
      actions.onResetSearch,
    )
  if (hasFilters)
    return render(
      t('Tidak Ada Quest yang Cocok'),
      t('Tidak ada quest yang sesuai dengan filter yang dipilih. Coba atur ulang filter Anda.'),
      t('Reset Filter'),
      actions.onResetFilters,
    )
  if (tab === 'accepted')
    return render(
      t('Belum Ada Quest yang Diterima'),
      t('Ambil dan terima quest dari tab Semua Quest untuk mulai menjalankan misi dan mengumpulkan Dew gratis.'),
      t('Lihat Semua Quest'),
      actions.onShowAll,
    )
  if (tab === 'claimed')
    return render(
      t('Belum Ada Quest yang Diklaim'),
      t('Selesaikan quest dari tab Semua Quest dan kumpulkan Dew gratis.'),
      t('Lihat Semua Quest'),
      actions.onShowAll,
    )
  return render(
    t('Belum Ada Quest'),
    t('Database quest kosong saat ini. Quest baru akan muncul di sini saat tersedia.'),
    t('Tambah Quest Pertama'),
    onAdd,
  )
}

export function QuestSignIn({ onSignIn }: { onSignIn(): void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      icon={<Trophy aria-hidden strokeWidth={1.75} />}
      title={t('Ambil Quest')}
      description={t('Masuk ke Quorvane untuk mengambil misi dan mendapatkan hadiah Dew.')}
      action={
        <Button type="button" size="sm" onClick={onSignIn}>
          {t('Login')}
        </Button>
      }
    />
  )
}
