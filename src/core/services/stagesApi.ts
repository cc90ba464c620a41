/*
 * Reads and changes the stage of a channel at the service and stores nothing itself. getStage
 * gives a stage or null, while the changing methods hand back what `ask` makes of the answer.
 */
import { apiClient, apiPath } from '../http'
import type { Stage } from '../records'
import { isRecord } from '../shapes'
import { ask } from './answers'

/** A stage lives at the service alone: what it has not answered has not happened. */
export const stagesApi = {
  /** Null when no answer came. */
  async getStage(channelId: string): Promise<Stage | null> {
    const stage: unknown = await apiClient.get(apiPath`/v1/colony/channels/${channelId}/stage`, { asksAnew: true })
    // Null also stands for a record of any other status. Beyond the status no field is checked.
    return isRecord(stage) && (stage.status === 'live' || stage.status === 'waiting') ? (stage as Stage) : null
  },
  startStage: (channelId: string, topic: string) => ask<Stage>('POST', apiPath`/v1/colony/channels/${channelId}/stage/start`, { topic }),
  changeTopic: (channelId: string, topic: string) => ask<Stage>('PUT', apiPath`/v1/colony/channels/${channelId}/stage/topic`, { topic }),
  // The body names the wanted state, so one method both raises and lowers the hand.
  raiseHand: (channelId: string, isHandRaised: boolean) =>
    ask('POST', apiPath`/v1/colony/channels/${channelId}/stage/hand-raise`, { isHandRaised }),
  endStage: (channelId: string) => ask<Stage>('POST', apiPath`/v1/colony/channels/${channelId}/stage/end`, {}),
}
