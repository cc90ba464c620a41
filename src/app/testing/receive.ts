import { act } from '@testing-library/react'
import { getSocket } from '@/core/socket/socket'
import type { ServerToClientEvents } from '@/core/socketEvents'

type Name = keyof ServerToClientEvents

/** Lets the page hear an event as if the service had sent it. */
export async function receive<N extends Name>(name: N, payload: Parameters<ServerToClientEvents[N]>[0]): Promise<void> {
  const listeners = getSocket().listeners(name) as ((payload: unknown) => void)[]
  await act(async () => listeners.forEach((listen) => void listen(payload)))
}
