import { isRecord, type UnknownRecord } from './shapes'

export const activityScopes = ['all', 'small', 'none'] as const
export type ActivityScope = (typeof activityScopes)[number]

const mostInSmallColony = 200

/** Whether the members of a colony see what somebody is doing. The choice for that colony counts before the general one. */
export function sharesActivity(colony: { id: string; membersCount: number }, { scope, colonies }: UnknownRecord): boolean {
  const choice = isRecord(colonies) ? colonies[colony.id] : undefined
  if (typeof choice === 'boolean') return choice
  return scope === 'small' ? colony.membersCount <= mostInSmallColony : scope !== 'none'
}
