import type { ComponentProps } from 'react'
import type { SliderRow } from '@/ui/settings-shell/SliderRow'

/** What a slider shows and changes; how it looks stands where it is drawn. */
export type SliderValue = Pick<ComponentProps<typeof SliderRow>, 'value' | 'usual' | 'problem' | 'onChange' | 'onSettle'>

export const pixels = (value: number) => `${value}px`
export const percent = (value: number) => `${value}%`
export const marksAt = (values: number[], format: (value: number) => string = String) =>
  values.map((value) => ({ value, label: format(value) }))
