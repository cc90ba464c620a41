/*
 * Turns a table of on/off settings into switch rows over any store that offers values and a change
 * method. A press sends a change of that one key, and the row shows it once the store hands back
 * new values.
 */
import type { KnownText } from '@/core/KnownText'
import type { Delivery } from '@/core/records'
import { useTranslation } from '../texts'
import { SwitchRow } from './SwitchRow'

/** What `useSettingsGroup` and `useDraft` have in common. */
export type Settings<T> = {
  values: T
  change(changes: Partial<T>): void
  problemOf?(key: keyof T): string
  deliveryOf?(key: keyof T): Delivery | undefined
}

/**
 * Of { isLoud: boolean; name: string } this leaves 'isLoud'. Without -? an optional field would
 * bring undefined into the union of keys.
 */
type FlagOf<T> = { [K in keyof T]-?: T[K] extends boolean ? K : never }[keyof T] & string

/** One row of a table of settings that are on or off. */
export type SwitchSetting<T> = { key: FlagOf<T>; label: KnownText; hint?: KnownText; isKept?: boolean }

type SwitchRowsProps<T> = { settings: Settings<T>; rows: readonly SwitchSetting<T>[] }

export function SwitchRows<T extends object>({ settings, rows }: SwitchRowsProps<T>) {
  const { t } = useTranslation()
  return rows.map(({ key, label, hint, isKept }) => (
    <SwitchRow
      key={key}
      label={t(label)}
      hint={hint && t(hint)}
      isKept={isKept}
      checked={Boolean(settings.values[key])}
      onChange={(isOn) => settings.change({ [key]: isOn } as Partial<T>)}
      problem={settings.problemOf?.(key)}
      delivery={settings.deliveryOf?.(key)}
    />
  ))
}
