/*
 * Draws the bar above the calendar: a title for screen readers, the tabs, the steps from month to
 * month, the filter by kind and the button that plans a meeting. It holds no state: month, filter
 * and count come in as props, and clicks go back out through callbacks to the owner of that state.
 * The two tabs have no handler here, because they switch through the Tabs component that has to
 * stand around this bar.
 */
import { CalendarPlus, ChevronLeft, ChevronRight } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { FilterSelect } from '@/ui/lists/FilterSelect'
import { mainTitleId } from '@/ui/page/mainTitleId'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import { TopBarActionButton } from '@/ui/page/TopBarActionButton'
import { TopBarTabButton } from '@/ui/page/TopBarTabButton'
import { TabsList, TabsTrigger } from '@/ui/Tabs'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import { stepMonth } from './calendarDays'
import type { KindFilter } from './plannedEvents'

type CalendarTopBarProps = {
  isMonthShown: boolean
  /**
   * Written like 2026-12, without a day: the heading and stepMonth both append -01 to it.
   */
  month: string
  onMonthChange(month: string): void
  onToday(): void
  /** How many events the agenda lists. */
  count: number
  filter: KindFilter
  onFilterChange(filter: KindFilter): void
  onSchedule(): void
  onOpenSidebar(): void
}

/**
 * The labels are keys for t, not finished texts: the translator comes from a hook, so it is at
 * hand only while a component renders.
 */
const filters: { value: KindFilter; label: KnownText }[] = [
  { value: 'all', label: 'Semua' },
  { value: 'meeting', label: 'Meeting' },
  { value: 'task', label: 'Tugas' },
]

/**
 * `months` gathers the props that are not named here, which are month, onMonthChange and onToday,
 * and passes them on to MonthSteps.
 */
export function CalendarTopBar({ isMonthShown, count, filter, onFilterChange, onSchedule, onOpenSidebar, ...months }: CalendarTopBarProps) {
  const { t } = useTranslation()
  const options = filters.map(({ value, label }) => ({ value, label: t(label) }))
  return (
    <header className="flex min-h-12 shrink-0 flex-wrap items-center gap-x-1 border-b border-line px-2 sm:gap-x-2 lg:px-4">
      <h1 id={mainTitleId} className="sr-only">
        {t('Kalender')}
      </h1>
      <SidebarToggleButton onClick={onOpenSidebar} />
      <TabsList className="h-8 pointer-coarse:h-10">
        <TabsTrigger value="month" className={tabSize}>
          {t('Bulan')}
        </TabsTrigger>
        <TabsTrigger value="agenda" className={tabSize}>
          {t('Agenda')}
          {count > 0 && <span className="tabular-nums">{`(${count})`}</span>}
        </TabsTrigger>
      </TabsList>
      {isMonthShown && <MonthSteps {...months} />}
      <span className="h-12 flex-1" />
      <div className="hidden gap-1 @4xl:flex">
        {options.map(({ value, label }) => (
          <TopBarTabButton key={value} active={value === filter} onClick={() => onFilterChange(value)}>
            {label}
          </TopBarTabButton>
        ))}
      </div>
      <FilterSelect label={t('Filter Jadwal')} options={options} value={filter} onChange={onFilterChange} isIcon className="@4xl:hidden" />
      <TopBarActionButton
        icon={<CalendarPlus aria-hidden />}
        label={t('Jadwalkan Meeting')}
        title={t('Jadwalkan Meeting')}
        iconOnlyTablet
        onClick={onSchedule}
      />
    </header>
  )
}

const tabSize = 'px-2.5 text-xs sm:px-3 sm:text-sm'

type MonthStepsProps = Pick<CalendarTopBarProps, 'month' | 'onMonthChange' | 'onToday'>

/** On a phone they stand in a row of their own, over the days. */
function MonthSteps({ month, onMonthChange, onToday }: MonthStepsProps) {
  const { t } = useTranslation()
  // From 2026-12 the right arrow reports 2027-01 and the left one 2026-11. The heading is a live
  // region, so that a screen reader reads out the new month while the focus stays on the arrow.
  return (
    <div className="flex items-center gap-1 max-sm:order-last max-sm:h-11 max-sm:basis-full max-sm:pointer-coarse:gap-3 sm:border-l sm:border-line sm:pl-2">
      <IconButton icon={ChevronLeft} label={t('Bulan Sebelumnya')} onClick={() => onMonthChange(stepMonth(month, -1))} />
      <h2 aria-live="polite" className="min-w-18 text-center text-sm font-bold tabular-nums max-sm:flex-1">
        {showDate(`${month}-01`, 'MMM YYYY', t)}
      </h2>
      <IconButton icon={ChevronRight} label={t('Bulan Berikutnya')} onClick={() => onMonthChange(stepMonth(month, 1))} />
      <Button type="button" variant="ghost" size="sm" className="text-xs text-quiet hover:text-foreground" onClick={onToday}>
        {t('Hari Ini')}
      </Button>
    </div>
  )
}
