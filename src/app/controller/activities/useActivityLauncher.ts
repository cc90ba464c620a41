/*
 * Brings an activity up in a channel's call: handleLaunchActivity works out the target with
 * targetOf, stops what ran before, moves the screen and the socket to the target and, unless the
 * person is joining, may post an invitation as a chat message. The call state comes from
 * useCallState and is read as it stood at the render. stopRunning has to come before enter, so
 * that the stop for the old activity goes out ahead of the new start.
 */
import { activityApp, activityInvite } from '@/activities/launching/activityInvite'
import { inviteChannelOf, type Launch, targetOf } from '@/activities/launching/launchPlaces'
import { colonyOf } from '@/core/channelLists'
import type { Channel, CurrentUser } from '@/core/records'
import { senderOf } from '@/core/senderOf'
import { messagesApi } from '@/core/services/messagesApi'
import type { RequireAuth } from '@/core/session/RequireAuth'
import type { AppSocket } from '@/core/socket/socket'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'
import type { Setter } from '../Setter'
import type { useCallState } from './useCallState'

/**
 * The three fields left out are put in at launch: the running call comes from `call`, channel and
 * colony from the arguments.
 */
type Input = Omit<Launch, 'activeCallChannelId' | 'channelId' | 'colonyId'> & {
  call: ReturnType<typeof useCallState>
  currentUser: CurrentUser | null
  socket: AppSocket
  setChannels: Setter<Channel[]>
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  setIsTemplatePopoverOpen(isOpen: boolean): void
  requireAuth: RequireAuth
  t: Translate
}

/** Starts an activity in a channel, takes the person there and invites the others. */
export function useActivityLauncher(input: Input) {
  'use memo'
  const { channels, activeChannel, activeColonyId, call, currentUser, socket, requireAuth, t } = input
  const { setChannels, setActiveColonyId, setActiveChannelId, setIsTemplatePopoverOpen } = input

  const stopRunning = (target?: Channel) => {
    // Both values are those of the render, so previousAppId is still the old activity although
    // start has already set the new one.
    const { activeCallChannelId: channelId, selectedActivityAppId: previousAppId } = call
    if (!channelId) return
    socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'ACTIVITY_STOP', payload: { previousAppId } })
    // With a call in ch_1, a launch in ch_2 leaves ch_1; a new activity in ch_1 itself, or a
    // launch without a target, stops the old activity but keeps the call.
    if (target && target.id !== channelId) socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId })
  }

  const enter = (appId: string, target: Channel, colonyId = colonyOf(target)) => {
    // A conversation that isn't listed yet goes to the front; otherwise the same array is
    // returned, which React takes as no change.
    setChannels((latest) => (target.isDirectMessage && !latest.some(({ id }) => id === target.id) ? [target, ...latest] : latest))
    setActiveColonyId(colonyId)
    setActiveChannelId(target.id)
    call.setActiveCallChannelId(target.id)
    call.setIsActivityOpen(true)
    call.setIsCallPiP(false)
    socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId: target.id, action: 'START_ACTIVITY', payload: { appId } })
    toast.success([t('Aktivitas'), activityApp(appId).title, t('diluncurkan! 🚀')].join(' '))
  }

  const invite = async (appId: string, channelId: string, target?: Channel) => {
    if (!currentUser) return
    // An invitation can have a channel without a target having been found; the place is then made
    // up from the id alone.
    const place = target ?? { id: channelId, name: 'Call Stage' }
    await messagesApi.sendMessage(channelId, { ...senderOf(currentUser), attachments: [activityInvite(appId, currentUser, place)] })
  }

  const handleLaunchActivity = (appId: string, join = false, channelId?: string, colonyId?: string) => {
    const start = () => {
      const launch = { channels, activeChannel, activeColonyId, activeCallChannelId: call.activeCallChannelId, channelId, colonyId }
      const target = targetOf(launch)
      const isRunningThere = target?.id === call.activeCallChannelId && appId === call.selectedActivityAppId
      call.setSelectedActivityAppId(appId)
      setIsTemplatePopoverOpen(false)
      if (!(join && isRunningThere)) stopRunning(target) // whoever joins stops nothing for those who are there
      if (target) enter(appId, target, colonyId)
      const inviteChannelId = join ? undefined : inviteChannelOf(launch, target)
      if (inviteChannelId) void invite(appId, inviteChannelId, target)
    }
    // start is only handed over: nothing is stopped, opened or sent until requireAuth runs it.
    requireAuth(start, t('Buka Aktivitas'), t('Masuk ke Quorvane untuk menggunakan aktivitas dan aplikasi ini.'))
  }

  return { handleLaunchActivity }
}
