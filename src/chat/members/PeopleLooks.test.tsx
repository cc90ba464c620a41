/*
 * Renders names inside PeopleLooks and reads back from the DOM which looks reach them. A role
 * colour counts as drawn when it lands in the span's --role-color property, and the name's text
 * must stand there either way. The second test stores a user setting before it renders, then
 * waits, because the name styles come by a dynamic import.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import type { Person } from '@/core/records'
import { writeItem } from '@/core/storage'
import { PeopleLooks, PersonName } from './PeopleLooks'

afterEach(cleanup)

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
    <PeopleLooks people={[member('ayu', 'r')]} roles={[role('r', color)]}>
      <PersonName personId="ayu">Ayu</PersonName>
    </PeopleLooks>,
  )
  expect(container.textContent).toBe('Ayu')
  // React leaves out a custom property whose value is undefined, so a refused colour reads back as
  // an empty string.
  expect(container.querySelector('span')?.style.getPropertyValue('--role-color')).toBe(isDrawn ? color : '')
})

test.each([
  ['is drawn as its owner likes it, not in the colour of their role', true, '"Press Start 2P"'],
  ['is plain for whoever likes it so', false, ''],
])('a name %s', async (_, displayNameStyles, font) => {
  writeItem('quorvane_user_settings', { accessibility: { displayNameStyles } })
  const ayu = { ...member('ayu', 'r'), displayNameStyle: '{"fontId":"pixel","color":"#eb459e"}' }
  render(
    <PeopleLooks people={[ayu, member('bima', 'r')]} roles={[role('r', '#00ff00')]}>
      <PersonName personId="ayu">Ayu</PersonName>
      <PersonName personId="bima">Bima</PersonName>
    </PeopleLooks>,
  )
  // Keeps the element from the first drawing, to compare it once the font is there.
  const name = screen.getByText('Ayu')
  // The font list has fallbacks, so just its first entry counts. With the setting off, the empty
  // string matches at once.
  await waitFor(() => expect(name.style.fontFamily.split(',')[0]).toBe(font))
  expect(screen.getByText('Ayu')).toBe(name) // a new element would be read out
  expect(screen.getByText('Bima').style.fontFamily).toBe('')
})
