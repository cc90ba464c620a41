/*
 * Renders the view together with its real hook against a faked service. It checks which requests
 * each tab shows and what is left on the screen after a refused answer.
 */
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { beforeEach, expect, test } from 'vitest'
import type { MessageRequest } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { MessageRequestsView } from './MessageRequestsView'
import { useMessageRequests } from './useMessageRequests'

const path = '/v1/community/message-requests'
/**
 * The name doubles as the id, which is why Ani's request is accepted under /Ani/accept.
 * mutualServers is missing unless it is given.
 */
const from = (name: string, more: Partial<MessageRequest>) => ({
  id: name,
  name,
  username: `@${name}`,
  isContact: true,
  isSpam: false,
  ...more,
})

function Page() {
  const { requests, arrival, refetch, handleAccept, handleIgnore, handleSpam } = useMessageRequests('start', (text) => text)
  return (
    <MessageRequestsView
      requests={requests}
      arrival={arrival}
      onAccept={handleAccept}
      onIgnore={handleIgnore}
      onReportSpam={handleSpam}
      onLook={refetch}
      onOpenSidebar={() => {}}
    />
  )
}

beforeEach(() => signIn())

test('strangers are told apart, and a refused answer brings the request back with the reason', async () => {
  // Ani is a contact with 0 common colonies and Budi is no contact despite 3, so both are outside.
  // Citra's colonies are uncounted, which leaves her inside, and Dodi is spam.
  const requests = [
    from('Ani', { mutualServers: 0 }),
    from('Budi', { isContact: false, mutualServers: 3 }),
    from('Citra', {}),
    from('Dodi', { isSpam: true }),
  ]
  fakeService({ [`GET ${path}`]: requests, [`POST ${path}/Ani/accept`]: refuse(403, 'Permintaan ini sudah tidak ada.') })
  render(<Page />, { wrapper: I18nProvider })
  // Takes the first .truncate element of each row for the name, so it depends on the row's markup.
  const names = () => screen.queryAllByRole('listitem').map((row) => row.querySelector('.truncate')?.textContent)
  await screen.findByText('Citra')
  expect(names()).toEqual(['Ani', 'Budi', 'Citra'])
  const user = userEvent.setup()
  await user.click(screen.getByRole('tab', { name: 'Luar Kontak (2)' }))
  expect(names()).toEqual(['Ani', 'Budi'])

  await user.click(screen.getAllByRole('button', { name: 'Terima DM' })[0] as HTMLElement)
  expect((await screen.findByRole('alert')).textContent).toBe('Permintaan ini sudah tidak ada.')
  // The undo appends the request, so Ani may now stand after Budi; only her presence is checked.
  expect(names()).toContain('Ani')
})
