/*
 * Decides whether a colony sees the person's activity, from its size, the general scope and the
 * choice made for it.
 */
import type { Colony } from '@/core/records'

export const activityScopes = ['all', 'small', 'none'] as const
export type ActivityScope = (typeof activityScopes)[number]

const mostInSmallColony = 200

export const memberCountOf = ({ membersCount, onlineCount }: Pick<Colony, 'membersCount' | 'onlineCount'>): number =>
  membersCount || Math.max(onlineCount ?? 0, 1)

/** The person's own choice for a colony counts before the general one. */
export function sharesActivity(colony: Colony, scope: ActivityScope, choices: Record<string, boolean>): boolean {
  // Exactly 200 still counts as small. A count of 0 or none gives way to the online count, at
  // least 1: 0 members with 300 online makes 300, not small.
  const isSmall = memberCountOf(colony) <= mostInSmallColony
  return choices[colony.id] ?? (scope === 'all' || (scope === 'small' && isSmall))
}
