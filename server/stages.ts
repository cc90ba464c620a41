/*
 * Keeps the running stages, each under its channel's id, in memory and in the store, from which
 * they are loaded again at the start. Requests and socket events change them from one side, people
 * joining and leaving the call from the other. `keep` writes both copies and `forget` clears
 * everything about a stage. A countdown runs while no speaker is present, and a stage whose call
 * is empty already looks over to those who don't lead it.
 */
import type { Stage } from '@/core/records'
import { mayBeginStage } from '@/core/rights'
import type { StageEvent } from '@/core/socketEvents'
import { stageAfter } from '@/core/stageAfter'
import { alone } from './alone'
import type { Calls } from './calls'
import type { Live } from './live'
import { forbidden, Refusal } from './refusal'
import type { Rights } from './rights'
import type { StoredChannel, StoredColony } from './store/rows'
import type { Store } from './store/Store'

const waiting: Stage = { status: 'waiting', topic: '' }
const restsFor = 5 * 60_000
/** What people who come later must know. The rest of a stage changes by requests. */
const kept: StageEvent['action'][] = ['STAGE_HAND_RAISE', 'STAGE_SPEAKER_PROMOTE', 'STAGE_SPEAKER_DEMOTE']

/** Stages live as long as somebody speaks there: five minutes after the last speaker has left they end by themselves. */
export function createStages(calls: Calls, rights: Rights, live: Live, store: Pick<Store, 'stages' | 'channels'>) {
  const stages = new Map<string, Stage>(store.stages.find().map(({ id, channelId, ...stage }) => [id, stage]))
  // Lives in memory only, like `deserted` and `endings`: after a restart nobody counts as having
  // stepped down.
  const steppedDown = new Map<string, Set<string>>()
  /** Their call has emptied, and nobody who leads them has come back: for everybody else they are over. */
  const deserted = new Set<string>()
  // An entry means that a countdown is running; `watchSpeakers` relies on that.
  const endings = new Map<string, NodeJS.Timeout>()

  /** People go on talking while the service is away: their stage is still there when it is back. */
  const keep = (id: string, stage: Stage): void => {
    const before = stages.get(id)
    stages.set(id, stage)
    store.stages.put({ id, channelId: id, ...stage })
    // Compares the arrays themselves, not their contents. A new topic carries the same array over,
    // so nobody's rights are announced as changed; a fresh stage has nothing before it and does
    // announce them.
    if (stage.speakers !== before?.speakers) live.changeRights([id])
  }

  const tell = (channel: StoredChannel, event: Omit<StageEvent, 'channelId'>) =>
    live.send(rights.viewersOf(channel), 'COMMUNITY_STAGE_EVENT', { channelId: channel.id, ...event })

  const leads = (userId: string, channel: StoredChannel): boolean =>
    stages.get(channel.id)?.speakers?.includes(userId) || rights.may(userId, 'moderate', channel)

  // Leaves out those who lead, since for them a deserted stage still runs.
  const tellAudience = (channel: StoredChannel, event: Omit<StageEvent, 'channelId'>) => {
    const audience = rights.viewersOf(channel).filter((userId) => !leads(userId, channel))
    live.send(audience, 'COMMUNITY_STAGE_EVENT', { channelId: channel.id, ...event })
  }

  // Can be called when nothing runs. The answer says whether there was a stage, so that an end is
  // told only for one that existed.
  const forget = (channelId: string): boolean => {
    steppedDown.delete(channelId)
    deserted.delete(channelId)
    clearTimeout(endings.get(channelId))
    endings.delete(channelId)
    store.stages.remove({ id: channelId })
    const hasRun = stages.delete(channelId)
    if (hasRun) live.changeRights([channelId])
    return hasRun
  }

  /** After every change of who speaks or who is there. */
  const watchSpeakers = (channel: StoredChannel): void => {
    const present = calls.peopleIn(channel.id)
    const isSilent = stages.has(channel.id) && !stages.get(channel.id)?.speakers?.some((userId) => present.has(userId))
    // Nothing changed, so a running countdown keeps its time. If the last speaker leaves at minute
    // 0 and a listener at minute 3, the stage still ends at minute 5.
    if (isSilent === endings.has(channel.id)) return
    clearTimeout(endings.get(channel.id))
    endings.delete(channel.id)
    const end = () => {
      if (forget(channel.id)) tell(channel, { action: 'STAGE_END' })
    }
    // `unref` lets the process exit without waiting for this timer. The stage stays in the store
    // and gets a new countdown at the next start if no speaker is there.
    if (isSilent) endings.set(channel.id, setTimeout(alone(end), restsFor).unref())
  }

  calls.onLeft((channel) => {
    watchSpeakers(channel)
    if (!stages.has(channel.id) || calls.peopleIn(channel.id).size > 0) return
    deserted.add(channel.id)
    tellAudience(channel, { action: 'STAGE_END' })
  })

  calls.onJoined((channel, userId) => {
    const stage = stages.get(channel.id)
    // `delete` both asks and clears, so it must stand last: a listener who comes first would
    // otherwise use up the mark, and the return of a speaker would go untold.
    if (!stage || !leads(userId, channel) || !deserted.delete(channel.id)) return
    tellAudience(channel, { action: 'STAGE_START', topic: stage.topic, startedBy: userId })
  })

  // Moderators come to the speakers by themselves; whoever has stepped down stays where they are.
  calls.onJoined((channel, userId) => {
    const stage = stages.get(channel.id)
    if (!stage || stage.speakers?.includes(userId) || steppedDown.get(channel.id)?.has(userId)) return
    if (!rights.may(userId, 'moderate', channel)) return
    const promotion = { action: 'STAGE_SPEAKER_PROMOTE', userId } as const
    keep(channel.id, stageAfter(stage, promotion))
    tell(channel, promotion)
  })
  calls.onJoined(watchSpeakers)
  // Loaded stages get their countdown here; without it, one that nobody comes back to would stay
  // live for good.
  for (const id of stages.keys()) {
    const channel = store.channels.get(id)
    if (channel) watchSpeakers(channel)
  }

  return {
    of(channel: StoredChannel, userId: string): Stage {
      const isOver = deserted.has(channel.id) && !leads(userId, channel)
      return (!isOver && stages.get(channel.id)) || waiting
    },

    /** One that runs belongs to its speakers and moderators: nobody else begins it anew. */
    start(channel: StoredChannel, topic: string, userId: string): Stage {
      const running = stages.get(channel.id)
      // A speaker who starts again gets the running stage unchanged, and their new topic is
      // ignored. Others are refused, unless it is deserted: then they may replace it.
      if (running && !rights.may(userId, 'moderate', channel)) {
        if (running.speakers?.includes(userId)) return running
        if (!deserted.has(channel.id)) throw new Refusal(409, 'Stage ini sudah dimulai.')
      }
      if (!mayBeginStage((right) => rights.may(userId, right, channel)))
        throw forbidden('Hanya yang boleh berbicara di sini yang bisa memulai panggung.')
      // Moderators already in the call speak from the beginning, as they would on joining later.
      // The set keeps a starter who moderates from being listed twice.
      const moderators = [...calls.peopleIn(channel.id)].filter((id) => rights.may(id, 'moderate', channel))
      const speakers = [...new Set([...moderators, userId])]
      // At least one millisecond after the stage it replaces: if that began at 1000 and the clock
      // still reads 1000, this one gets 1001.
      const startedAt = new Date(Math.max(Date.now(), Date.parse(running?.startedAt ?? '0') + 1)).toISOString() // never twice the same
      const stage: Stage = { status: 'live', topic, startedAt, speakers, raisedHands: [] }
      // Clears the old countdown and who had stepped down, which must not carry over. `running`
      // had to be read before this.
      forget(channel.id)
      keep(channel.id, stage)
      // A starter who isn't in the call yet has five minutes to come.
      watchSpeakers(channel)
      return stage
    },

    changeTopic(channelId: string, topic: string): Stage {
      const stage = stages.get(channelId)
      if (stage) keep(channelId, { ...stage, topic })
      // Without a running stage the topic is only handed back, not kept.
      return stages.get(channelId) ?? { ...waiting, topic }
    },

    note(channel: StoredChannel, event: Omit<StageEvent, 'channelId'>): void {
      const channelId = channel.id
      const stage = stages.get(channelId)
      if (!stage || !kept.includes(event.action)) return
      keep(channelId, stageAfter(stage, event))
      watchSpeakers(channel)
      const { action, userId = '' } = event
      // Remembered until a promotion or the stage's end, so that a moderator who stepped down
      // isn't made a speaker again on rejoining.
      const down = steppedDown.get(channelId) ?? new Set()
      if (action === 'STAGE_SPEAKER_PROMOTE') down.delete(userId)
      if (action === 'STAGE_SPEAKER_DEMOTE') down.add(userId)
      steppedDown.set(channelId, down)
    },

    /** Whoever comes back to a colony comes to listen. */
    beginAnew({ id: colonyId }: StoredColony, userId: string): void {
      // `keep` replaces entries during this loop; setting a key that a Map already has adds no
      // further round.
      for (const [id, stage] of stages) {
        const channel = store.channels.get(id)
        if (channel?.colonyId !== colonyId || !stage.speakers?.includes(userId)) continue
        const demotion = { action: 'STAGE_SPEAKER_DEMOTE', userId } as const
        keep(id, stageAfter(stage, demotion))
        tell(channel, demotion)
      }
    },

    // Tells viewers nothing by itself, and answers the same whether or not a stage ran.
    end(channelId: string): Stage {
      forget(channelId)
      return waiting
    },
  }
}
