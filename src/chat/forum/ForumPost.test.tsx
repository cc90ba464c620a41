/*
 * Renders a post that was refused, expects no invitation to reply, and copies the text of its
 * opening message. The thread state is a partial object cast to `Threads`, so it holds just a few
 * of the members the real one has.
 */
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import type { Message, Thread } from '@/core/records'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import type { Threads } from '../threads/useThreads'
import { ForumPost } from './ForumPost'

test('what a refused post began with can be copied before it is let go; nobody is asked to answer it', async () => {
  const post: Thread = { id: 'p', channelId: 'c', name: 'Siapa ikut?', createdAt: '2026-05-01T08:00:00Z', delivery: 'refused' }
  const opening = { id: 'm', channelId: 'c', senderId: 'me', content: 'Besok ke bukit', createdAt: post.createdAt, delivery: 'refused' }
  const threads = { talk: { messages: [opening as Message], isLoaded: true }, mayDelete: () => true } as unknown as Threads
  const user = userEvent.setup()
  // Each media query is answered with no match, whatever the test environment would say.
  vi.stubGlobal('matchMedia', () => ({ matches: false }))
  render(<ForumPost post={post} channelName="tanya" threads={threads} />, { wrapper: I18nProvider })
  expect(screen.queryByText(/Belum ada balasan/)).toBeNull()
  await user.click(screen.getByRole('button', { name: 'Salin' }))
  expect(await navigator.clipboard.readText()).toBe('Besok ke bukit')
})
