/*
 * Gives members of a colony its running totals and its insights over a span of days. The totals
 * are computed here, while for the insights the rows are only gathered and handed to `insightsOf`.
 * Message figures depend on the caller's visible channels, so two members may get different
 * numbers, but member counts cover the whole colony.
 */
import type { ColonyStats } from '@/core/records'
import { insightsOf } from '../insights'
import type { Service } from '../Service'

const ranges = [7, 14, 30]

/** Figures of a colony, counted from the channels that the caller sees. */
export function statisticsRoutes({ routes, store, rights, channels }: Service): void {
  routes.get('/v1/colony/colonies/:id/stats', ({ me, params }): ColonyStats => {
    const colony = rights.colony(me, params.id, 'belong')
    const members = store.members.find({ colonyId: colony.id })
    const seen = channels.visibleTo(me.id, colony.id)
    // Messages by people have `bot` set to null, so the rest are the bots': 120 in all and 100
    // with null leave 20.
    const byBots = seen.map(({ id: channelId }) => store.messages.count({ channelId }) - store.messages.count({ channelId, bot: null }))
    const channelActivity = seen
      .map(({ id, name }) => ({ channelId: id, channelName: name, messageCount: store.messages.count({ channelId: id }) }))
      .sort((a, b) => b.messageCount - a.messageCount)
    // Bots are counted from two sources, members with the bot role and installed apps.
    return {
      totalMessages: channelActivity.reduce((sum, channel) => sum + channel.messageCount, 0),
      totalChannels: seen.length,
      totalMembers: members.length,
      totalBots: members.filter((member) => member.role === 'bot').length + colony.installedApps.length,
      botMessages: byBots.reduce((sum, count) => sum + count, 0),
      channelActivity,
    }
  })

  routes.get('/v1/colonies/:id/insights', ({ me, params, query }) => {
    const { id: colonyId } = rights.colony(me, params.id, 'belong')
    // Compared as text, so "14" fits, while "07", "10" or a missing value falls back to 30.
    const days = ranges.find((range) => String(range) === query('days')) ?? 30
    // Reaches back twice the span, so the equally long stretch before it is included: for 7 days,
    // messages from the last 14.
    const since = new Date(Date.now() - 2 * days * 24 * 60 * 60 * 1000).toISOString()
    const seen = channels.visibleTo(me.id, colonyId)
    // A departure counts only while no member row has the same id.
    return insightsOf({
      hubId: colonyId,
      days,
      members: store.members.find({ colonyId }),
      left: store.departures.find({ colonyId }).filter(({ id }) => !store.members.get(id)).length,
      written: seen.map((channel) => ({
        channel,
        messages: store.messages.pick(['senderId', 'createdAt', 'bot'], { channelId: channel.id }, { key: 'createdAt', value: since }),
      })),
      readMarks: seen.flatMap((channel) => store.readMarks.find({ channelId: channel.id })),
      talks: store.talkTimes.find({ colonyId }),
    })
  })
}
