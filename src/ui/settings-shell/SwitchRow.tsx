/*
 * Joins a switch to a setting's row, with the delivery mark placed absolutely to its left, so that
 * the mark can come and go without moving the switch.
 */
import { useId } from 'react'
import type { Delivery } from '@/core/records'
import { UnsentMark } from '../lists/UnsentMark'
import { Switch } from '../Switch'
import { describedBy, SettingRow, type SettingRowProps } from './SettingRow'

type SwitchRowProps = SettingRowProps & {
  checked: boolean
  disabled?: boolean
  delivery?: Delivery | undefined
  onChange(checked: boolean): void
}

export function SwitchRow({ checked, disabled, delivery, onChange, ...row }: SwitchRowProps) {
  // The row and describedBy need the same id: it is how the switch's description finds the row's
  // notes.
  const id = useId()
  return (
    <SettingRow {...row} id={id}>
      <span className="relative mt-px flex shrink-0">
        <span className="absolute inset-y-0 right-full mr-1.5 flex items-center text-quiet">
          <UnsentMark delivery={delivery} />
        </span>
        <Switch id={id} checked={checked} disabled={disabled} onCheckedChange={onChange} aria-describedby={describedBy(id, row)} />
      </span>
    </SettingRow>
  )
}
