/*
 * Lists the lifetimes an invite link can be given and turns the chosen one into an expiry
 * timestamp.
 */
import type { KnownText } from '@/core/KnownText'

/**
 * In milliseconds, the unit `Date.now()` counts in.
 */
const minute = 60_000
const hour = 60 * minute
const day = 24 * hour

export type ExpiryChoice = '30m' | '1h' | '6h' | '1d' | '7d' | 'never'

/** `lasts`: milliseconds from when the invite is made. */
export const expiryChoices: { value: ExpiryChoice; label: KnownText; lasts: number | null }[] = [
  { value: '30m', label: '30 minutes', lasts: 30 * minute },
  { value: '1h', label: '1 hour', lasts: hour },
  { value: '6h', label: '6 hours', lasts: 6 * hour },
  { value: '1d', label: '1 day', lasts: day },
  { value: '7d', label: '7 days', lasts: 7 * day },
  { value: 'never', label: 'Never', lasts: null },
]

/**
 * "6h" adds 21,600,000 ms to the current time and gives an ISO string in UTC. "never" gives null,
 * which the invite table shows as "Never".
 */
export function expiryOf(choice: ExpiryChoice): string | null {
  const lasts = expiryChoices.find(({ value }) => value === choice)?.lasts ?? null
  return lasts === null ? null : new Date(Date.now() + lasts).toISOString()
}
