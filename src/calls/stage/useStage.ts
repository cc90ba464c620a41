/*
 * Joins the live state of a channel's stage with the rights of the current person, and hands out
 * both as plain values and ready-made actions. State comes from stageOf for the socket and
 * channel, and each change to it renders anew. The actions that concern oneself get the own user
 * id here, so callers pass none.
 */
import { useLiveValue } from '@/core/liveValue'
import { useOwnRights } from '@/core/ownRights'
import type { Channel } from '@/core/records'
import { mayBeginStage } from '@/core/rights'
import { useSocket } from '@/core/socket/SocketProvider'
import { useWhereabouts } from '@/core/whereabouts'
import { useRequest } from '@/ui/forms/useRequest'
import { stageOf } from './stageOf'
import { isModerator } from './stagePeople'

/** The stage of a channel as this person sees it, and what they may do with it. */
export function useStage(channel: Channel) {
  const { currentUser, members } = useWhereabouts()
  const may = useOwnRights()
  const { state, ...actions } = stageOf(useSocket(), channel.id)
  const stage = useLiveValue(state)
  const userId = currentUser?.id ?? ''
  // Before the stage has loaded it is null; the empty lists let the includes calls below answer
  // false.
  const { speakers = [], raisedHands = [] } = stage ?? {}
  const isHandRaised = raisedHands.includes(userId)
  const raising = useRequest()

  return {
    isLoaded: stage !== null,
    isLive: stage?.status === 'live',
    topic: stage?.topic ?? '',
    speakers,
    raisedHands,
    isSpeaker: speakers.includes(userId),
    isHandRaised,
    /** Why the hand is not as one wants it. */
    handProblem: raising.problem,
    forgetHandProblem: () => raising.setProblem(''),
    canModerate: may('moderate', channel),
    // One's own rights come from may, those of others from their member record. An id that is not
    // among the members counts as no moderator.
    isModerator: (id: string) =>
      id === userId ? may('moderate', channel) : members.some((member) => member.id === id && isModerator(member, channel)),
    canStart: may.isAwaited || mayBeginStage((right) => may(right, channel)),
    startStage: (topic: string) => actions.start(topic, userId),
    changeTopic: actions.changeTopic,
    endStage: actions.end,
    // The wish is the opposite of what was last rendered: with one's id in raisedHands it asks for
    // false. Going through raising.ask is what puts a refusal into handProblem.
    toggleHandRaise: () => raising.ask(() => actions.raiseHand(userId, !isHandRaised)),
    callUp: actions.callUp,
    stepDown: () => actions.stepDown(userId),
  }
}
export type StageState = ReturnType<typeof useStage>
