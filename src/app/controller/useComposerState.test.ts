/*
 * Checks that an unfinished text comes back after a reload in the same tab, but neither after a
 * sign-out nor under another account.
 */
import { act, type RenderHookResult, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { signIn } from '@/core/testing/signIn'
import { announce } from '@/core/windowEvents'
import { useComposerState } from './useComposerState'

type Page = RenderHookResult<ReturnType<typeof useComposerState>, unknown>

/**
 * The event has to come before the unmount: the unmount takes away the listener that keeps the
 * text.
 */
function reload(page: Page): Page {
  window.dispatchEvent(new Event('pagehide'))
  page.unmount()
  return renderHook(useComposerState)
}
const textOn = ({ result }: Page) => result.current.inputText

test('a text that is being written outlives a reload, but not a sign-out', () => {
  const page = renderHook(useComposerState)
  textOn(page).write('Besok kumpul di')
  const second = reload(page)
  expect(textOn(second).read()).toBe('Besok kumpul di')
  act(() => announce('quorvane_logout'))
  expect(textOn(reload(second)).read()).toBe('')
})

test('a tab that is opened again shows nobody else what was being written in it', () => {
  signIn({ id: 'ayu' })
  const page = renderHook(useComposerState)
  textOn(page).write('Hanya untuk kita')
  const second = reload(page)
  expect(textOn(second).read()).toBe('Hanya untuk kita')
  // The text is kept while ayu is still signed in, so only the change of account can make the next
  // page empty.
  window.dispatchEvent(new Event('pagehide'))
  second.unmount()
  signIn({ id: 'bima' })
  expect(textOn(renderHook(useComposerState)).read()).toBe('')
})
