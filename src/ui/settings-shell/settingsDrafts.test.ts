/*
 * Tests how a draft lives through a save, when new stored values, further typing and the end of
 * the save come in different orders. Rerendering the hook with another record plays the part of
 * stored values that arrive.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { createSettingsDrafts, defineDraft, useDraft } from './settingsDrafts'

type Fields = { name: string; topic: string; isLoud: boolean }
const fields = defineDraft<Fields>('fields')
const before: Fields = { name: 'umum', topic: '', isLoud: false }

function edit() {
  const drafts = createSettingsDrafts()
  const { result, rerender } = renderHook((stored: Fields) => useDraft(drafts, fields, stored), { initialProps: before })
  // `now` is a function because each render returns a new object; what a test takes out of it
  // earlier still belongs to that earlier render, as in a running save.
  return { now: () => result.current, change: (next: Partial<Fields>) => act(() => result.current.change(next)), store: rerender }
}

test('news of a save that come before its answer undo nothing when one types on', () => {
  const { now, change, store } = edit()
  change({ name: 'taman' })
  // Taken before the topic is typed, so settling covers the name alone and the topic stays a
  // change.
  const { settle, values } = now()
  store({ ...before, name: 'taman' })
  change({ topic: 'Apa' })
  act(() => settle(values))
  expect(now()).toMatchObject({ values: { name: 'taman', topic: 'Apa' }, hasChanges: true })
  change({ topic: '' })
  expect(now().hasChanges).toBe(false)
})

test('what was changed or taken back before a save was sent is settled with it, and what came after waits', () => {
  const { now, change, store } = edit()
  change({ name: 'taman', isLoud: true })
  const { over, settle } = now()
  // isLoud is back at its stored value, so its edit is gone before `over` reads the edits; the
  // topic is still in time to be sent.
  change({ topic: 'Apa', isLoud: false })
  const sent = over({ ...before })
  expect(sent).toEqual({ name: 'taman', topic: 'Apa', isLoud: false })
  store(sent)
  act(() => settle())
  expect(now()).toMatchObject({ values: sent, hasChanges: false })

  change({ name: 'kebun' })
  const next = now()
  const again = next.over(sent)
  // Taken back after 'kebun' was sent: once that is stored, 'taman' is a change again, now from
  // 'kebun'.
  change({ name: 'taman' })
  store(again)
  act(() => next.settle())
  expect(now()).toMatchObject({ values: { name: 'taman' }, hasChanges: true })
})
