/*
 * Shows the quest filters as groups of buttons in a sheet. The groups are described as data first
 * and then drawn by one loop, so the loop needs no knowledge of which filter a button changes. The
 * current filters come from the parent, and each press sends back a complete new set; nothing is
 * held here until closing. Resetting sends noFilters.
 */
import { Check, Star } from 'lucide-react'
import type { ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { FilterSheet } from '@/ui/page/FilterSheet'
import { DewDrop } from '../DewText'
import { countFilters, noFilters, type QuestFilters, questCategories, questStatuses } from '../questFilters'
import { useTranslation } from '../texts'

type QuestFilterSheetProps = { open: boolean; onClose(): void; filters: QuestFilters; onChange(filters: QuestFilters): void }
/**
 * isOn drives the pressed state, the tint and the check mark together. The key needs to be unique
 * only within its group, since each group renders its own list.
 */
type Option = { key: string; label: KnownText; mark?: ReactNode; isOn: boolean; onPress(): void }

/** Every change counts at once. */
export function QuestFilterSheet({ open, onClose, filters, onChange }: QuestFilterSheetProps) {
  const { t } = useTranslation()
  // Lays the change over the current filters, so the others survive: with category 'game' set,
  // change({ isHighReward: true }) reports both. It makes a new object and leaves the one from the
  // parent as it was.
  const change = (changes: Partial<QuestFilters>) => onChange({ ...filters, ...changes })
  // Rebuilt on every render, so that isOn and the handlers match the filters just received. Titles
  // and labels stay untranslated here and go through t() when drawn; the title also serves as the
  // section's key.
  const groups: { title: KnownText; options: Option[] }[] = [
    {
      title: 'Kategori Misi',
      options: questCategories.map(({ value, label }) => ({
        key: value,
        label,
        isOn: filters.category === value,
        // Sets one value in place of another, so a single category is on at a time. Pressing the
        // chosen one again keeps it; it doesn't switch it off.
        onPress: () => change({ category: value }),
      })),
    },
    {
      title: 'Status Misi',
      options: questStatuses.map(({ value, label }) => ({
        key: value,
        label,
        isOn: filters.status === value,
        // Works like the category: choosing a status replaces the previous one.
        onPress: () => change({ status: value }),
      })),
    },
    {
      title: 'Tampilkan Hanya',
      options: [
        {
          key: 'reward',
          label: 'Hadiah Dew Tinggi (≥ 250)',
          mark: <DewDrop />,
          isOn: filters.isHighReward,
          // Unlike the two groups above, this flips its own flag, so a second press turns it off
          // and it can be combined with the badge filter.
          onPress: () => change({ isHighReward: !filters.isHighReward }),
        },
        {
          key: 'featured',
          label: 'Dengan lencana',
          mark: <Star aria-hidden className="size-4 shrink-0 fill-current text-warn" />,
          isOn: filters.isFeatured,
          // Independent of the reward flag; both may be on at once.
          onPress: () => change({ isFeatured: !filters.isFeatured }),
        },
      ],
    },
  ]
  return (
    <FilterSheet
      open={open}
      onOpenChange={onClose}
      title={t('Filter Quests')}
      activeFilterCount={countFilters(filters)}
      onReset={() => onChange(noFilters)}
    >
      <div className="space-y-5">
        {groups.map(({ title, options }) => (
          <section key={title}>
            <h3 className="mb-1 px-2 text-xs font-semibold text-quiet">{t(title)}</h3>
            {options.map(({ key, label, mark, isOn, onPress }) => (
              <button
                key={key}
                type="button"
                aria-pressed={isOn}
                onClick={onPress}
                className={mergeClassNames(
                  'flex min-h-9 w-full items-center gap-2 rounded-md px-2 text-left text-sm transition-colors duration-120 hover:bg-hover pointer-coarse:min-h-11',
                  isOn && 'bg-tint font-medium hover:bg-tint',
                )}
              >
                {mark}
                <span className="min-w-0 flex-1">{t(label)}</span>
                {isOn && <Check aria-hidden className="size-4 shrink-0 text-link" />}
              </button>
            ))}
          </section>
        ))}
      </div>
    </FilterSheet>
  )
}
