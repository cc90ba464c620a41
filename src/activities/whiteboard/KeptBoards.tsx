import { useEffect } from 'react'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { forgetLostBoards } from './keptBoards'

/** Looks after the drawings that this browser keeps, also those of channels that were lost while the page was closed. */
export function KeptBoards() {
  const socket = useSocket()
  const forget = () => void forgetLostBoards()
  useEffect(forget, [])
  useSocketEvent(socket, 'COMMUNITY_CHANNEL_DELETED', forget)
  useSocketEvent(socket, 'COMMUNITY_COLONY_DELETED', forget)
  return null
}
