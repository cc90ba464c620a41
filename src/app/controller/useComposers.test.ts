/*
 * Takes the texts of several channels through reloads, a sign-out, a change of account, a new
 * channel id and the loss of a channel. A reload is played by a pagehide event, an unmount and a
 * fresh render, so what comes back must have been kept outside the hook. Texts are looked up by
 * channel id each time, because a sign-out puts other composers in place of the old ones.
 */
import { act, type RenderHookResult, renderHook } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { signIn } from '@/core/testing/signIn'
import { announce } from '@/core/windowEvents'
import { useComposers } from './useComposers'

type Page = RenderHookResult<ReturnType<typeof useComposers>, unknown>

function reload(page: Page): Page {
  window.dispatchEvent(new Event('pagehide'))
  page.unmount()
  return renderHook(useComposers)
}
const textIn = ({ result }: Page, channelId = 'umum') => result.current.open(channelId).inputText

beforeEach(() => sessionStorage.clear())

test('a text that is being written waits in its own channel, also over a reload, but not over a sign-out', () => {
  const page = renderHook(useComposers)
  textIn(page).write('Besok kumpul di')
  expect(textIn(page, 'dm-ayu-bima').read()).toBe('')
  textIn(page, 'dm-ayu-bima').write('Jangan bilang')
  const second = reload(page)
  expect([textIn(second), textIn(second, 'dm-ayu-bima'), textIn(second, 'lain')].map(({ read }) => read())).toEqual([
    'Besok kumpul di',
    'Jangan bilang',
    '',
  ])
  act(() => {
    // Emptied by hand, so that a text could only come back from composers still in memory: the
    // reload below would keep them again on pagehide.
    sessionStorage.clear()
    announce('quorvane_logout')
  })
  expect(textIn(second).read()).toBe('')
  expect(textIn(reload(second)).read()).toBe('')
})

test('a tab that is opened again shows nobody else what was being written in it', () => {
  signIn({ id: 'ayu' })
  const page = renderHook(useComposers)
  textIn(page).write('Hanya untuk kita')
  const second = reload(page)
  expect(textIn(second).read()).toBe('Hanya untuk kita')
  window.dispatchEvent(new Event('pagehide'))
  second.unmount()
  signIn({ id: 'bima' })
  expect(textIn(renderHook(useComposers)).read()).toBe('')
})

test('a channel that was made here keeps its text when the service names it, also over a reload', () => {
  const page = renderHook(useComposers)
  textIn(page, 'made').write('Selamat datang')
  // The text is then found under 'given', and what is kept has that key alone, not 'made' as well.
  announce('quorvane_channel_delivery', { was: { id: 'made', name: 'baru' }, now: { id: 'given', name: 'baru' } })
  expect(textIn(page, 'given').read()).toBe('Selamat datang')
  const kept = () => JSON.parse(sessionStorage.getItem('quorvane_draft') ?? '')
  window.dispatchEvent(new Event('pagehide'))
  expect(kept()).toEqual({ given: 'Selamat datang' })
})

test('words whose channel is gone come into no other one, and outlive a reload', () => {
  const page = renderHook(useComposers)
  textIn(page, 'hilang').write('Sudah lama saya tulis')
  textIn(page, 'isi').write('Lain')
  page.result.current.lose('hilang', true)
  // The lost words show neither under their old id nor in another channel, whether that one has a
  // text or not. They wait in lostWords.
  expect(['isi', 'hilang', 'kosong'].map((id) => textIn(page, id).read())).toEqual(['Lain', '', ''])
  const { lostWords } = reload(page).result.current
  expect(lostWords.read()).toBe('Sudah lama saya tulis')
})
