import type { Colony, Person } from '@/core/records'
import { defineDraft } from '@/ui/settings-shell/settingsDrafts'
import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'

export type ProfileFields = { name: string; description: string; color: string; iconUrl: string }

/** One list, of which the profile shows the first five as traits. */
export const tagsDraft = defineDraft<{ tags: string[] }>('profile')

export const traitCount = 5

export const profileOf = ({ name, description, color, iconUrl }: Colony): ProfileFields => ({
  name,
  description: description ?? '',
  color: color ?? '',
  iconUrl: iconUrl ?? '',
})

export const tagsOf = ({ tags = [] }: Colony): string[] => tags

export const withoutBlanks = (tags: string[]): string[] => tags.filter((tag) => tag.trim() !== '')

/** Slots left empty in between stay empty; what lies behind the traits stays as it is. */
export function withTrait(tags: string[], slot: number, trait: string): string[] {
  const next = Array.from({ length: Math.max(tags.length, slot + 1) }, (_, index) => (index === slot ? trait : (tags[index] ?? '')))
  return next.slice(0, next.findLastIndex((tag) => tag !== '') + 1)
}

/** The month in which the first of today's members came. */
export function foundedIn(members: Person[], t: Translate): string {
  const first = members.flatMap(({ joinedAt }) => joinedAt ?? []).toSorted()[0]
  return showDate(first, 'MMM YYYY', t)
}
