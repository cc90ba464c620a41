import { useId } from 'react'
import { Switch } from '../Switch'
import { describedBy, SettingRow, type SettingRowProps } from './SettingRow'

type SwitchRowProps = SettingRowProps & { checked: boolean; disabled?: boolean; onChange(checked: boolean): void }

export function SwitchRow({ checked, disabled, onChange, ...row }: SwitchRowProps) {
  const id = useId()
  return (
    <SettingRow {...row} id={id}>
      <Switch
        id={id}
        checked={checked}
        disabled={disabled}
        onCheckedChange={onChange}
        aria-describedby={describedBy(id, row)}
        className="mt-px"
      />
    </SettingRow>
  )
}
