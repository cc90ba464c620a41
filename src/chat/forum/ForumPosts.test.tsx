/*
 * Renders a forum of 60 posts, expects a row for each, then searches for one of them and expects
 * it to be the only row left.
 */
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import type { Thread } from '@/core/records'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { createThreadTexts } from '../threads/threadTexts'
import type { Threads } from '../threads/useThreads'
import { ForumPosts } from './ForumPosts'

test('a long forum comes with all its posts, and finds the oldest', async () => {
  // The number is above the 20 rows that `PostList` draws first, so the deferred rest takes part
  // too.
  const channelThreads = Array.from({ length: 60 }, (_, place): Thread => ({ id: `${place}`, channelId: 'tanya', name: `Soal ${place}.` }))
  const texts = createThreadTexts()
  const threads = { texts, channelThreads, areThreadsLoaded: true, mayWrite: true } as unknown as Threads
  render(<ForumPosts channelName="tanya" threads={threads} />, { wrapper: I18nProvider })
  expect(await screen.findAllByRole('listitem')).toHaveLength(60)
  // The search is written straight to the live value the list reads, without typing in the field.
  texts.forumSearchQuery.write('Soal 59.')
  // Asked repeatedly, because the deferred rows can lag behind the query.
  await expect
    .poll(() => screen.getAllByRole('listitem').map(({ textContent }) => textContent))
    .toEqual([expect.stringContaining('Soal 59.')])
})
