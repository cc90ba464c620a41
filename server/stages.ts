import type { Stage } from '@/core/records'
import type { StageEvent } from '@/core/socketEvents'
import type { Calls } from './calls'
import type { Live } from './live'
import type { Rights } from './rights'
import type { StoredChannel } from './store/rows'

export type Stages = ReturnType<typeof createStages>

type LiveStage = Stage & { speakers: string[]; raisedHands: string[] }

const waiting: Stage = { status: 'waiting', topic: '' }
const restsFor = 5 * 60_000

const withOne = (ids: string[], id: string): string[] => [...ids.filter((other) => other !== id), id]
const without = (ids: string[], id: string): string[] => ids.filter((other) => other !== id)

/** Stages live as long as somebody is there: five minutes after their call has emptied they end by themselves. */
export function createStages(calls: Calls, rights: Rights, live: Live) {
  const stages = new Map<string, LiveStage>()
  const steppedDown = new Map<string, Set<string>>()

  const tell = (channel: StoredChannel, event: Omit<StageEvent, 'channelId'>) =>
    live.send(rights.viewersOf(channel), 'COMMUNITY_STAGE_EVENT', { channelId: channel.id, ...event })

  const forget = (channelId: string): boolean => {
    steppedDown.delete(channelId)
    return stages.delete(channelId)
  }

  calls.onEmpty((channel) => {
    const end = () => {
      if (calls.peopleIn(channel.id).size === 0 && forget(channel.id)) tell(channel, { action: 'STAGE_END' })
    }
    if (stages.has(channel.id)) setTimeout(end, restsFor).unref()
  })

  // Moderators come to the speakers by themselves; whoever has stepped down stays where they are.
  calls.onJoined((channel, userId) => {
    const stage = stages.get(channel.id)
    if (!stage || stage.speakers.includes(userId) || steppedDown.get(channel.id)?.has(userId)) return
    if (!rights.may(userId, 'moderate', channel)) return
    stage.speakers = withOne(stage.speakers, userId)
    tell(channel, { action: 'STAGE_SPEAKER_PROMOTE', userId })
  })

  return {
    of: (channelId: string): Stage => stages.get(channelId) ?? waiting,

    start(channel: StoredChannel, topic: string, userId: string): Stage {
      const moderators = [...calls.peopleIn(channel.id)].filter((id) => rights.may(id, 'moderate', channel))
      const stage: LiveStage = { status: 'live', topic, speakers: withOne(moderators, userId), raisedHands: [] }
      steppedDown.delete(channel.id)
      stages.set(channel.id, stage)
      return stage
    },

    changeTopic(channelId: string, topic: string): Stage {
      const stage = stages.get(channelId)
      if (stage) stage.topic = topic
      return stage ?? { ...waiting, topic }
    },

    /** Keeps what people who come later must know. */
    note(channelId: string, { action, userId = '', isHandRaised }: Omit<StageEvent, 'channelId'>): void {
      const stage = stages.get(channelId)
      if (!stage) return
      if (action === 'STAGE_HAND_RAISE') stage.raisedHands = (isHandRaised ? withOne : without)(stage.raisedHands, userId)
      if (action !== 'STAGE_SPEAKER_PROMOTE' && action !== 'STAGE_SPEAKER_DEMOTE') return
      const isUp = action === 'STAGE_SPEAKER_PROMOTE'
      stage.speakers = (isUp ? withOne : without)(stage.speakers, userId)
      stage.raisedHands = without(stage.raisedHands, userId)
      const down = steppedDown.get(channelId) ?? new Set()
      if (isUp) down.delete(userId)
      else down.add(userId)
      steppedDown.set(channelId, down)
    },

    end(channelId: string): Stage {
      forget(channelId)
      return waiting
    },
  }
}
