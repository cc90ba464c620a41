/*
 * Plays presses, keys and menus on a small page and compares the ids that reach a click handler on
 * the body with those that should. The import sets the module's listeners once, so what it
 * remembers outlives a test and is cleared by a key before the next. A click stopped in the
 * capture phase never gets down to the body and is missing from `presses`.
 */
import { fireEvent } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import './stopSecondClicks'

const heard = vi.fn()

beforeEach(() => {
  heard.mockClear()
  fireEvent.keyDown(document.body)
  document.body.innerHTML = `
    <ul><li><button id="first"><svg></svg></button></li><li><button id="second"></button></li></ul>
    <label id="label"><input id="box" type="checkbox"></label>`
  document.body.onclick = ({ target }) => heard((target as Element).closest('[id]')?.id)
})

const find = (selector: string) => document.querySelector(selector) as Element

/** As a hand does it: browsers count the presses at one place, whatever lies there. */
function press(selector: string, detail = 1) {
  fireEvent.pointerDown(find(selector))
  fireEvent.click(find(selector), { detail })
}
/** The menu closes before the press has ended. */
function pressBesideMenu() {
  document.body.insertAdjacentHTML('beforeend', '<div role="menu" data-state="open"></div>')
  fireEvent.pointerDown(find('html'))
  find('[role=menu]').remove()
}
const presses = () => heard.mock.calls.flat()

test('what has moved below the pointer hears neither the second half of a double click nor what follows', () => {
  press('#first')
  find('li').remove()
  press('#second', 2)
  // Stopping the second press has put the removed #first back as the latest one, so the third is
  // compared with that, not with #second.
  press('#second', 3)
  expect(presses()).toEqual(['first'])
  press('#second')
  expect(presses()).toEqual(['first', 'second'])
})

test.each<[string, () => void, string[]]>([
  [
    'a button that stays, with another icon',
    () => {
      press('#first svg')
      find('#first').innerHTML = '<b></b>'
      press('#first b', 2)
    },
    ['first', 'first'],
  ],
  [
    'a label, whose checkbox is pressed by the browser and may be another one by then',
    () => {
      press('#label')
      find('#label').innerHTML = '<input id="box" type="checkbox">'
      press('#label', 2)
    },
    ['label', 'box', 'label', 'box'],
  ],
  [
    'a switch that passes each press on to its form',
    () => {
      // A plain Event has no `detail`, so it can't pass for a second click. The button's listener
      // runs before the click bubbles to the body, hence 'box' before 'first'.
      find('#first').addEventListener('click', () => find('#box').dispatchEvent(new Event('click', { bubbles: true })))
      press('#second')
      press('#first')
      press('#first', 2)
    },
    ['second', 'box', 'first', 'box', 'first'],
  ],
  [
    'what lies there after a key, such as the row that one has come back to',
    () => {
      press('#first')
      fireEvent.keyDown(document.body, { key: 'Escape' })
      press('#second', 2)
    },
    ['first', 'second'],
  ],
  [
    'what an open menu has kept from the first one',
    () => {
      pressBesideMenu()
      fireEvent.click(find('html'), { detail: 1 })
      // Nothing is remembered from the press beside the menu, so this one counts despite its
      // detail of 2. The next finds #first before it and is stopped.
      press('#first', 2)
      press('#second', 3)
    },
    ['first'],
  ],
])('a second press counts on %s', (_, act, expected) => {
  act()
  expect(presses()).toEqual(expected)
})

test('a finger that closes a menu and presses what lay behind it has pressed once', () => {
  pressBesideMenu()
  // This click has no pointerdown of its own, so the module notes null for it. The press that
  // follows goes from null to #first, which differs, and is dropped.
  fireEvent.click(find('#first'), { detail: 1 })
  press('#first', 2)
  expect(presses()).toEqual(['first'])
})
