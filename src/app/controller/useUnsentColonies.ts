/*
 * Listens for the delivery of colonies and channels made here and carries their new ids into the
 * channel list and the active ids. A delivered colony takes its channels along; a refused channel
 * without unsent words is removed, and the writer is told why.
 */
import { useEffect, useEffectEvent } from 'react'
import { tellWriter } from '@/chat/sending/composerState'
import type { Composers } from '@/chat/sending/createComposers'
import { putRecord } from '@/core/outbox/putRecord'
import type { Channel, Colony } from '@/core/records'
import { refusalReason } from '@/core/refusalReason'
import { channelsApi } from '@/core/services/channelsApi'
import { holdsUnsentWords } from '@/core/services/colony/lostColony'
import { announce, type Delivered, listen } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'
import { carryChoices } from './carryChoices'
import type { Setter } from './Setter'

type Input = {
  activeChannelId: string
  setChannels: Setter<Channel[]>
  setActiveColonyId: Setter<string>
  setActiveChannelId: Setter<string>
  composers: Composers
  t: Translate
}

/**
 * Colonies and channels that were made here get other ids from the service: lists and address follow. A refused channel stays
 * while it holds words.
 */
export function useUnsentColonies({ setChannels, setActiveColonyId, setActiveChannelId, composers, t, ...place }: Input): void {
  const onColony = useEffectEvent(({ was, now }: Delivered<Colony>) => {
    // A colony that still has a delivery state has not settled yet, so nothing moves.
    if (!was || !now || now.delivery) return
    // Given to the setter as an updater, it sees the latest active id: with 'a' becoming 'b', an
    // active 'a' turns into 'b' and any other id stays.
    const move = (id = '') => (id === was.id ? now.id : id)
    announce('quorvane_colonies_changed') // another tab may have sent it
    if (was.id !== now.id) carryChoices(was.id, now.id)
    setChannels((channels) => channels.map((one) => (one.colonyId === was.id ? { ...one, colonyId: now.id, hubId: now.id } : one)))
    setActiveColonyId(move)
  })
  const dropChannel = ({ id, name, refusal = '' }: Channel) => {
    void channelsApi.deleteChannel(id)
    setChannels((channels) => channels.filter((channel) => channel.id !== id))
    // Whether the channel is open is read from the last render, so the answer is the same here and
    // in the message below, although the active id is cleared in between.
    composers.lose(id, place.activeChannelId === id)
    setActiveChannelId((activeId) => (activeId === id ? '' : activeId))
    tellWriter(composers, 'error', `#${name}: ${refusalReason(refusal, t) || t('Gagal membuat channel')}`, place.activeChannelId === id)
  }
  const onChannel = useEffectEvent(({ was, now }: Delivered<Channel>) => {
    if (!now) return
    if (now.delivery === 'refused' && !holdsUnsentWords(now)) return dropChannel(now)
    setChannels((channels) => putRecord(channels, now))
    // Follows only if the old id is still the active one; whoever has gone elsewhere is not pulled
    // back.
    if (was) setActiveChannelId((id) => (id === was.id ? now.id : id))
  })
  useEffect(() => {
    const stops = [listen('quorvane_colony_delivery', onColony), listen('quorvane_channel_delivery', onChannel)]
    return () => stops.forEach((stop) => void stop())
  }, [])
}
