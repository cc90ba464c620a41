/*
 * A date field that picks the one day whose calls are listed, with a button to clear it.
 */
import { X } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { useTranslation } from '../texts'

/**
 * The day is YYYY-MM-DD, as a date input gives it, or an empty string for no filter. Clearing the
 * field or pressing the button reports that empty string.
 */
type DayFilterProps = { day: string; onChange(day: string): void }

export function DayFilter({ day, onChange }: DayFilterProps) {
  const { t } = useTranslation()
  return (
    <div className="flex shrink-0 items-center">
      <Input
        type="date"
        value={day}
        title={t('Filter tanggal panggilan')}
        aria-label={t('Filter tanggal panggilan')}
        className="h-7 w-32 px-2 text-xs pointer-coarse:h-9 pointer-coarse:text-xs"
        onChange={({ target }) => onChange(target.value)}
      />
      {day && <IconButton icon={X} size="icon-xs" label={t('Hapus filter tanggal')} onClick={() => onChange('')} />}
    </div>
  )
}
