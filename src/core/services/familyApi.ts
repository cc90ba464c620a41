import { apiClient } from '../http'
import { isRecord } from '../shapes'
import { ask } from './answers'

export const familyApi = {
  /** The person's own code; null when the service doesn't answer. */
  async getPairingCode(): Promise<string | null> {
    const answer = await apiClient.get('/v1/users/me/family/code')
    return isRecord(answer) && typeof answer.pairingCode === 'string' ? answer.pairingCode : null
  },

  /** To somebody's username or pairing code. They have agreed to nothing yet. */
  requestConnection: (username: string) => ask('POST', '/v1/users/me/family/requests', { username }),
}
