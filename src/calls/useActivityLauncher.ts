/*
 * Gives back one function that launches or joins an activity. It finds the app and the channel,
 * asks for a signed-in person, stops what ran before, enters the call, shows the activity and,
 * unless the person joins, sends an invitation as a message. The order matters: the stop must go
 * out before the start, and the activity is shown after the call has changed.
 */
import { clearActivitySnapshot } from '@/activities/activitySnapshots'
import { appCatalogue } from '@/activities/catalogue/appCatalogue'
import { findApp } from '@/activities/catalogue/findApp'
import { activityInvite } from '@/activities/launching/activityInvite'
import { inviteChannelOf, targetOf } from '@/activities/launching/launchPlaces'
import { useActivity } from '@/activities/useActivity'
import { colonyOf } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import { peerOfDm } from '@/core/people'
import type { Channel } from '@/core/records'
import { senderOf } from '@/core/senderOf'
import { messagesApi } from '@/core/services/messagesApi'
import { useSocket } from '@/core/socket/SocketProvider'
import { toast } from '@/core/toast'
import { useWhereabouts } from '@/core/whereabouts'
import { endForAll } from './activity/endForAll'
import { useTranslation } from './texts'
import { useCall } from './useCall'

/** Starts an activity in a channel's call, takes the person there and invites the others. Whoever joins one invites nobody. */
type LaunchActivity = (appId: string, join?: boolean, channelId?: string, colonyId?: string) => void

export function useActivityLauncher(): LaunchActivity {
  const { colonies, channels, activeChannel, activeColony, currentUser, requireAuth, openChannel, openConversation } = useWhereabouts()
  const { selectedActivityAppId, withApp, showActivity } = useActivity()
  const { session, activeCallChannelId, startCall, returnToCall } = useCall()
  const socket = useSocket()
  const { t } = useTranslation()

  // Without a running call there is nothing to stop. Otherwise the snapshot always goes, but the
  // others hear of a stop only if the new activity starts in this same call, or if nobody else is
  // left in it.
  const stopRunning = (target?: Channel) => {
    if (!activeCallChannelId) return
    clearActivitySnapshot(activeCallChannelId)
    if (target?.id !== activeCallChannelId && !session?.isAlone()) return // whoever goes elsewhere takes it from nobody
    const payload = { previousAppId: selectedActivityAppId }
    socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId: activeCallChannelId, action: 'ACTIVITY_STOP', payload })
  }

  // A caller that has no colony passes undefined, and the default then finds it from the channel.
  // A direct conversation that is not in the list yet is opened through the other person's id
  // instead.
  const enter = (appId: string, target: Channel, isNewcomer: boolean, colonyId = colonyOf(target)) => {
    const isNew = target.isDirectMessage && !channels.some(({ id }) => id === target.id)
    if (isNew) openConversation({ id: peerOfDm(target.id, currentUser?.id), name: target.name })
    else openChannel(target.id, colonyId)
    // Starting a call opens no channel by itself, which is why that happened above.
    startCall(target.id, { hasActivity: true })
    socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId: target.id, action: 'START_ACTIVITY', payload: { appId, isNewcomer } })
    // The title comes from the catalogue, so the toast waits for it; the launch itself does not.
    void appCatalogue
      .loadOnce()
      .then(() => toast.success(t('Aktivitas {{name}} diluncurkan! 🚀', { name: findApp(appId, colonies).title })))
  }

  // Without a found channel the message still goes to channelId, and the invitation uses a fixed
  // name for the place. It runs unawaited, after the activity is already showing.
  const invite = async (appId: string, channelId: string, target?: Channel) => {
    if (!currentUser) return
    const place = target ?? { id: channelId, name: 'Call Stage' }
    await appCatalogue.loadOnce() // which names it
    await messagesApi.sendMessage(channelId, {
      ...senderOf(currentUser),
      attachments: [activityInvite(appId, currentUser, place, colonies)],
    })
  }

  return (askedId, join = false, channelId, colonyId) =>
    withApp(askedId, (appId) => {
      if (!appId) return void toast.error(t('Aplikasi ini belum tersedia.'))
      const activeColonyId = activeColony?.id ?? homeColonyId
      const launch = { channels, activeChannel, activeColonyId, activeCallChannelId, channelId, colonyId }
      const target = targetOf(launch)
      // With neither a target nor a call this compares undefined with null, which is false, so
      // nobody counts as being there.
      const isHere = target?.id === activeCallChannelId
      const stops = !(join && isHere && appId === selectedActivityAppId) // whoever joins stops nothing for those who are there
      const start = () => {
        if (stops) stopRunning(target)
        if (target) enter(appId, target, !isHere, colonyId)
        showActivity(appId) // last: whoever changes the call leaves its activity
        // Joining leaves this undefined, and so does a launch for which inviteChannelOf finds no
        // channel; either way no message is sent.
        const inviteChannelId = join ? undefined : inviteChannelOf(launch, target)
        if (inviteChannelId) void invite(appId, inviteChannelId, target)
      }
      // The session is handed over only when the launch replaces something in this same call:
      // joining the activity that already runs here passes null, and so does going to another
      // channel. The call is opened only if endForAll answers with something truthy.
      const ask = () => endForAll(isHere && stops ? session : null, selectedActivityAppId, start) && returnToCall()
      requireAuth(ask, t('Buka Aktivitas'), t('Masuk ke Quorvane untuk menggunakan aktivitas dan aplikasi ini.'))
    })
}
