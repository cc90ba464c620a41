/*
 * Shows the Dew balance as a pill with an explaining tooltip. It is a button without an action so
 * that the keyboard can reach the tooltip, and the hidden word tells screen readers what the
 * number counts.
 */
import { Tooltip } from '@/ui/Tooltip'
import { showNumber } from '@/ui/translation/dates'
import { DewDrop } from './DewText'
import { useTranslation } from './texts'

export function DewBalance({ dew }: { dew: number }) {
  const { t } = useTranslation()
  return (
    <Tooltip label={t('Dew hanya bisa didapatkan dari misi, dan belum bisa ditukar dengan apa pun.')} side="bottom">
      <button
        type="button"
        className="flex h-7 shrink-0 cursor-default items-center gap-1.5 rounded-full bg-field px-2.5 text-sm font-semibold tabular-nums"
      >
        <DewDrop />
        <span>{showNumber(dew, t)}</span>
        <span className="sr-only">Dew</span>
      </button>
    </Tooltip>
  )
}
