/*
 * Explains why a quest list is empty and offers a button that helps. The first matching reason
 * wins: search text, then filters, then the chosen tab, and finally that there are no quests at
 * all. A second component here invites the visitor to sign in.
 */
import { Trophy } from 'lucide-react'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '../texts'

/**
 * 'all' has no branch of its own below and ends at the last message.
 */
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

/**
 * The reset and show-all callbacks are gathered in actions; onAdd is taken out separately because
 * it may be missing.
 */
export function QuestEmptyState({ tab, search = '', hasFilters, onAdd, ...actions }: QuestEmptyStateProps) {
  const { t } = useTranslation()
  // The button needs both a label and a handler; with either missing, the message stands alone.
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
  // Checked first, since clearing the search is offered even when filters are set too. Spaces
  // alone don't count as a search, but the message quotes the text as it was typed.
  if (search.trim())
    return render(
      t('Tidak Ada Misi Ditemukan'),
      t('Tidak ada misi yang cocok dengan "{{search}}". Coba kata kunci lain.', { search }),
      t('Atur Ulang Pencarian'),
      actions.onResetSearch,
    )
  // Comes before the tabs: with a filter set, "nothing accepted yet" could be untrue, as the
  // filter may be hiding accepted quests.
  if (hasFilters)
    return render(
      t('Tidak Ada Misi yang Cocok'),
      t('Tidak ada misi yang sesuai dengan filter yang dipilih. Coba atur ulang filter Anda.'),
      t('Atur Ulang Filter'),
      actions.onResetFilters,
    )
  if (tab === 'accepted')
    return render(
      t('Belum Ada Misi yang Diterima'),
      t('Ambil dan terima misi dari tab Semua Misi untuk mulai mengumpulkan Dew gratis.'),
      t('Lihat Semua Misi'),
      actions.onShowAll,
    )
  if (tab === 'claimed')
    return render(
      t('Belum Ada Misi yang Diklaim'),
      t('Selesaikan misi dari tab Semua Misi dan kumpulkan Dew gratis.'),
      t('Lihat Semua Misi'),
      actions.onShowAll,
    )
  // The label is passed every time, but without onAdd no button appears, so those who can't add
  // quests see only the text.
  return render(
    t('Belum Ada Misi'),
    t('Belum ada misi saat ini. Misi baru akan muncul di sini saat tersedia.'),
    t('Tambah Misi Pertama'),
    onAdd,
  )
}

/**
 * Takes no quest data, only the handler for its login button.
 */
export function QuestSignIn({ onSignIn }: { onSignIn(): void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      icon={<Trophy aria-hidden strokeWidth={1.75} />}
      title={t('Ambil Misi')}
      description={t('Masuk ke Quorvane untuk mengambil misi dan mendapatkan hadiah Dew.')}
      action={
        <Button type="button" size="sm" onClick={onSignIn}>
          {t('Login')}
        </Button>
      }
    />
  )
}
