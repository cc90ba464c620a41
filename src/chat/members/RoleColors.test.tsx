/*
 * Renders one name within RoleColors for each candidate colour and reads the span's --role-color
 * back. Three or six hex digits after the # pass in either case; five digits, colour words, url()
 * and trailing declarations leave the name plain.
 */
import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import type { Person } from '@/core/records'
import { RoleColor, RoleColors } from './RoleColors'

const role = (id: string, color: string) => ({ id, name: id, color })
const member = (id: string, roleId: string | null): Person => ({ id, name: id, roleId })

test.each([
  ['#E91e63', true],
  ['#fff', true],
  ['#e91e6', false],
  ['red', false],
  ['url(https://contoh.id/intip)', false],
  ['#fff;position:fixed', false],
  ['', false],
])('a role may call "%s" its colour: %s', (color, isDrawn) => {
  const { container } = render(
    <RoleColors members={[member('ayu', 'r')]} roles={[role('r', color)]}>
      <RoleColor personId="ayu">Ayu</RoleColor>
    </RoleColors>,
  )
  expect(container.textContent).toBe('Ayu')
  // A plain span has no style at all, so the property reads as an empty string.
  expect(container.querySelector('span')?.style.getPropertyValue('--role-color')).toBe(isDrawn ? color : '')
})
