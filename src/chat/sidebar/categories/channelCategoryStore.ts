import { apiPath, storedToken } from '@/core/http'
import { makeId } from '@/core/ids'
import { mergeAnswer } from '@/core/mergeAnswer'
import type { Category } from '@/core/records'
import { loadList, type Refused, write } from '@/core/services/answers'
import { hasId } from '@/core/shapes'
import { readItem, writeItem } from '@/core/storage'
import { announce } from '@/core/windowEvents'

/** A section of the channel list. `isDefault`: every colony begins with it, and nobody has saved it yet. */
export type ChannelCategory = Category & { isDefault?: true }

const categoriesPath = '/v1/colony/categories'

const defaultCategoriesFor = (colonyId: string): ChannelCategory[] => [
  { id: `cat_text_${colonyId}`, colonyId, name: 'TEXT CHANNELS', isDefault: true },
  { id: `cat_voice_${colonyId}`, colonyId, name: 'VOICE CHANNELS', isDefault: true },
]

// ---------- What this device holds ----------

/** Categories in the order in which they are shown, and the ids of those that never come back here. */
type Held = { categories: ChannelCategory[]; deletedIds: string[] }

const isNamed = ({ name }: Partial<ChannelCategory>): boolean => typeof name === 'string'

const held = (): Held => ({
  categories: readItem('quorvane_colony_categories_v1')
    .filter(hasId<ChannelCategory>)
    .filter(isNamed),
  deletedIds: readItem('quorvane_deleted_categories_v1'),
})

function hold(colonyId: string, { categories, deletedIds }: Held, complaint = 'Failed to save category to storage'): void {
  writeItem('quorvane_deleted_categories_v1', deletedIds, undefined, complaint)
  if (writeItem('quorvane_colony_categories_v1', categories, undefined, complaint)) announce('quorvane_categories_changed', colonyId)
}

const except = (categories: ChannelCategory[], id: string): ChannelCategory[] => categories.filter((category) => category.id !== id)

/** Older versions kept categories of their own for forums and boards. */
const isRetired = ({ id }: ChannelCategory): boolean => /^cat_(forum|kanban)_/.test(id)

export const isDeletedCategory = (id: string): boolean => held().deletedIds.includes(id)

/** Without a colony: the saved ones of all colonies. */
export function getStoredCategories(colonyId?: string): ChannelCategory[] {
  const { categories, deletedIds } = held()
  const saved = categories.filter((category) => !deletedIds.includes(category.id) && !isRetired(category))
  if (!colonyId) return saved
  const own = saved.filter((category) => category.colonyId === colonyId)
  const defaults = defaultCategoriesFor(colonyId)
    .filter(({ id }) => !deletedIds.includes(id))
    .map((category) => own.find(({ id }) => id === category.id) ?? category)
  return [...defaults, ...own.filter((category) => !defaults.includes(category))]
}

function keep(category: ChannelCategory): void {
  const { categories, deletedIds } = held()
  const place = categories.findIndex(({ id }) => id === category.id)
  const saved = place < 0 ? [...categories, category] : categories.with(place, category)
  hold(category.colonyId, { categories: saved, deletedIds: deletedIds.filter((id) => id !== category.id) })
}

function forget(id: string, colonyId: string): void {
  const { categories, deletedIds } = held()
  const left = { categories: except(categories, id), deletedIds: [...new Set([...deletedIds, id])] }
  hold(colonyId, left, 'Failed to delete category from storage')
}

/** The category stands as it did before, and where it did. */
function putBack(id: string, colonyId: string, before: Held): void {
  const { categories, deletedIds } = held()
  const place = before.categories.findIndex((category) => category.id === id)
  const former = place < 0 ? [] : before.categories.slice(place, place + 1)
  hold(colonyId, {
    categories: except(categories, id).toSpliced(place, 0, ...former),
    deletedIds: [...deletedIds.filter((deletedId) => deletedId !== id), ...before.deletedIds.filter((deletedId) => deletedId === id)],
  })
}

// ---------- What the service says ----------

/** Colonies asked about since the page was loaded, by session: whoever signs in next gets an answer too. */
const asked = new Set<string>()

async function load(colonyId: string): Promise<ChannelCategory[] | null> {
  const isOurs = (category: ChannelCategory) => category.colonyId === colonyId
  const before = held().categories.filter(isOurs)
  const answer = await loadList<ChannelCategory>(categoriesPath, { colonyId })
  if (!answer) return null

  const received = answer.map((category) => ({ ...category, colonyId: category.colonyId || colonyId })).filter(isOurs)
  const { categories, deletedIds } = held()
  const { answered, added } = mergeAnswer(before, categories.filter(isOurs), received)
  hold(colonyId, { categories: [...categories.filter((category) => !isOurs(category)), ...answered, ...added], deletedIds })
  return received
}

/** Sends a change that stands here already. What the service refuses has not happened. */
async function send(
  method: 'POST' | 'PUT' | 'DELETE',
  path: string,
  { id, colonyId }: Omit<Category, 'name'>,
  before: Held,
  body?: Category,
) {
  const { refusal } = await write(method, path, body)
  if (refusal) putBack(id, colonyId, before)
  return refusal
}

/**
 * The categories of every colony's channel list. A reader gets what this device holds; a change is there at once, and its
 * answer tells whether the service has refused it.
 */
export const channelCategoryStore = {
  /** The first call for a colony also asks the service. What it says is announced. */
  getCategories(colonyId?: string): ChannelCategory[] {
    const occasion = `${storedToken()} ${colonyId}`
    if (colonyId && !asked.has(occasion)) {
      asked.add(occasion)
      void load(colonyId)
    }
    return getStoredCategories(colonyId)
  },

  /** Asks the service now. */
  async fetchCategoriesRemote(colonyId: string): Promise<ChannelCategory[]> {
    return (await load(colonyId)) ?? getStoredCategories(colonyId)
  },

  async createCategory(colonyId: string, name: string): Promise<ChannelCategory | Refused> {
    const category = { id: makeId('cat', 4), colonyId, name: name.trim().toUpperCase() }
    const before = held()
    keep(category)
    return (await send('POST', categoriesPath, category, before, category)) ?? category
  },

  async updateCategory(category: ChannelCategory): Promise<ChannelCategory | Refused> {
    const before = held()
    keep(category)
    return (await send('PUT', apiPath`/v1/colony/categories/${category.id}`, category, before, category)) ?? category
  },

  /** Its channels stay. */
  async deleteCategory(id: string, colonyId: string): Promise<Refused | null> {
    const before = held()
    forget(id, colonyId)
    return send('DELETE', apiPath`/v1/colony/categories/${id}`, { id, colonyId }, before)
  },
}
