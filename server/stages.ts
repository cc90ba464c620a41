import type { Stage } from '@/core/records'
import type { Calls } from './calls'
import type { Live } from './live'
import type { Rights } from './rights'

export type Stages = ReturnType<typeof createStages>

const waiting: Stage = { status: 'waiting', topic: '' }
const restsFor = 5 * 60_000

/** Stages live as long as somebody is there: five minutes after their call has emptied they end by themselves. */
export function createStages(calls: Calls, rights: Rights, live: Live) {
  const stages = new Map<string, Stage>()

  calls.onEmpty((channel) => {
    const end = () => {
      if (calls.peopleIn(channel.id).size > 0 || !stages.delete(channel.id)) return
      live.send(rights.viewersOf(channel), 'COMMUNITY_STAGE_EVENT', { channelId: channel.id, action: 'STAGE_END' })
    }
    if (stages.has(channel.id)) setTimeout(end, restsFor).unref()
  })

  return {
    of: (channelId: string): Stage => stages.get(channelId) ?? waiting,
    set(channelId: string, stage: Stage): Stage {
      stages.set(channelId, stage)
      return stage
    },
    end(channelId: string): Stage {
      stages.delete(channelId)
      return waiting
    },
  }
}
