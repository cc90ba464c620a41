import type { SettingsNavGroup } from '@/ui/settings-shell/settingsNav'
import type { Translate } from '@/ui/translation/translate'
import type { SettingsPage, SettingsPageGroup } from './SettingsPage'

/** Other names under which pages are asked for. */
const aliases = new Map([
  ['family', 'account-family'],
  ['keybinds', 'system'],
])

/** The page of this id, else the one that has a section of this id. */
export function findPage(groups: SettingsPageGroup[], asked: string): SettingsPage | undefined {
  const id = aliases.get(asked) ?? asked
  const pages = groups.flatMap((group) => group.pages)
  return pages.find((page) => page.id === id) ?? pages.find(({ sections = {} }) => id in sections)
}

/** The list at the left: only what can be opened. */
export function buildSettingsNav(groups: SettingsPageGroup[], t: Translate): SettingsNavGroup[] {
  const pages = groups.flatMap((group) => group.pages)
  const isMissing = (id: string) => pages.some((page) => page.id === id && !page.Page)
  return groups.map(({ key, title, pages }) => ({
    key,
    title: title && t(title),
    items: pages
      .filter((page) => page.Page && !page.isSubPage)
      .map(({ id, label, icon: Icon, sections = {} }) => ({
        id,
        label: t(label),
        icon: <Icon aria-hidden />,
        subItems: Object.entries(sections)
          .filter(([section]) => !isMissing(section))
          .map(([section, name]) => ({ id: section, label: t(name) })),
      })),
  }))
}

/** Those whose name holds the words; a group without any is left out. */
export function narrowNav(groups: SettingsNavGroup[], search: string): SettingsNavGroup[] {
  const words = search.trim().toLowerCase()
  return groups
    .map((group) => ({ ...group, items: group.items.filter(({ label }) => label.toLowerCase().includes(words)) }))
    .filter(({ items }) => items.length > 0)
}
