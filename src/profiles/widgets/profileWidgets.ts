/*
 * Gives the shape of the widgets record and turns any stored value into it. `readWidgets` passes
 * each widget through `read`, which yields null for what isn't a record, and each field through
 * `text`. Code behind it can thus rely on a widget being either null or an object with all its
 * required fields.
 */
import { isRecord, isRecords, type UnknownRecord } from '@/core/shapes'

export type ProfileNote = { title: string; content: string; emoji: string }
export type ProfileLink = { id: string; label: string; url: string }
export type FeaturedColony = { colonyId: string; colonyName: string; icon?: string; role: string }
export type ActivityStatus = { title: string; subtitle: string; icon: string }

/** Further keys are carried along. */
export type ProfileWidgets = UnknownRecord & {
  /**
   * Null means the widget isn't there. A note whose texts are all empty is still a note.
   */
  customNote: ProfileNote | null
  interests: { title: string; tags: string[] } | null
  socialLinks: { title: string; links: ProfileLink[] } | null
  featuredColony: FeaturedColony | null
  activity: ActivityStatus | null
  /**
   * Only a stored `false` turns this off; a missing key or the text 'false' reads as true.
   */
  showActivity: boolean
  /**
   * The other way round: only a stored `true` counts, so 1 or a missing key reads as false.
   */
  dismissedSuggested: boolean
}

/**
 * Nothing is converted: the number 3 becomes an empty text, not '3'.
 */
const text = (value: unknown): string => (typeof value === 'string' ? value : '')
const read = <T>(value: unknown, take: (record: UnknownRecord) => T): T | null => (isRecord(value) ? take(value) : null)

/** Whatever a stored record holds of another shape counts as missing. */
export const readWidgets = (stored: unknown): ProfileWidgets => {
  const widgets = isRecord(stored) ? stored : {}
  // The stored keys are spread first so that the checked fields below overwrite their raw values;
  // spread last, they would bring the unchecked ones back.
  return {
    ...widgets,
    customNote: read(widgets.customNote, ({ title, content, emoji }) => ({
      title: text(title),
      content: text(content),
      emoji: text(emoji),
    })),
    interests: read(widgets.interests, ({ title, tags }) => ({
      title: text(title),
      tags: Array.isArray(tags) ? tags.filter((tag) => typeof tag === 'string') : [],
    })),
    socialLinks: read(widgets.socialLinks, ({ title, links }) => ({
      title: text(title),
      links: (isRecords(links) ? links : []).map(({ id, label, url }) => ({ id: text(id), label: text(label), url: text(url) })),
    })),
    featuredColony: read(widgets.featuredColony, ({ colonyId, colonyName, icon, role }) => ({
      colonyId: text(colonyId),
      colonyName: text(colonyName),
      ...(text(icon) && { icon: text(icon) }),
      role: text(role),
    })),
    activity: read(widgets.activity, ({ title, subtitle, icon }) => ({
      title: text(title),
      subtitle: text(subtitle),
      icon: text(icon),
    })),
    showActivity: widgets.showActivity !== false,
    dismissedSuggested: widgets.dismissedSuggested === true,
  }
}
