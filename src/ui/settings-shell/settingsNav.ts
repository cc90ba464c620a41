import type { ReactNode } from 'react'

export type SettingsSubItem = { /** The id of the section's element on the page. */ id: string; label: string }

export type SettingsNavItem = {
  id: string
  label: string
  icon?: ReactNode
  badge?: ReactNode
  isDanger?: boolean
  /** Runs in place of opening a page. */
  onClick?(): void
  subItems?: SettingsSubItem[]
}

export type SettingsNavGroup = { key?: string; title?: string; items: SettingsNavItem[] }

/** Listed under an item, but with a page of their own. */
const ownPages = new Set(['account-family', 'family'])

export const hasOwnPage = (sectionId: string): boolean => ownPages.has(sectionId)

const holds = (item: SettingsNavItem, sectionId: string) => item.subItems?.some((sub) => sub.id === sectionId)

/** The item of a section; within a group a page comes before a section of another item's page. */
export function findItem(groups: SettingsNavGroup[], sectionId: string): SettingsNavItem | undefined {
  for (const { items } of groups) {
    const found = items.find((item) => item.id === sectionId) ?? items.find((item) => holds(item, sectionId))
    if (found) return found
  }
  return undefined
}
