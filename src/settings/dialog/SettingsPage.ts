import type { LucideIcon } from 'lucide-react'
import type { ComponentType, LazyExoticComponent } from 'react'
import type { KnownText } from '@/core/KnownText'

export type PageProps = {
  /** Goes to another page, or to the section of this id on whichever page has it. */
  onNavigateSection(id: string): void
}

export type SettingsPage = {
  id: string
  label: KnownText
  icon: LucideIcon
  /** Id of a section's element -> its name. */
  sections?: Record<string, KnownText>
  /** Listed among the sections of another page, but shown in its place. */
  isSubPage?: true
  /** One without a page is offered nowhere. */
  Page?: LazyExoticComponent<ComponentType<PageProps>>
}

export type SettingsPageGroup = { key: string; title?: KnownText; pages: SettingsPage[] }
