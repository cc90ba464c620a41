import type { Stage } from './records'
import type { StageEvent } from './socketEvents'

const withOne = (ids: string[] = [], id = ''): string[] => [...ids.filter((other) => other !== id), id]
const without = (ids: string[] = [], id = ''): string[] => ids.filter((other) => other !== id)

/** What an event makes of the stage, for the service and for each page. */
export function stageAfter(stage: Stage, { action, topic, userId, startedBy, isHandRaised }: Omit<StageEvent, 'channelId'>): Stage {
  if (stage.status !== 'live' && action !== 'STAGE_START') return stage // said before it ended, heard afterwards
  switch (action) {
    case 'STAGE_START':
      return { status: 'live', topic: topic || stage.topic, speakers: withOne([], startedBy), raisedHands: [] }
    case 'STAGE_END':
      return { status: 'waiting', topic: '' }
    case 'STAGE_TOPIC_CHANGE':
      return { ...stage, topic: topic || stage.topic }
    case 'STAGE_HAND_RAISE':
      return { ...stage, raisedHands: (isHandRaised ? withOne : without)(stage.raisedHands, userId) }
    default: {
      const change = action === 'STAGE_SPEAKER_PROMOTE' ? withOne : without
      return { ...stage, speakers: change(stage.speakers, userId), raisedHands: without(stage.raisedHands, userId) }
    }
  }
}
