import { loadSoon } from '@/ui/loadSoon'

/** What to do when somebody has deleted a thread, or a message in one. */
export const loadGoneThreads = loadSoon(() => import('@/core/outbox/goneThreads'))
