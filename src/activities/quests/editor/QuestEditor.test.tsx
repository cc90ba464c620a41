/*
 * Runs the quest editor through two saves in a row against a fake service. The first finds no
 * prepared reply, so an alert must appear while the typed title and the unsaved state stay. The
 * second gets a reply and must report the saved quest, then close. The order matters: the second
 * save relies on the text left over from the first.
 */
import { cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test } from 'vitest'
import type { Quest } from '@/core/records'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { QuestEditor } from './QuestEditor'

const quest = { id: 'one', title: 'Catur', subtitle: 'Tiga kali', coverUrl: '/art/kuda.svg', appId: 'quorvane-chess', target: 3 } as Quest
/**
 * A cancelable event makes dispatchEvent return false once a listener calls preventDefault, so
 * true here means the page would ask before leaving.
 */
const asks = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }))

afterEach(cleanup)

test('what was typed stays while the service is silent, and only that is sent', async () => {
  signIn()
  const news: unknown[] = []
  const { sent, replies } = fakeService()
  render(
    <I18nProvider>
      <QuestEditor quest={quest} onClose={() => news.push('closed')} onSaved={(saved) => news.push(saved.title)} />
    </I18nProvider>,
  )
  expect(asks()).toBe(false)
  const title = screen.getByRole<HTMLInputElement>('textbox', { name: 'Judul Misi' })
  await userEvent.type(title, ' Malam')
  await userEvent.click(screen.getByRole('button', { name: 'Simpan Perubahan' }))
  await screen.findByRole('alert')
  expect([title.value, news, asks()]).toEqual(['Catur Malam', [], true])

  replies['PUT /v1/community/quests/one'] = { success: true, quest: { ...quest, title: 'Catur Malam' } }
  await userEvent.click(screen.getByRole('button', { name: 'Simpan Perubahan' }))
  await expect.poll(() => news).toEqual(['Catur Malam', 'closed'])
  // Fields that were never touched stay out of the request body.
  expect(sent.at(-1)?.body).toEqual({ title: 'Catur Malam' })
})
