import { useSyncExternalStore } from 'react'
import type { RailFolder } from '@/core/records'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import { announce, listenInAllTabs } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'
import { addToFolder, type Dragged, makeFolder, type RailEntry, removeFromFolder } from './railFolders'

const keys = { friends: 'quorvane_friend_folders', colonies: 'quorvane_colony_folders' } as const

export type RailContent = keyof typeof keys

const watch = (onChange: () => void) => listenInAllTabs('quorvane_rail_folders_changed', onChange)

const isWhole = ({ id, itemIds }: RailFolder): boolean => Boolean(id) && Array.isArray(itemIds)

/** The folders of one kind of entries. The rail beside the page and the one in the drawer show the same. */
export function useRailFolders(content: RailContent, entries: RailEntry[], t: Translate) {
  const key = keys[content]
  const folders = useSyncExternalStore(watch, () => readItem(key)).filter(isWhole)

  const keep = (changed: RailFolder[], notice?: string) => {
    writeItem(key, changed)
    announce('quorvane_rail_folders_changed')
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
      const folder = folders.findLast(({ itemIds }) => itemIds.includes(targetId))
      if (folder) return dropEntryOnFolder(dragged, folder.id)
      const names = [nameOf(targetId), nameOf(dragged.id)]
      const name = names.every(Boolean) ? names.join(', ') : t('Folder')
      keep(makeFolder(folders, dragged, targetId, name), t(content === 'friends' ? 'Folder Teman dibuat' : 'Folder Colony dibuat'))
    },
    dropEntryOnList: (dragged: Dragged) => keep(removeFromFolder(folders, dragged), t('Dikeluarkan dari folder')),
    toggleRailFolder: (id: string) =>
      keep(folders.map((folder) => (folder.id === id ? { ...folder, expanded: !folder.expanded } : folder))),
    unpackRailFolder: (id: string) =>
      keep(
        folders.filter((folder) => folder.id !== id),
        t('Folder dibongkar'),
      ),
  }
}
