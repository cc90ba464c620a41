/*
 * Checks the logo's outline, its paint, and that the icon list and the drawings agree, including
 * for unknown ids.
 */
import { cleanup, render } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { AppIcon } from './AppIcon'
import { AppLogo } from './AppLogo'
import { appIconOptions, getAppIconOption } from './appIconOptions'
import { logoPath } from './logoPath'

afterEach(cleanup)

test('the logo is one outline of 38 points, the same on both sides', () => {
  const points = [...logoPath.matchAll(/([\d.]+) ([\d.]+)/g)].map(([, x, y]) => `${x} ${y}`)
  // Mirrors `x` in a box 516 wide: 376 becomes 140, and 258 on the axis stays. Both lists are
  // sorted, since the mirrored outline runs the other way round.
  const mirrored = points.map((point) => point.replace(/^\S+/, (x) => String(516 - Number(x))))
  expect([points.length, mirrored.toSorted()]).toEqual([38, points.toSorted()])
})

test('every logo on a page has a gradient of its own, unless it has another colour', () => {
  const { container } = render(
    <>
      <AppLogo />
      <AppLogo />
      <AppLogo useGradient={false} />
      <AppLogo fill="red" />
    </>,
  )
  const fills = [...container.querySelectorAll('path')].map((path) => path.getAttribute('fill') ?? '')
  const gradients = [...container.querySelectorAll('linearGradient')].map(({ id }) => `url(#${id})`)
  expect(fills).toEqual([...gradients, 'currentColor', 'red'])
  expect(new Set(gradients).size).toBe(2)
})

/**
 * `useId` gives other ids with each rendering. Attributes that hold one are cut out, or the same
 * icon drawn twice would count as two drawings.
 */
const drawn = (iconId?: string) => render(<AppIcon iconId={iconId} />).container.innerHTML.replace(/"[^"]*_r_[^"]*"/g, '')

test('23 icons, each a drawing of its own', () => {
  expect(new Set(appIconOptions.map(({ id }) => drawn(id))).size).toBe(23)
})

test('an unknown icon is drawn as `classic` but named as `default`', () => {
  // Drawing ignores upper and lower case, the lookup of names doesn't. `constructor` stands for
  // the keys every object inherits.
  expect([drawn(), drawn('Galaxy'), drawn('constructor')]).toEqual([drawn('classic'), drawn('galaxy'), drawn('classic')])
  expect([getAppIconOption('gold').name, getAppIconOption('Gold').id]).toEqual(['Gold Prestige 👑', 'default'])
})
