/*
 * Filters posts by a text and sorts them by the time that belongs to the chosen order.
 */
import { anyContains } from '@/core/anyContains'
import type { Thread } from '@/core/records'
import type { ForumSort } from '../threads/threadTexts'

const madeAt = ({ createdAt = '' }: Thread) => createdAt
/**
 * A post without a last message counts from its creation.
 */
const times: Record<ForumSort, (post: Thread) => string> = { newest: madeAt, active: (post) => post.lastMessageAt || madeAt(post) }

/** The posts whose title or author the text names, the latest first. */
export function listPosts(posts: Thread[], query: string, sort: ForumSort): Thread[] {
  const timeOf = times[sort]
  // `filter` gives a new array, so sorting leaves the caller's alone. A date that cannot be read
  // makes the difference NaN, which `|| 0` turns into a tie.
  return posts
    .filter(({ name, creatorName }) => anyContains([name, creatorName], query.trim()))
    .sort((a, b) => Date.parse(timeOf(b)) - Date.parse(timeOf(a)) || 0)
}
