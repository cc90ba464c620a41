/*
 * Turns stored or received records into complete cards and picks those that match a search. It
 * also names days by the reader's clock, in a form that sorts as text.
 */
import dayjs from 'dayjs'
import { anyContains } from '@/core/anyContains'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony } from '@/core/records'
import type { Priority } from '@/inbox/tasks/kanbanColumns'
import type { Card } from '@/inbox/tasks/useUnsentCards'

export type Board = { channel: Channel; colony?: Colony }

/** Days are the reader's own: at one in the morning in Jakarta it is still yesterday in UTC. */
export const dayFromToday = (days: number): string => dayjs().add(days, 'day').format('YYYY-MM-DD')

export type StoredCard = Partial<Card> & { id: string; userId?: string }

/** Older records lack some of their fields. */
export function toCard({ userId = '', ...stored }: StoredCard, { channel, colony }: Board): Card {
  // The spread comes first, so fields not listed, such as `clientId`, survive. `||` also replaces
  // an empty string, `??` lets it stand. Tags serve as React keys on the card, hence no
  // duplicates: a, a, b becomes a, b. A complete card passes through unchanged in content, so
  // converting twice does no harm.
  return {
    ...stored,
    title: stored.title ?? '',
    description: stored.description ?? '',
    columnId: stored.columnId || 'todo',
    priority: stored.priority || 'medium',
    dueDate: stored.dueDate ?? null,
    tags: Array.isArray(stored.tags) ? [...new Set(stored.tags)] : [],
    assigneeId: stored.assigneeId || userId,
    assigneeName: stored.assigneeName ?? '',
    assigneeAvatar: stored.assigneeAvatar ?? null,
    channelId: stored.channelId || channel.id,
    channelName: stored.channelName || channel.name,
    colonyId: stored.colonyId || colony?.id || homeColonyId,
    hubName: stored.hubName || colony?.name || 'Quorvane',
    createdAt: stored.createdAt || new Date().toISOString(),
    completedAt: stored.completedAt ?? null,
  }
}

/**
 * A card must pass both tests; their order stays as it was.
 */
export function filterCards(cards: Card[], query: string, priority: Priority | 'all'): Card[] {
  return cards
    .filter((card) => priority === 'all' || card.priority === priority)
    .filter(({ title, description, tags }) => anyContains([title, description, ...tags], query))
}
