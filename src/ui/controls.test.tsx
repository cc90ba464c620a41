/*
 * Checks how the button, the checkbox and the switch behave for the person who uses them. The
 * cases cover loading, focus, clicks that must not reach the row around a checkbox, and who owns a
 * switch's state. Most of them render a control, change its props and try it again, so the same
 * element has to survive the change.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { Button } from './Button'
import { Checkbox } from './Checkbox'
import { Switch } from './Switch'

// Testing Library cleans up by itself only where `afterEach` is a global; without this, controls
// of earlier tests would still be found.
afterEach(cleanup)

test('a loading button shows its spinner first and takes no clicks', async () => {
  const onClick = vi.fn()
  render(
    <Button loading onClick={onClick}>
      Simpan
    </Button>,
  )
  const button = screen.getByRole('button', { name: 'Simpan' })
  await userEvent.click(button)
  expect(button.firstElementChild?.tagName).toBe('svg')
  expect(onClick).not.toHaveBeenCalled()
})

test('whoever presses a button is still there when it has done its work', () => {
  const { rerender } = render(<Button>Simpan</Button>)
  const button = screen.getByRole('button', { name: 'Simpan' })
  button.focus()
  rerender(<Button loading>Simpan</Button>)
  expect([document.activeElement, button.hasAttribute('disabled')]).toEqual([button, false]) // `disabled` takes the focus away
})

test('a link that looks like a button can be loading too, and then leads nowhere', async () => {
  const onClick = vi.fn()
  const button = (loading: boolean) => (
    <Button asChild loading={loading} onClick={onClick}>
      <a href="#there">Buka</a>
    </Button>
  )
  const { rerender } = render(button(true))
  const link = screen.getByRole('link', { name: 'Buka' })
  expect(link.querySelector('svg')).not.toBeNull()
  // `click` answers whether the link is followed.
  expect([fireEvent.click(link), onClick.mock.calls.length]).toEqual([false, 0])
  rerender(button(false))
  // `link` was found before the rerender, so this also needs the anchor to be kept when loading
  // ends.
  expect([fireEvent.click(link), onClick.mock.calls.length]).toEqual([true, 1])
})

test('a checkbox in a clickable row does not open the row', async () => {
  const [openRow, onCheckedChange] = [vi.fn(), vi.fn()]
  const row = (disabled: boolean) => (
    // biome-ignore lint/a11y: the row only stands for whatever listens around a checkbox
    <div onClick={openRow}>
      <Checkbox aria-label="Pilih" checked disabled={disabled} onCheckedChange={onCheckedChange} />
    </div>
  )
  const { rerender } = render(row(false))
  await userEvent.click(screen.getByRole('checkbox', { checked: true }))
  rerender(row(true))
  await userEvent.click(screen.getByRole('checkbox'))
  // The box is checked, so the first click asks for `false`. The second meets a disabled box and
  // adds no call.
  expect(onCheckedChange.mock.calls).toEqual([[false]])
  expect(openRow).not.toHaveBeenCalled()
})

const onSwitch = vi.fn()

function LateOwner() {
  // Undefined at first, which leaves the switch to itself; the button then passes `false`, and
  // from there on this component owns the state.
  const [checked, setChecked] = useState<boolean>()
  return (
    <>
      <Switch checked={checked} onCheckedChange={onSwitch} checkedIcon="icon" />
      <button type="button" onClick={() => setChecked(false)}>
        own
      </button>
    </>
  )
}

test('a switch keeps its own state only while nobody passes one', async () => {
  render(<LateOwner />)
  const control = screen.getByRole('switch')
  const isOn = () => control.getAttribute('aria-checked')
  expect([isOn(), control.textContent]).toEqual(['false', 'icon'])
  await userEvent.click(control)
  expect(isOn()).toBe('true')
  await userEvent.click(screen.getByRole('button'))
  await userEvent.click(control)
  expect(isOn()).toBe('false')
  // Both clicks report `true`. The first turned the switch on by itself; the second only asked,
  // and as `onSwitch` changes nothing, the owner's `false` stays.
  expect(onSwitch.mock.calls).toEqual([[true], [true]])
})
