import { apiClient, apiPath } from '../../http'
import { homeColonyId, loadStoredChannels } from '../../localCache'
import { messagesOf } from '../../messageCache'
import type { ColonyInsights, ColonyStats } from '../../records'
import { holds } from '../answers'

const sum = (numbers: number[]): number => numbers.reduce((total, number) => total + number, 0)

/** Counts what this device holds. */
function countHere(colonyId: string): ColonyStats {
  const channels = loadStoredChannels()
    .filter((channel) => (channel.colonyId || homeColonyId) === colonyId)
    .map(({ id, name }) => ({ id, name, messages: messagesOf(id) }))
  return {
    totalMessages: sum(channels.map(({ messages }) => messages.length)),
    totalChannels: channels.length,
    totalMembers: 0,
    totalBots: 0,
    botMessages: sum(channels.map(({ messages }) => messages.filter(({ senderRole }) => senderRole === 'bot').length)),
    channelActivity: channels
      .map(({ id, name, messages }) => ({ channelId: id, channelName: name, messageCount: messages.length }))
      .sort((a, b) => b.messageCount - a.messageCount),
  }
}

const noInsights = (colonyId: string, days: number): ColonyInsights => ({
  hubId: colonyId,
  timeRangeDays: days,
  overview: {
    totalMembers: 0,
    communicators: 0,
    communicatorsTrend: '0%',
    memberRetention: '0%',
    memberRetentionTrend: '0%',
    welcomeCompletion: '0%',
    welcomeCompletionTrend: '0%',
    announcementViews: 0,
    announcementViewsTrend: '0%',
    engagementScore: 0,
  },
  dailyActivity: [],
  hourlyDistribution: [],
  channelBreakdown: [],
  peakHoursSummary: '-',
})

export const colonyStatistics = {
  async getHubStats(colonyId: string): Promise<ColonyStats> {
    const answer = await apiClient.get(apiPath`/v1/colony/colonies/${colonyId}/stats`)
    return holds<ColonyStats>(answer, 'totalMessages') ? answer : countHere(colonyId)
  },

  async getColonyInsights(colonyId: string, days = 30): Promise<ColonyInsights> {
    const answer = await apiClient.get(apiPath`/v1/colonies/${colonyId}/insights`, { params: { days } })
    return holds<ColonyInsights>(answer, 'overview') ? answer : noInsights(colonyId, days)
  },
}
