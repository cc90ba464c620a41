import { stagesApi } from '@/core/services/stagesApi'
import type { AppSocket } from '@/core/socket/socket'
import type { StageEvent } from '@/core/socketEvents'

/** A moderator has ended it, or it has ended by itself. */
export type StageEnd = 'stageEnded' | 'stageOver'

type Input = {
  socket: AppSocket
  channelId: string
  userId: string
  /** By this person, just now. Whether any other stage runs turns out. */
  hasBegun: boolean
  onOver(end: StageEnd): void
  /** This person speaks there no longer, or somebody else has begun a talk meanwhile: nobody is heard there unasked. */
  onSeated(): void
}

/** When everybody was cut off, a stage reads as over to its audience until somebody who leads it is back. */
const returnTime = 5000

/** Keeps a call in step with its stage. Nobody hears what happened while they were cut off: the page asks when it is back. */
export function followStage({ socket, channelId, userId, hasBegun, onOver, onSeated }: Input) {
  let isLive = hasBegun
  let isSpeaker = hasBegun
  /** When the talk began that ran at the last answer; empty for none. Undefined: whichever the next one names is known here. */
  let talk: string | undefined
  /** Called up or stepped down since the last question: its answer doesn't know of that. */
  let isMoved = false
  let questions = 0
  let timer: ReturnType<typeof setTimeout>

  function stop(): void {
    questions++
    clearTimeout(timer)
  }

  function letSpeak(maySpeak: boolean, isOtherTalk = false): void {
    if (isOtherTalk || (isSpeaker && !maySpeak)) onSeated()
    isSpeaker = maySpeak
  }

  function begin(): void {
    isLive = true
    talk = undefined
  }

  /** Where no stage has run yet, people try their microphones: that goes on. */
  async function ask(isAskedAgain = false): Promise<void> {
    stop()
    isMoved = false
    const question = questions
    const stage = await stagesApi.getStage(channelId)
    if (question !== questions) return
    const isOver = isLive && stage?.status === 'waiting'
    if (isOver && (isSpeaker || isAskedAgain)) return onOver('stageOver')
    if (isOver || !stage) {
      timer = setTimeout(ask, returnTime, isOver)
      return
    }
    isLive = stage.status === 'live'
    const running = isLive ? stage.startedAt : ''
    const isOther = Boolean(running) && talk !== undefined && talk !== running
    talk = running
    letSpeak(isMoved ? isSpeaker : (stage.speakers?.includes(userId) ?? false), isOther)
  }

  function hear({ channelId: place, action, userId: whom }: StageEvent): void {
    if (place !== channelId) return
    if (action === 'STAGE_END') onOver(whom ? 'stageEnded' : 'stageOver')
    if (action === 'STAGE_START') {
      if (!isLive) {
        begin()
        onSeated()
      }
      void ask()
    }
    if (whom === userId && (action === 'STAGE_SPEAKER_PROMOTE' || action === 'STAGE_SPEAKER_DEMOTE')) {
      isMoved = true
      isLive = true
      letSpeak(action === 'STAGE_SPEAKER_PROMOTE')
    }
  }

  /** What this page says itself, the service tells only the others. */
  function hearOwn(name: string, event: StageEvent): void {
    if (name !== 'COMMUNITY_STAGE_EVENT' || event.action === 'STAGE_END') return // whoever ends it leaves by themselves
    if (event.action === 'STAGE_START') {
      begin()
      isSpeaker = true // unless somebody else's talk has taken its place
    }
    if (event.action === 'STAGE_SPEAKER_DEMOTE') isSpeaker = false // and turns off by themselves what they want to
    hear(event)
  }
  socket.onAnyOutgoing(hearOwn)

  return {
    ask,
    hear,
    end(): void {
      stop()
      socket.offAnyOutgoing(hearOwn)
    },
  }
}
