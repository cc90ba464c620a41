import { storedToken } from '@/core/http'
import { makeId } from '@/core/ids'
import { mergeAnswer } from '@/core/mergeAnswer'
import type { Category } from '@/core/records'
import { isRefused, loadList, type Refused } from '@/core/services/answers'
import { changeList, waitingChanges } from '@/core/services/listChanges'
import { type HeldCategories, heldCategories, holdCategories, withCategoryChange } from '@/core/services/storedCategories'

/** A section of the channel list. `isDefault`: every colony begins with it, and nobody has saved it yet. */
export type ChannelCategory = Category & { isDefault?: true }

const defaultCategoriesFor = (colonyId: string): ChannelCategory[] => [
  { id: `cat_text_${colonyId}`, colonyId, name: 'TEXT CHANNELS', isDefault: true },
  { id: `cat_voice_${colonyId}`, colonyId, name: 'VOICE CHANNELS', isDefault: true },
]

/** What this device holds, and over it what the service has yet to hear. */
const shownCategories = (): HeldCategories => waitingChanges('categories').reduce(withCategoryChange, heldCategories())

/** Older versions kept categories of their own for forums and boards. */
const isRetired = ({ id }: ChannelCategory): boolean => /^cat_(forum|kanban)_/.test(id)

export const isDeletedCategory = (id: string): boolean => shownCategories().deletedIds.includes(id)

/** Without a colony: the saved ones of all colonies. */
export function getStoredCategories(colonyId?: string): ChannelCategory[] {
  const { categories, deletedIds } = shownCategories()
  const saved = categories.filter((category) => !deletedIds.includes(category.id) && !isRetired(category))
  if (!colonyId) return saved
  const own = saved.filter((category) => category.colonyId === colonyId)
  const defaults = defaultCategoriesFor(colonyId)
    .filter(({ id }) => !deletedIds.includes(id))
    .map((category) => own.find(({ id }) => id === category.id) ?? category)
  return [...defaults, ...own.filter((category) => !defaults.includes(category))]
}

/** Colonies asked about since the page was loaded, by session: whoever signs in next gets an answer too. */
const asked = new Set<string>()

async function load(colonyId: string): Promise<ChannelCategory[] | null> {
  const isOurs = (category: ChannelCategory) => category.colonyId === colonyId
  const before = heldCategories().categories.filter(isOurs)
  const answer = await loadList<ChannelCategory>('/v1/colony/categories', { colonyId })
  if (!answer) return null

  const received = answer.map((category) => ({ ...category, colonyId: category.colonyId || colonyId })).filter(isOurs)
  const { categories, deletedIds } = heldCategories()
  const { answered, added } = mergeAnswer(
    before,
    categories.filter(isOurs),
    received.filter(({ name }) => name),
  )
  const deletedElsewhere = received.filter(({ id, name }) => !name && !deletedIds.includes(id)).map(({ id }) => id)
  holdCategories(colonyId, {
    categories: [...categories.filter((category) => !isOurs(category)), ...answered, ...added],
    deletedIds: [...deletedIds, ...deletedElsewhere],
  })
  return received.filter(({ name }) => name)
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
    const fields = { ...category, clientId: category.id }
    const answer = await changeList({ list: 'categories', recordId: category.id, method: 'POST', fields })
    return isRefused(answer) ? answer : category
  },

  async updateCategory({ id, colonyId, name }: ChannelCategory): Promise<ChannelCategory | Refused> {
    const category = { id, colonyId, name }
    const answer = await changeList({ list: 'categories', recordId: id, method: 'PUT', fields: category })
    return isRefused(answer) ? answer : category
  },

  /** Its channels stay. */
  async deleteCategory(id: string, colonyId: string): Promise<Refused | null> {
    const answer = await changeList({ list: 'categories', recordId: id, method: 'DELETE', fields: { colonyId } })
    return isRefused(answer) ? answer : null
  },
}
