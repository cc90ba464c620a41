/*
 * Tests the setting rows as a person meets them, by role, name and description. The slider runs on
 * fake timers, since its saving hangs on a pause; the switches run against a real drafts store,
 * and the choice cards against plain state. Small host components stand in for the pages that own
 * the values.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { I18nProvider } from '../translation/I18nProvider'
import { ChoiceCards } from './ChoiceCards'
import { SliderRow } from './SliderRow'
import { SwitchRows, type SwitchSetting } from './SwitchRows'
import { createSettingsDrafts, defineDraft, type SettingsDrafts, useDraft, useUnsavedSections } from './settingsDrafts'

// Real timers have to come back even after a failed test, or the waits of userEvent in later tests
// could hang.
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

/**
 * Keeps the saved value as a page would. Once the slider settles it shows `value` again, so
 * without setValue the thumb would jump back to 50.
 */
function Volume({ onStep, onSave }: { onStep(value: number): void; onSave(value: number): void }) {
  const [value, setValue] = useState(50)
  const save = (next: number) => {
    onSave(next)
    setValue(next)
  }
  return <SliderRow label="Volume" min={0} max={100} step={5} format={(one) => `${one}%`} value={value} onChange={onStep} onSettle={save} />
}

test('a slider tells of every step, is saved once it rests, and when its page goes away', () => {
  vi.useFakeTimers()
  const steps = vi.fn()
  const saved = vi.fn()
  const { unmount } = render(<Volume onStep={steps} onSave={saved} />)
  const slider = screen.getByRole('slider', { name: 'Volume' })
  const press = (key: string) => fireEvent.keyDown(slider, { key })
  // The second press comes 200 ms after the first and starts the 300 ms pause anew. After 400 ms
  // in all, both steps are told but nothing is saved; 100 ms later the pause is full and 60 alone
  // is saved.
  press('ArrowRight')
  act(() => vi.advanceTimersByTime(200))
  press('ArrowRight')
  act(() => vi.advanceTimersByTime(200))
  expect([steps.mock.calls, saved.mock.calls, slider.getAttribute('aria-valuetext')]).toEqual([[[55], [60]], [], '60%'])
  act(() => vi.advanceTimersByTime(100))
  expect(saved.mock.calls).toEqual([[60]])
  // No time passes between this step and the unmount, so the save of 100 can only come from the
  // slider's cleanup.
  press('End')
  unmount()
  expect(saved.mock.calls).toEqual([[60], [100]])
})

type Fields = { isLoud: boolean; isBright: boolean; name: string }
const draft = defineDraft<Fields>('looks')
const stored: Fields = { isLoud: true, isBright: false, name: 'Kebun' }
const rows: SwitchSetting<Fields>[] = [
  { key: 'isLoud', label: 'Reset', isKept: true },
  { key: 'isBright', label: 'Filter', hint: 'Hapus teks' },
]

type DraftsProps = { drafts: SettingsDrafts }
const Looks = ({ drafts }: DraftsProps) => <SwitchRows settings={useDraft(drafts, draft, stored)} rows={rows} />
/**
 * An output element has the role status, by which the test reads the names of the unsaved
 * sections.
 */
const Marks = ({ drafts }: DraftsProps) => <output>{useUnsavedSections(drafts).join()}</output>

test('a table of switches changes a draft, which marks its section for as long as something differs', async () => {
  // Created outside the components, so the draft outlives the page that is closed and opened again
  // below.
  const drafts = createSettingsDrafts()
  const page = (isOpen: boolean) => (
    <I18nProvider>
      {isOpen && <Looks drafts={drafts} />}
      <Marks drafts={drafts} />
    </I18nProvider>
  )
  const { rerender } = render(page(true))
  const bright = () => screen.getByRole('switch', { name: 'Filter', description: 'Hapus teks' })
  await userEvent.click(bright())
  expect([bright().ariaChecked, screen.getByRole('status').textContent]).toEqual(['true', 'looks'])
  // An assertion without expect: getByRole throws unless a switch has both this translated label
  // and the hint that isKept brings.
  screen.getByRole('switch', { name: 'Atur ulang', description: 'Hanya disimpan; layanan belum menjalankannya.' })
  rerender(page(false))
  rerender(page(true))
  expect(bright().ariaChecked).toBe('true')
  // Back at the stored false, the edit has no effect any more and is dropped, and the section's
  // mark goes with it.
  await userEvent.click(bright())
  expect(screen.getByRole('status').textContent).toBe('')
})

const options = ['a', 'b', 'c'].map((value) => ({ value, title: value.toUpperCase(), hint: 'Hint', disabled: value === 'b' }))

function Letters() {
  const [value, setValue] = useState('a')
  return <ChoiceCards label="Letters" options={options} value={value} onChange={setValue} />
}

// Text content runs title and hint together, hence 'AHint'. The press on the disabled B has to
// leave A checked.
test('of choice cards one holds, and a disabled one is passed over', async () => {
  render(<Letters />)
  await userEvent.click(screen.getByRole('radio', { name: /^B/ }))
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('AHint')
  await userEvent.click(screen.getByRole('radio', { name: /^C/ }))
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('CHint')
})
