import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { App } from './App'
import { receive } from './testing/receive'

const { rendersDuring } = await vi.hoisted(() => import('./testing/countRenders'))

const list = <T,>(length: number, make: (n: number) => T): T[] => Array.from({ length }, (_, n) => make(n))

const message = (n: number) => ({
  id: `msg_${n}`,
  channelId: 'ch_0',
  senderId: `u${n}`,
  senderName: `Anggota ${n}`,
  content: `Pesan ${n}`,
  createdAt: new Date(2026, 0, 1, 8, n).toISOString(),
})

/** A component that a whole list has rendered is named here. */
const renderedOften = (renders: Record<string, number>) => Object.entries(renders).filter(([, times]) => times > 12)

test('typing and a new message leave the lists alone', async () => {
  signIn()
  fakeService({
    'GET /v1/colony/colonies': [{ id: 'hub_1', name: 'Pendaki Nusantara', role: 'owner' }],
    'GET /v1/colony/channels': list(30, (n) => ({
      id: `ch_${n}`,
      name: `saluran-${n}`,
      type: 'text',
      category: 'CHANNELS',
      colonyId: 'hub_1',
    })),
    'GET /v1/colony/colonies/hub_1/members': list(200, (n) => ({ id: `u${n}`, name: `Orang ${n}`, role: 'member', status: 'online' })),
    'GET /v1/colony/channels/ch_0/messages': list(50, message),
  })
  window.history.replaceState(null, '', '/channels/hub_1/ch_0')
  render(<App />)
  const user = userEvent.setup()
  await screen.findByText('Pesan 49')
  await user.click(screen.getAllByRole('button', { name: 'Anggota Colony' }).at(-1) as HTMLElement)
  await screen.findByText('Orang 199')
  await user.click(screen.getByRole('textbox'))

  const typing = await rendersDuring(() => user.keyboard('halo'))
  expect(screen.getByRole<HTMLTextAreaElement>('textbox').value).toBe('halo')
  expect(typing).not.toEqual({})
  expect(renderedOften(typing)).toEqual([])

  const arriving = await rendersDuring(() => receive('COMMUNITY_CHAT_MESSAGE', message(50)))
  await screen.findByText('Pesan 50')
  expect(renderedOften(arriving)).toEqual([])
})
