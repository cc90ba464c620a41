/*
 * Keeps the categories and the ids of deleted ones in this device's storage. A change is worked
 * out on plain values by withCategoryChange, then written and announced by holdCategories.
 */
import type { Category, ListChange } from '../records'
import { hasId } from '../shapes'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'

/** Categories in the order in which they are shown, and the ids of those that never come back here. */
export type HeldCategories = { categories: Category[]; deletedIds: string[] }

/**
 * Entries without an id or a textual name are dropped here, and so leave the storage with the next
 * change that is settled.
 */
export const heldCategories = (): HeldCategories => ({
  categories: readItem('quorvane_colony_categories_v1').filter((category) => hasId(category) && typeof category.name === 'string'),
  deletedIds: readItem('quorvane_deleted_categories_v1'),
})

export function holdCategories(colonyId: string, { categories, deletedIds }: HeldCategories): void {
  const complaint = 'Failed to save category to storage'
  // Written first, so that whoever hears the announcement finds both lists up to date.
  writeItem('quorvane_deleted_categories_v1', deletedIds, undefined, complaint)
  if (writeItem('quorvane_colony_categories_v1', categories, undefined, complaint)) announce('quorvane_categories_changed', colonyId)
}

/** A renamed default category was never held before. */
export function withCategoryChange({ categories, deletedIds }: HeldCategories, { method, recordId, fields }: ListChange): HeldCategories {
  // Taking the id out first keeps it from standing twice after a second deletion, and lets a
  // category that is saved again count as present.
  const others = deletedIds.filter((id) => id !== recordId)
  const place = categories.findIndex(({ id }) => id === recordId)
  if (method === 'DELETE') return { categories: categories.filter(({ id }) => id !== recordId), deletedIds: [...others, recordId] }
  const category = fields as Category
  // An unknown category goes to the end; with(-1) would replace the last one instead.
  return { categories: place < 0 ? [...categories, category] : categories.with(place, category), deletedIds: others }
}

/**
 * A deletion needs `fields` with a colonyId too, as the announcement names the colony.
 */
export const settleCategoryChange = (change: ListChange): void =>
  holdCategories((change.fields as Category).colonyId, withCategoryChange(heldCategories(), change))
