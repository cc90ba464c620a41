/*
 * Checks faces as the page shows them: the initials and colours made from a name, what
 * `UserAvatar` falls back to, what screen readers get to hear, and the icon of a hub. The pure
 * functions are called directly, the components are rendered and then changed with `rerender`,
 * which keeps their state.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { I18nProvider } from '../translation/I18nProvider'
import { avatarGradient } from './avatarGradient'
import { getUserInitials } from './getUserInitials'
import { HubIcon } from './HubIcon'
import { UserAvatar } from './UserAvatar'

// `screen` searches the whole document, so a face left over from one test would be found by the
// next.
afterEach(cleanup)

test.each([
  ['green tea', 'GT'],
  ['x', 'X'],
  ['  bob', 'BO'],
  ['Ayu Lestari Dewi', 'AL'],
  ['🌙 bulan', '🌙B'],
  ['🌙bulan', '🌙B'],
  ['Iyan 🇮🇩', 'I🇮🇩'],
  ['  ', 'U'],
  [undefined, 'U'],
])('the initials of %s are %s', (name, initials) => expect(getUserInitials(name)).toBe(initials))

// For `abc` the hash goes 97, 3105, 96354, which 6 divides evenly: the first gradient. `moderator`
// is long enough for the shift to wrap, and so guards that part of the sum.
test.each([
  ['abc', 'blue-600 to-indigo'],
  ['moderator', 'purple-600 to-violet'],
  ['', 'blue-600 to-indigo'],
])('%s always has the same colour', (name, colours) => expect(avatarGradient(name)).toContain(colours))

/**
 * The picture lies in an `aria-hidden` span, so without `hidden: true` this would find nothing
 * even when it is there.
 */
const picture = () => screen.queryByRole('img', { hidden: true })

test('a picture that fails gives way to initials; a new picture gets its own try', () => {
  const { rerender, container } = render(<UserAvatar name="Ayu Lestari" imageUrl="/gone.png" />)
  fireEvent.error(screen.getByAltText('Ayu Lestari'))
  expect([picture(), container.textContent]).toEqual([null, 'AL'])
  rerender(<UserAvatar name="Ayu Lestari" imageUrl="/new.png" />)
  expect(picture()).not.toBeNull()
})

test('a face is silent beside a name, and says whose it is where it stands alone', () => {
  const { rerender } = render(<UserAvatar name="Ayu Lestari" />)
  // Without `hidden` this time: the query sees what a screen reader would.
  expect(screen.queryByRole('img')).toBeNull()
  rerender(<UserAvatar name="Ayu Lestari" tooltipText="Ayu Lestari" />)
  screen.getByRole('img', { name: 'Ayu Lestari' })
})

test('an app shows the emoji that is its face', () => {
  const { container } = render(<UserAvatar name="ORBWELD" imageUrl="🚀" />)
  expect([picture(), container.textContent]).toEqual([null, '🚀'])
})

// `AY` shows that the initials took over. At the default size of 36, `floor(36 * 0.38)` is 13
// pixels, or 0.8125rem.
test.each(['/logo.png', '/x/logo.svg?1', 'https://cdn.test/brand-assets/a.png'])('%s is a logo, not a face', (imageUrl) => {
  render(<UserAvatar name="Ayu" imageUrl={imageUrl} />)
  expect([picture(), screen.getByText('AY').style.fontSize]).toEqual([null, '0.8125rem'])
})

test('a rounded class makes a square of any avatar, with the initials of a colony', () => {
  const { container } = render(<UserAvatar name="gaming_hub-one" className="rounded-xl" size={24} />)
  expect([container.textContent, screen.getByText('gho').style.fontSize]).toEqual(['gho', '0.6875rem'])
})

test('presence shows only when asked for, and has a word for those who don’t see its colour', () => {
  // The provider is for the dot's hidden word, which is translated.
  const { container, rerender } = render(<UserAvatar name="Ayu" status="dnd" />, { wrapper: I18nProvider })
  const dot = () => container.querySelector('[data-slot=presence-dot]')
  expect(dot()).toBeNull()
  rerender(<UserAvatar name="Ayu" status="dnd" showStatus />)
  expect(dot()?.getAttribute('data-status')).toBe('dnd')
  expect(dot()?.textContent).toBe('Jangan Ganggu')
})

test('a colony shows its logo, its picture or its initials', () => {
  const { container, rerender } = render(<HubIcon hub={{ id: 'quorvane', name: 'Quorvane', iconUrl: '/c.png' }} />)
  screen.getByRole('img', { name: 'Quorvane Logo' })
  rerender(<HubIcon hub={{ id: 'c1', name: 'Dapur', iconUrl: '/c.png' }} />)
  const image = screen.getByRole('img', { name: 'Dapur' })
  fireEvent.error(image)
  // A hub's failed picture is hidden by its property, where `UserAvatar` takes the element out.
  expect(image.hidden).toBe(true)
  rerender(<HubIcon hub={{ id: 'c1', name: '', initials: 'Game Night Crew' }} />)
  expect(container.textContent).toBe('GNC')
})
