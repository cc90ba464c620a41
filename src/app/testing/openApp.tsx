import { act, render } from '@testing-library/react'
// Parts that the page loads later: compiled here, they come at once.
import '@/chat/channel-screen/ChannelView'
import '@/chat/members/MemberList'
import '@/chat/sidebar/channels/ColonyChannelList'
import '@/chat/sidebar/home/HomeSidebar'
import type { Channel, Colony, Message } from '@/core/records'
import { getSocket } from '@/core/socket/socket'
import type { ServerToClientEvents } from '@/core/socketEvents'
import { writeItem } from '@/core/storage'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { App } from '../App'

// This document has no layout: nothing in it scrolls.
Element.prototype.scrollTo ??= () => {}

type Replies = Parameters<typeof fakeService>[0]

/** Opens the page at an address, for a signed-in person unless told otherwise. `stored` are the channels of an earlier visit. */
export function openApp(address: string, replies: Replies, isSignedIn = true, stored: Channel[] = []) {
  if (isSignedIn) signIn()
  else localStorage.clear()
  writeItem('quorvane_rail_mode', 'servers') // the rail lists colonies
  writeItem('quorvane_colony_channels_v3', stored)
  const service = fakeService(replies)
  window.history.replaceState(null, '', address)
  render(<App />)
  return service
}

type Name = keyof ServerToClientEvents

const tell = (name: string, payload?: unknown) =>
  act(async () => {
    const listeners = getSocket().listeners(name as Name) as ((payload: unknown) => void)[]
    for (const listen of listeners) listen(payload)
  })

/** Lets the page hear an event as if the service had sent it. */
export const receive = <N extends Name>(name: N, payload: Parameters<ServerToClientEvents[N]>[0]) => tell(name, payload)

/** The connection was lost for a while. */
export async function reconnect(): Promise<void> {
  await tell('disconnect')
  await tell('connect')
}

/** An answer that comes when the test wants it to. */
export function later<T>() {
  let answer: (value: T) => void = () => {}
  const reply = new Promise<T>((resolve) => {
    answer = resolve
  })
  return { reply: () => reply, answer: (value: T) => act(async () => answer(value)) }
}

export const makeColony = (id: string): Colony => ({ id, name: `Colony ${id}`, role: 'member' })

export const makeChannel = (id: string, colonyId: string): Channel => ({
  id,
  name: `saluran-${id}`,
  type: 'text',
  category: 'CHANNELS',
  colonyId,
})

export const makeMessage = (n: number, channelId: string): Message => ({
  id: `msg_${n}`,
  channelId,
  senderId: `u${n}`,
  senderName: `Orang ${n}`,
  content: `Pesan ${n}`,
  createdAt: new Date(Date.UTC(2026, 0, 1, 8, n)).toISOString(),
})
