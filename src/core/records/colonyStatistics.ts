/** Both are for members, and count only the channels that the caller sees. */

export type ColonyStats = {
  totalMessages: number
  totalChannels: number
  totalMembers: number
  totalBots: number
  botMessages: number
  /** Most messages first. */
  channelActivity: { channelId: string; channelName: string; messageCount: number }[]
}

export type ColonyInsights = {
  hubId: string
  timeRangeDays: number
  peakHoursSummary: string
  /** Trends and shares are texts such as "12%"; an empty trend isn't shown. */
  overview: {
    totalMembers: number
    communicators: number
    communicatorsTrend: string
    memberRetention: string
    memberRetentionTrend: string
    welcomeCompletion: string
    welcomeCompletionTrend: string
    announcementViews: number
    announcementViewsTrend: string
    /** 0 to 100. */
    engagementScore: number
  }
  /** Oldest first. */
  dailyActivity: { date: string; messages: number; activeMembers: number; voiceMinutes: number }[]
  hourlyDistribution: { hour: number; hourLabel: string; count: number }[]
  channelBreakdown: { channelId: string; channelName: string; channelType: string; messageCount: number; percent: number }[]
}
