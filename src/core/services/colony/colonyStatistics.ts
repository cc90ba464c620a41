/*
 * Fetches a colony's statistics and insights. An answer passes if it holds the one field that
 * marks its kind, `totalMessages` or `overview`; otherwise the caller gets null instead of a
 * record it can't show.
 */
import { apiClient, apiPath } from '../../http'
import type { ColonyInsights, ColonyStats } from '../../records'
import { holds } from '../answers'

/** Null when no answer came. */
export const colonyStatistics = {
  async getHubStats(colonyId: string): Promise<ColonyStats | null> {
    const answer = await apiClient.get(apiPath`/v1/colony/colonies/${colonyId}/stats`)
    return holds<ColonyStats>(answer, 'totalMessages') ? answer : null
  },

  async getColonyInsights(colonyId: string, days = 30): Promise<ColonyInsights | null> {
    const answer = await apiClient.get(apiPath`/v1/colonies/${colonyId}/insights`, { params: { days } })
    return holds<ColonyInsights>(answer, 'overview') ? answer : null
  },
}
