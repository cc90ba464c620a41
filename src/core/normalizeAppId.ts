import { activityAppIds } from './activityAppIds'

const ids = new Map(Object.entries(activityAppIds).flatMap(([id, names]) => [id, ...names].map((name): [string, string] => [name, id])))

/** The assistant, old links and old messages know some apps by other names. */
export const normalizeAppId = (appId: string): string => ids.get(appId) ?? appId

export const isBuiltIn = (appId: string): boolean => ids.get(appId) === appId
