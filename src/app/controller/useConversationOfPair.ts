import { useEffect, useEffectEvent, useState } from 'react'
import { conversationWith } from '@/core/channelLists'
import { apiPath, request } from '@/core/http'
import { buildDmChannelId, isOwnDm } from '@/core/people'
import type { Channel, User } from '@/core/records'
import { fullName } from '@/core/services/personFields'
import { hasId } from '@/core/shapes'
import { occasionOf, useLoad } from '@/core/useLoad'
import type { HomeView } from '../homeViews'
import { withConversation } from './mergeChannels'
import type { Setter } from './Setter'

type Input = {
  userId: string | undefined
  activeChannelId: string
  setActiveChannelId(id: string): void
  setChannels: Setter<Channel[]>
  setHomeView(view: HomeView): void
}

/**
 * The link of a profile names only that person, `dm-<id>`, and so do older links. What is written stands under the id of both. The
 * address of a conversation with nobody, with oneself or between two others leads home.
 */
export function useConversationOfPair({ userId, activeChannelId, setActiveChannelId, setChannels, setHomeView }: Input): void {
  const [kind, peerId = '', ...more] = activeChannelId.split('-')
  const isLink = kind === 'dm' && !['', 'chat'].includes(peerId) && more.length === 0
  const isOwn = isLink && peerId === userId
  const isOfOthers = kind === 'dm' && userId !== undefined && !isOwnDm(activeChannelId, userId)
  const [linkedId, setLinkedId] = useState('')
  // At once: an activity in the address begins its call in what is open.
  if (userId && isLink && !isOwn) {
    setLinkedId(peerId)
    setActiveChannelId(buildDmChannelId(userId, peerId))
  }

  const leadHome = useEffectEvent(() => {
    setActiveChannelId('')
    setHomeView('ai')
  })
  useEffect(() => {
    if (isOwn || isOfOthers) leadHome()
  }, [isOwn, isOfOthers])

  // Somebody whom one shares nothing with stands in no list here.
  const isLinked = linkedId !== '' && activeChannelId === buildDmChannelId(userId, linkedId)
  useLoad(isLinked ? occasionOf(userId, linkedId) : '', async (isCurrent) => {
    const { status, body } = await request('GET', apiPath`/v1/users/${linkedId}`)
    if (!isCurrent()) return
    if (status === 404) leadHome()
    if (!hasId<User>(body)) return
    const conversation = conversationWith(activeChannelId, { ...body, name: fullName(body) })
    setChannels((channels) => withConversation(channels, conversation))
  })
}
