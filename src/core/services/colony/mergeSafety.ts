import type { SafetySettings } from '../../records'
import { defaultSafety } from './colonyDefaults'

const present = (group: object = {}) => Object.entries(group).filter(([, value]) => value !== null && value !== undefined)

/**
 * Later settings lie over earlier ones. A rule that the later ones don't name stays as it was; one that nobody has ever set
 * is as the defaults say.
 */
export function mergeSafety(...settings: (Partial<SafetySettings> | undefined)[]): SafetySettings {
  const merged = Object.entries(defaultSafety).map(([id, group]) => {
    const rules = settings.flatMap((one) => present(one?.[id as keyof SafetySettings]))
    return [id, { ...group, ...Object.fromEntries(rules) }]
  })
  return Object.fromEntries(merged)
}
