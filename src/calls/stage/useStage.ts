import { useState } from 'react'
import { useOwnRights } from '@/core/ownRights'
import type { Channel, Stage } from '@/core/records'
import { mayBeginStage } from '@/core/rights'
import { isRefused, type Reply } from '@/core/services/answers'
import { stagesApi } from '@/core/services/stagesApi'
import { useSocketState } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import type { StageEvent } from '@/core/socketEvents'
import { stageAfter } from '@/core/stageAfter'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useWhereabouts } from '@/core/whereabouts'
import { useRequest } from '@/ui/forms/useRequest'

/** The stage of a channel as the service knows it, and what one may do with it. Another channel takes another one of these. */
export function useStage(channel: Channel) {
  const { currentUser } = useWhereabouts()
  const { socket, isConnected } = useSocketState()
  const may = useOwnRights()
  const [stage, setStage] = useState<Stage | null>(null)
  const channelId = channel.id
  const userId = currentUser?.id ?? ''

  const [starts, setStarts] = useState(0)
  const onChange = useLoad(occasionOf(channelId, String(isConnected), starts), async (isCurrent) => {
    const loaded = await stagesApi.getStage(channelId)
    if (loaded && isCurrent()) setStage(loaded)
  })

  const apply = (event: Omit<StageEvent, 'channelId'>) => {
    onChange()
    setStage((latest) => stageAfter(latest ?? { status: 'waiting', topic: '' }, event))
  }

  useSocketEvent(socket, 'COMMUNITY_STAGE_EVENT', (event) => {
    if (event.channelId !== channelId) return
    apply(event)
    if (event.action === 'STAGE_START') setStarts((count) => count + 1) // moderators who waited there are speakers, too
  })

  /** The others hear of it from this page; the service checks who may say it. */
  const tell = (event: Omit<StageEvent, 'channelId'>) => {
    socket.emit('COMMUNITY_STAGE_EVENT', { channelId, ...event })
    apply(event)
  }

  const raisedHands = stage?.raisedHands ?? []
  const isHandRaised = raisedHands.includes(userId)
  const raising = useRequest()

  return {
    isLoaded: stage !== null,
    isLive: stage?.status === 'live',
    topic: stage?.topic ?? '',
    speakers: stage?.speakers ?? [],
    raisedHands,
    isSpeaker: stage?.speakers?.includes(userId) ?? false,
    isHandRaised,
    /** Why the hand is not as one wants it. */
    handProblem: raising.problem,
    forgetHandProblem: () => raising.setProblem(''),
    canModerate: may('moderate', channel),
    canStart: may.isAwaited || mayBeginStage((right) => may(right, channel)),

    async startStage(topic: string): Promise<Reply> {
      const answer = await stagesApi.startStage(channelId, topic)
      if (isRefused(answer)) return answer
      tell({ action: 'STAGE_START', topic, startedBy: userId })
      setStage({ status: 'live', topic, ...answer })
      return answer
    },
    async changeTopic(topic: string): Promise<Reply> {
      const answer = await stagesApi.changeTopic(channelId, topic)
      if (!isRefused(answer)) tell({ action: 'STAGE_TOPIC_CHANGE', topic })
      return answer
    },
    async endStage(): Promise<Reply> {
      const answer = await stagesApi.endStage(channelId)
      if (!isRefused(answer)) tell({ action: 'STAGE_END' })
      return answer
    },
    async toggleHandRaise(): Promise<void> {
      if (await raising.ask(() => stagesApi.raiseHand(channelId, !isHandRaised)))
        tell({ action: 'STAGE_HAND_RAISE', userId, isHandRaised: !isHandRaised })
    },
    callUp: (speakerId: string) => tell({ action: 'STAGE_SPEAKER_PROMOTE', userId: speakerId }),
    stepDown: () => tell({ action: 'STAGE_SPEAKER_DEMOTE', userId }),
  }
}
export type StageState = ReturnType<typeof useStage>
