import type { Overwrite } from '@/core/records'

export type PermissionState = 'deny' | 'inherit' | 'allow'

export function permissionState({ allow, deny }: Pick<Overwrite, 'allow' | 'deny'>, key: string): PermissionState {
  if (allow.includes(key)) return 'allow'
  return deny.includes(key) ? 'deny' : 'inherit'
}

/** A key stands in one of the two lists at most, and a changed one at its end. */
export function withPermission(overwrite: Overwrite, key: string, state: PermissionState): Overwrite {
  const without = (keys: string[]) => keys.filter((one) => one !== key)
  return {
    ...overwrite,
    allow: [...without(overwrite.allow), ...(state === 'allow' ? [key] : [])],
    deny: [...without(overwrite.deny), ...(state === 'deny' ? [key] : [])],
  }
}

/** In whatever order: a permission that is taken and given back stands at the end. */
export const isSameList = (a: string[], b: string[]): boolean => a.length === b.length && a.every((key) => b.includes(key))
