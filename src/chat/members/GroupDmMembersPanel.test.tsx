/*
 * Renders the panel with one group and follows two paths through it: writing to somebody in the
 * group who is no friend, and adding a friend who is not in it yet. Both end in a mocked callback,
 * whose argument is checked.
 */
import { render, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import type { Channel, CurrentUser, Person } from '@/core/records'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { GroupDmMembersPanel } from './GroupDmMembersPanel'

const me: CurrentUser = { id: 'ayu', name: 'Ayu', email: 'ayu@quorvane.test', avatar: null }
const bima: Person = { id: 'bima', name: 'Bima', status: 'online' }
const citra: Person = { id: 'citra', name: 'Citra', status: 'online' }
/**
 * The three ids cover the three cases: the reader, a friend who owns the group, and an id that no
 * given person has. Citra is a friend but not in the group.
 */
const group: Channel = { id: 'gdm-1', name: 'Kopi', isGroupDm: true, ownerId: 'bima', dmUserIds: ['ayu', 'bima', '7f3a9c'] }

test('people of a group who are no friends can be written to; only friends outside of it can be added', async () => {
  const onStartDM = vi.fn()
  const onAddMember = vi.fn()
  render(
    <I18nProvider>
      <GroupDmMembersPanel
        channel={group}
        members={[bima, citra]}
        currentUser={me}
        onAddMember={onAddMember}
        onLeaveGroup={() => {}}
        onStartDM={onStartDM}
      />
    </I18nProvider>,
  )
  const [own, owner, stranger] = screen.getAllByRole('listitem')
  expect(own?.textContent).toContain('Ayu (Anda)')
  // The reader's own row has no button, as nobody writes to themselves.
  expect(own?.querySelector('button')).toBeNull()
  expect(owner?.textContent).toContain('Pemilik')
  // Without a known name the row shows the first four characters of the id: "7f3a9c" becomes
  // "7f3a".
  expect(stranger?.textContent).toContain('Pengguna 7f3a')

  const user = userEvent.setup()
  await user.click(within(stranger as HTMLElement).getByRole('button', { name: 'Kirim Pesan DM Pribadi' }))
  expect(onStartDM).toHaveBeenCalledWith(expect.objectContaining({ id: '7f3a9c', status: 'offline' }))

  await user.click(screen.getByRole('button', { name: 'Tambah Teman' }))
  const dialog = screen.getByRole('dialog', { name: 'Tambah Teman ke Grup' })
  // Bima is a friend too, but is already in the group and so can't be chosen.
  expect(within(dialog).queryByRole('button', { name: /Bima/ })).toBeNull()
  await user.click(within(dialog).getByRole('button', { name: /Citra/ }))
  await user.click(within(dialog).getByRole('button', { name: 'Tambahkan' }))
  expect(onAddMember).toHaveBeenCalledWith('citra')
})
