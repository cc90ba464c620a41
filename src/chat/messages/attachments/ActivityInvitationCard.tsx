/*
 * Invites the reader into an activity and shows how many people are in its channel's call. The
 * look comes from activityDescriptorFor, and isActivityOpenHere compares the activity with the
 * reader's own place to choose between the wording for those inside and for those outside. Without
 * onJoinActivity the card only shows the icon and name: the line about people and the button are
 * both left out.
 */
import { useCall } from '@/calls/useCall'
import { Button } from '@/ui/Button'
import { celebrate } from '@/ui/celebrate'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../../texts'
import { activityDescriptorFor } from '../activities/activityDescriptorFor'
import { renderActivityIcon } from '../activities/renderActivityIcon'
import { type Activity, isActivityOpenHere } from './isActivityOpenHere'

/** Where the reader is, and the way into an activity. */
export type ActivityPlace = {
  /** The activity that the reader has open. */
  activeActivityAppId?: string | null
  /** The channel of the reader's call. */
  activeCallChannelId?: string | null
  /** Missing where no activity can be shown: on a stage. */
  onJoinActivity?(appId: string, channelId: string): void
}

export function ActivityInvitationCard({
  activity,
  activeActivityAppId,
  activeCallChannelId,
  onJoinActivity,
}: ActivityPlace & { activity: Activity }) {
  const { t } = useTranslation()
  const { appId, icon, name, channelId, startedBy, startedByAvatar } = activity
  // The name stands in for an empty icon, because hints are searched for in the app id and this
  // second text together.
  const { type, bg, gradient } = activityDescriptorFor(appId, icon || name)
  const { activeCallCounts } = useCall()
  // A channel without an entry counts as 0.
  const peopleThere = activeCallCounts[channelId] ?? 0
  // When it is open here, the count is raised to at least 1, since the reader is using it even if
  // the call counts still say 0. Otherwise 0 chooses the 'App ended' line, and 3 is shown as three
  // people in the call.
  const isOpenHere = isActivityOpenHere(activity, activeActivityAppId, activeCallChannelId)

  // The celebration is started without being awaited, so joining doesn't wait for its end. The
  // button stays enabled while it reads 'Joined', and another click calls onJoinActivity again
  // with the same ids.
  function join() {
    void celebrate({ particleCount: 70, spread: 60, height: 0.7 })
    onJoinActivity?.(appId, channelId)
  }

  return (
    <section className={mergeClassNames('w-full max-w-84 rounded-xl border bg-linear-to-b p-3 text-white', gradient)}>
      <h3 className="text-xs font-semibold text-white/75">{t('App Invitation')}</h3>
      <div className="mt-2 flex items-center gap-3">
        <span className="grid size-14 shrink-0 place-items-center rounded-xl bg-white/10">
          <span className={mergeClassNames('grid size-10 place-items-center rounded-lg', bg, type === 'youtube' && 'p-1')}>
            {renderActivityIcon(type, 'md')}
          </span>
        </span>
        <div className="min-w-0">
          <p className="truncate text-base/5 font-semibold">{translateIfKnown(name, t)}</p>
          {onJoinActivity &&
            (isOpenHere ? (
              <p className="mt-0.5 flex items-center gap-1.5 text-xs text-white/75">
                <UserAvatar name={startedBy || 'Player'} imageUrl={startedByAvatar} size={16} />
                <span>{t('{{count}} orang memakai', { count: Math.max(1, peopleThere) })}</span>
              </p>
            ) : (
              <p className="mt-0.5 text-xs text-white/75">
                {peopleThere > 0 ? t('{{count}} orang di panggilan', { count: peopleThere }) : t('App ended. Start a new one?')}
              </p>
            ))}
        </div>
      </div>
      {onJoinActivity && (
        <Button type="button" variant="custom" className="mt-3 w-full bg-white/15 font-semibold hover:bg-white/25" onClick={join}>
          {t(isOpenHere ? 'Joined' : 'Play')}
        </Button>
      )}
    </section>
  )
}
