import { createLiveValue, type LiveValue } from '@/core/liveValue'
import { mendFields } from '@/core/mendFields'
import type { Stage } from '@/core/records'
import { isRefused, type Refused, type Reply, refused } from '@/core/services/answers'
import { stagesApi } from '@/core/services/stagesApi'
import type { AppSocket } from '@/core/socket/socket'
import type { StageEvent } from '@/core/socketEvents'
import { stageAfter } from '@/core/stageAfter'

/** A moderator has ended it, or it has ended by itself. */
export type StageEnd = 'stageEnded' | 'stageOver'
type Change = Omit<StageEvent, 'channelId'>

type OwnCall = {
  userId: string
  /** This person speaks there no longer, or somebody else's talk has begun: nobody is heard there unasked. */
  onSilenced(): void
  onOver(end: StageEnd): void
}

const waiting: Stage = { status: 'waiting', topic: '' }
/** When everybody was cut off, a stage reads as over to its audience until somebody who leads it is back. */
const returnTime = 5000

/** The stage of one channel. For as long as somebody watches it or is in its call, it asks the service, hears and tells what happens. */
export function createStage(socket: AppSocket, channelId: string) {
  const state = createLiveValue<Stage | null>(null)
  let call: OwnCall | undefined
  /** When the talk began that this page has begun. */
  let ownTalk: string | undefined
  let users = 0
  let questions = 0
  /** What has happened since the question that is underway: its answer may not know of that. */
  let since: Change[] | undefined
  let timer: ReturnType<typeof setTimeout>

  const isSpeaker = (stage: Stage | null): boolean => Boolean(call && stage?.speakers?.includes(call.userId))

  /** Every change passes here, and only here is decided who falls silent. The first answer is no news. */
  function become(stage: Stage, event?: Change, isOwn = false): void {
    const before = state.read()
    state.write(stage)
    const isTurn = stage.status !== before?.status && Boolean(before ?? event)
    const isOtherTalk = isTurn || (before?.startedAt && stage.startedAt && before.startedAt !== stage.startedAt)
    const isOwnTalk = stage.startedAt && stage.startedAt === ownTalk
    if (isTurn && stage.status === 'waiting') {
      if (!isOwn) call?.onOver(event?.userId ? 'stageEnded' : 'stageOver') // whoever ends it leaves by themselves
    } else if ((isOtherTalk && !isOwnTalk) || (isSpeaker(before) && !isSpeaker(stage))) call?.onSilenced()
  }

  /** As far as one knows without a connection, nobody speaks there. */
  function assumeSilence(): void {
    if (!socket.connected && state.read() === null) become(waiting)
  }

  function stop(): void {
    questions++
    since = undefined
    clearTimeout(timer)
  }

  async function ask(isAskedAgain = false): Promise<void> {
    stop()
    const question = questions
    const changes: Change[] = []
    since = changes
    timer = setTimeout(assumeSilence, returnTime) // a service that is stuck answers nothing for a minute
    const answer = await stagesApi.getStage(channelId)
    if (question !== questions) return
    clearTimeout(timer)
    since = undefined
    const known = state.read()
    const isOver = known?.status === 'live' && answer?.status === 'waiting'
    if (!answer) assumeSilence()
    if (!answer || (isOver && call && !isSpeaker(known) && !isAskedAgain)) timer = setTimeout(ask, returnTime, isOver)
    else become(changes.reduce(stageAfter, answer))
  }

  function apply(event: Change, isOwn = false): void {
    since?.push(event)
    const known = state.read()
    if (known) become(stageAfter(known, event), event, isOwn)
  }

  function hear(event: StageEvent): void {
    if (mendFields(event)?.channelId !== channelId) return
    if (event.action === 'STAGE_START') {
      if (state.read()?.status !== 'live') become(stageAfter(waiting, event), event)
      void ask() // who else speaks, and whose talk runs when two have begun one
    } else if (event.action === 'STAGE_END') {
      stop()
      become(waiting, event)
    } else apply(event)
  }

  /** The others hear of it from this page; the service checks who may say it. */
  const say = (event: Change) => socket.emit('COMMUNITY_STAGE_EVENT', { channelId, ...event })

  function tell(event: Change): void {
    say(event)
    apply(event, true)
  }

  async function tellOnce(answer: Promise<Reply>, event: Change): Promise<Reply> {
    const reply = await answer
    if (!isRefused(reply)) tell(event)
    return reply
  }

  /** Whoever is in the call asks once they are let in: what this page still had to say has arrived by then. */
  const onConnect = () => void (call || ask())

  function open(): () => void {
    if (users++ === 0) {
      socket.on('COMMUNITY_STAGE_EVENT', hear)
      socket.on('connect', onConnect)
    }
    return () => {
      if (--users > 0) return
      socket.off('COMMUNITY_STAGE_EVENT', hear)
      socket.off('connect', onConnect)
      stop()
      state.write(null)
    }
  }

  function watch(onChange: () => void): () => void {
    if (users === 0) void ask()
    const stops = [state.watch(onChange), open()]
    return () => stops.forEach((stop) => void stop())
  }

  return {
    state: { ...state, watch } satisfies LiveValue<Stage | null>,
    ask,
    /** This person's part in its call. Answers the function that ends it. */
    join(ownCall: OwnCall): () => void {
      const close = open()
      call = ownCall
      assumeSilence()
      return () => {
        call = undefined
        close()
      }
    },
    /** Answers whether it is their talk that runs: of two who begin at once, the later one has taken the place of the other's. */
    async start(topic: string, userId: string): Promise<Refused | { hasBegun: boolean }> {
      if (state.read()?.speakers?.some((id) => id !== userId)) return refused('Stage ini sudah dimulai.') // a new one would silence them
      const question = questions
      const answer = await stagesApi.startStage(channelId, topic)
      if (isRefused(answer)) return answer
      ownTalk = answer.startedAt
      say({ action: 'STAGE_START', topic, startedBy: userId })
      if (users === 0) return { hasBegun: true }
      if (question === questions) {
        stop()
        become({ status: 'live', topic, ...answer })
      } else {
        do await ask()
        while (since) // the call, just joined, has asked meanwhile: only the last answer counts
      }
      return { hasBegun: state.read()?.startedAt === answer.startedAt }
    },
    changeTopic: (topic: string) => tellOnce(stagesApi.changeTopic(channelId, topic), { action: 'STAGE_TOPIC_CHANGE', topic }),
    end: () => tellOnce(stagesApi.endStage(channelId), { action: 'STAGE_END' }),
    raiseHand: (userId: string, isHandRaised: boolean) =>
      tellOnce(stagesApi.raiseHand(channelId, isHandRaised), { action: 'STAGE_HAND_RAISE', userId, isHandRaised }),
    callUp: (userId: string) => tell({ action: 'STAGE_SPEAKER_PROMOTE', userId }),
    stepDown: (userId: string) => tell({ action: 'STAGE_SPEAKER_DEMOTE', userId }),
  }
}

const stages = new Map<string, ReturnType<typeof createStage>>()

/** Whoever asks for a channel's stage gets the same one. */
export function stageOf(socket: AppSocket, channelId: string): ReturnType<typeof createStage> {
  const stage = stages.get(channelId) ?? createStage(socket, channelId)
  stages.set(channelId, stage)
  return stage
}
