/*
 * Pins down what drags do to folder contents and how entries and folders are merged into one list.
 * The table holds the finished result of each folder change, since the functions are pure and
 * return new lists, and one shared assertion compares the items left inside. The last test feeds
 * entries and folders through buildRailList and flattens each row to a string.
 */
import { expect, test } from 'vitest'
import type { RailFolder } from '@/core/records'
import { addToFolder, buildRailList, makeFolder, removeFromFolder } from './railFolders'

const folder = (id: string, ...itemIds: string[]): RailFolder => ({ id, name: id, itemIds, expanded: false })
/**
 * Joins the ids of each folder, so 'ab' is one folder with a before b, and an empty list means
 * that no folder is left.
 */
const inside = (folders: RailFolder[]) => folders.map(({ itemIds }) => itemIds.join(''))

test.each([
  ['a loose entry on a loose one', makeFolder([], { id: 'b' }, 'a', 'A, B'), ['ab']],
  ['out of a folder on a loose one', makeFolder([folder('f', 'b', 'c')], { id: 'b', folderId: 'f' }, 'a', ''), ['c', 'ab']],
  ['the last one of its folder on a loose one', makeFolder([folder('f', 'b')], { id: 'b', folderId: 'f' }, 'a', ''), ['ab']],
  ['into a folder', addToFolder([folder('f', 'a', 'b')], { id: 'c' }, 'f'), ['abc']],
  ['within its own folder', addToFolder([folder('f', 'a', 'b')], { id: 'a', folderId: 'f' }, 'f'), ['ab']],
  ['the last one of a folder into another', addToFolder([folder('f', 'a'), folder('g', 'b')], { id: 'a', folderId: 'f' }, 'g'), ['ba']],
  ['out of its folder', removeFromFolder([folder('f', 'a', 'b')], { id: 'a', folderId: 'f' }), ['b']],
  ['the last one out of its folder', removeFromFolder([folder('f', 'a')], { id: 'a', folderId: 'f' }), []],
])('drops %s', (_, folders, expected) => expect(inside(folders)).toEqual(expected))

test('a folder stands where its first entry would; one whose colonies are away is hidden until they return', () => {
  const folders = [folder('away', 'x'), folder('f', 'd', 'b', 'x')]
  const shown = (...ids: string[]) =>
    buildRailList(
      ids.map((id) => ({ id, name: id })),
      folders,
    ).map((row) => ('entry' in row ? row.entry.id : `${row.folder.id}:${row.entries.map(({ id }) => id).join('')}`))
  // The row takes the place of b, the first member among the entries, while inside the folder its
  // own order d, b holds.
  expect(shown('a', 'b', 'c', 'd')).toEqual(['a', 'f:db', 'c'])
  // Both folders hold x. The later folder claims its place in the list, and the other one follows
  // at the end.
  expect(shown('a', 'x')).toEqual(['a', 'f:x', 'away:x'])
  expect(shown('a')).toEqual(['a'])
})
