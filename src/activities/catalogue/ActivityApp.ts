import type { ComponentType } from 'react'
import type { AppCatalogEntry } from '@/core/records'

export type AppIcon = ComponentType<{ className?: string }>

/** One app of the catalogue with nothing missing. Tiles and banners take their colour from `accentColor`; the names of style classes only travel along. */
export type ActivityApp = Omit<AppCatalogEntry, 'bannerImage'> &
  Required<
    Pick<
      AppCatalogEntry,
      | 'title'
      | 'developer'
      | 'category'
      | 'tagline'
      | 'description'
      | 'overviewLong'
      | 'howToPlay'
      | 'accentColor'
      | 'supportedLanguages'
      | 'screenshots'
    >
  > & { bannerImage: string | null; icon: AppIcon }
