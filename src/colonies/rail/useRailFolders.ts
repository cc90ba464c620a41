/*
 * Reads the folders of friends or colonies from the user settings and offers the actions that
 * change them. Each action computes a new list with the pure helpers and passes it to keep, which
 * saves it and may show a notice. No copy is held here: what is shown comes from useUserSettings.
 */
import type { RailFolder } from '@/core/records'
import { settingsApi } from '@/core/services/settingsApi'
import { useUserSettings } from '@/core/services/useUserSettings'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'
import { addToFolder, type Dragged, makeFolder, type RailEntry, removeFromFolder } from './railFolders'

export type RailContent = 'friends' | 'colonies'

/**
 * Stored settings may have any shape; a folder without an id or a list of items would break the
 * code that walks itemIds.
 */
const isWhole = ({ id, itemIds }: RailFolder): boolean => Boolean(id) && Array.isArray(itemIds)

/** The folders of one kind of entries. The rail beside the page and the one in the drawer show the same. */
export function useRailFolders(content: RailContent, entries: RailEntry[], t: Translate) {
  const folders = useUserSettings('rail')[content].filter(isWhole)

  // Replaces the whole list of this kind, so callers must pass all folders, not just the changed
  // one.
  const keep = (changed: RailFolder[], notice?: string) => {
    void settingsApi.updateSettings({ rail: { [content]: changed } })
    if (notice) toast.success(notice)
  }
  const nameOf = (id: string) => entries.find((entry) => entry.id === id)?.name

  const dropEntryOnFolder = (dragged: Dragged, folderId: string) =>
    keep(addToFolder(folders, dragged, folderId), t('Ditambahkan ke folder'))

  return {
    folders,
    dropEntryOnFolder,
    dropEntryOnEntry(dragged: Dragged, targetId: string) {
      if (dragged.id === targetId) return
      // If an id is in several folders, the last one wins, as in buildRailList, so the entry joins
      // the folder in which the target is shown.
      const folder = folders.findLast(({ itemIds }) => itemIds.includes(targetId))
      if (folder) return dropEntryOnFolder(dragged, folder.id)
      const names = [nameOf(targetId), nameOf(dragged.id)]
      // Two known entries named A and B give 'A, B'. If either name is missing, the general word
      // is used instead of half a name.
      const name = names.every(Boolean) ? names.join(', ') : t('Folder')
      keep(makeFolder(folders, dragged, targetId, name), t(content === 'friends' ? 'Folder Teman dibuat' : 'Folder Colony dibuat'))
    },
    dropEntryOnList: (dragged: Dragged) => keep(removeFromFolder(folders, dragged), t('Dikeluarkan dari folder')),
    toggleRailFolder: (id: string) =>
      keep(folders.map((folder) => (folder.id === id ? { ...folder, expanded: !folder.expanded } : folder))),
    // Removing the folder is enough to set its entries loose, since membership is recorded nowhere
    // but in itemIds.
    unpackRailFolder: (id: string) =>
      keep(
        folders.filter((folder) => folder.id !== id),
        t('Folder dibongkar'),
      ),
  }
}
