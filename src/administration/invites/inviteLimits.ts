import type { KnownText } from '@/core/KnownText'

/** How often an invite can be used; 0 has no limit. */
export const inviteLimits: { value: number; label: KnownText }[] = [
  { value: 0, label: 'No limit' },
  { value: 1, label: '1 use' },
  { value: 5, label: '5 uses' },
  { value: 10, label: '10 uses' },
  { value: 25, label: '25 uses' },
  { value: 50, label: '50 uses' },
  { value: 100, label: '100 uses' },
]
