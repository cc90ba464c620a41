import type { ColonyTag } from '@/core/records'
import { defaultTag } from '@/core/services/colony/colonyDefaults'

const mostTags = 8

/** The first record that says something decides, field by field. */
export function tagFrom(...records: (Partial<ColonyTag> | undefined)[]): ColonyTag {
  const first = (key: keyof ColonyTag) => records.map((record) => record?.[key]).find(Boolean) ?? defaultTag[key]
  return { name: first('name'), badge: first('badge'), color: first('color') }
}

export const cleanTagName = (typed: string): string =>
  typed
    .replace(/[^A-Za-z0-9]/g, '')
    .slice(0, 4)
    .toUpperCase()

/** The longer list, or why the tag is not added to it. */
export function withCategoryTag(tags: string[], typed: string): string[] | 'listed' | 'full' {
  const tag = typed.trim().toLowerCase().replace(/^#/, '')
  if (!tag) return tags
  if (tags.includes(tag)) return 'listed'
  return tags.length >= mostTags ? 'full' : [...tags, tag]
}
