import { useSyncExternalStore } from 'react'
import { watchSettings } from './services/userSettings'
import { readItem, writeItem } from './storage'
import { announce } from './windowEvents'

const timeFormats = ['auto', '12h', '24h'] as const
export type TimeFormat = (typeof timeFormats)[number]

const readTimeFormat = (): TimeFormat => timeFormats.find((format) => format === readItem('quorvane_time_format')) ?? 'auto'

/** `auto` is what people who read the chosen language are used to. */
export const useTimeFormat = (): TimeFormat => useSyncExternalStore(watchSettings, readTimeFormat)

export function setTimeFormat(format: TimeFormat): void {
  writeItem('quorvane_time_format', format)
  announce('quorvane_settings_changed')
}
