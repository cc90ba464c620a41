/*
 * Converts an app record into strings that inputs can hold, and back into fields that can be
 * stored. The editor runs both directions on the opening state as well as on the edited one, so
 * they have to stay in step.
 */
import type { AppCatalogEntry } from '@/core/records'
import type { ActivityApp } from '../../catalogue/ActivityApp'

export type AppMetadataForm = Record<
  'title' | 'developer' | 'serverCount' | 'supportedLanguages' | 'tagline' | 'description' | 'overviewLong' | 'howToPlay',
  string
> &
  Pick<ActivityApp, 'category'>

export const metadataOf = (app: ActivityApp): AppMetadataForm => ({
  title: app.title,
  developer: app.developer,
  category: app.category,
  serverCount: app.serverCount ?? '',
  supportedLanguages: app.supportedLanguages.join(', ') || 'Bahasa Indonesia, English (US)',
  tagline: app.tagline,
  description: app.description,
  overviewLong: app.overviewLong || app.description,
  howToPlay: app.howToPlay,
})

/** An app is never without a name, a maker and a language; its other texts may be empty. */
export function fieldsIn(form: AppMetadataForm, app: ActivityApp) {
  // "English, , US " becomes English and US; a lone comma yields an empty list.
  const languages = form.supportedLanguages
    .split(',')
    .map((language) => language.trim())
    .filter(Boolean)
  // A blank title, maker or language list falls back to the given app's value, while the other
  // texts may be cleared.
  return {
    title: form.title.trim() || app.title,
    developer: form.developer.trim() || app.developer,
    serverCount: form.serverCount.trim(),
    category: form.category,
    supportedLanguages: languages.length > 0 ? languages : app.supportedLanguages,
    tagline: form.tagline.trim(),
    description: form.description.trim(),
    overviewLong: form.overviewLong.trim(),
    howToPlay: form.howToPlay.trim(),
  } satisfies Partial<AppCatalogEntry>
}
