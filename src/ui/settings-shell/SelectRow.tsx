/*
 * Joins a labelled setting row to a select, using one generated id for the label, the control and
 * the hint that describes it.
 */
import { useId } from 'react'
import { FormSelect, type SelectOption } from '../FormSelect'
import { describedBy, SettingRow, type SettingRowProps } from './SettingRow'

type SelectRowProps<V extends string> = SettingRowProps & {
  options: readonly (SelectOption & { value: V })[]
  value: V
  onChange(value: V): void
}

export function SelectRow<V extends string>({ options, value, onChange, ...row }: SelectRowProps<V>) {
  const id = useId()
  // The select reports a plain string. Finding it among the options narrows it to V without a
  // cast, and a string that matches none is dropped without a call to `onChange`.
  const choose = (chosen: string) => {
    const option = options.find((one) => one.value === chosen)
    if (option) onChange(option.value)
  }
  return (
    <SettingRow {...row} id={id}>
      <FormSelect
        id={id}
        size="sm"
        options={options}
        value={value}
        describedBy={describedBy(id, row)}
        onValueChange={choose}
        className="w-36 shrink-0"
      />
    </SettingRow>
  )
}
