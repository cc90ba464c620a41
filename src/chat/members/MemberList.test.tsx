/*
 * Renders six members in mixed order and reads the groups back from the page, to check both the
 * order of the groups and who stands in which.
 */
import { render, screen, within } from '@testing-library/react'
import { expect, test } from 'vitest'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import type { ShownMember } from './groupMembers'
import { MemberList } from './MemberList'

/**
 * The name serves as the id too, so names must differ within a test.
 */
const member = (name: string, role: string, status: ShownMember['status']): ShownMember => ({ id: name, name, role, status })

test('a standing counts more than whether somebody is here, and nobody stands in two groups', () => {
  const members = [
    member('Hendra', 'member', 'offline'),
    member('Reza', 'owner', 'offline'),
    member('Ayu', 'admin', 'dnd'),
    member('Cuaca', 'bot', 'offline'),
    member('Dimas', 'moderator', 'idle'),
    member('Pemandu', 'Pemandu Gunung', 'online'),
  ]
  render(<MemberList displayMembers={members} onStartDM={() => {}} />, { wrapper: I18nProvider })

  // Title and count are neighbouring elements, so their texts run together: "Online" with two
  // members reads "Online2".
  const groups = screen.getAllByRole('list').map((list) => {
    const title = list.previousElementSibling?.textContent
    return [
      title,
      ...within(list)
        .getAllByRole('button')
        .map((row) => row.querySelector('.truncate')?.textContent),
    ]
  })
  // Reza and Cuaca are offline, yet stand under their roles; a moderator and a role with a name of
  // its own go by status.
  expect(groups).toEqual([
    ['Pemilik Colony1', 'Reza'],
    ['Admin Colony1', 'Ayu'],
    ['Bot & Integrasi1', 'Cuaca'],
    ['Online2', 'Dimas', 'Pemandu'],
    ['Offline1', 'Hendra'],
  ])
})
