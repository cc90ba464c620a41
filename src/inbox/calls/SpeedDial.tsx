/*
 * Shows a row of cards for the first friends in the list, each with a button for a voice call and
 * one for a video call. It keeps no state and passes the chosen friend on to the parent.
 */
import { Phone, Video } from 'lucide-react'
import type { Friend } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../texts'

type SpeedDialProps = {
  /**
   * Taken in the given order, so whoever should be within reach must come first.
   */
  friends: Friend[]
  onStartCall(friend: Friend, isVideo: boolean): void
}

/**
 * Friends after the eighth get no card here.
 */
const mostFriends = 8

export function SpeedDial({ friends, onStartCall }: SpeedDialProps) {
  const { t } = useTranslation()
  // The list is keyed by its first friend. When another one moves to the front, React builds the
  // list anew and it starts unscrolled, so the new first card is in view. A friend without a
  // status is shown as offline.
  return (
    <section>
      <h2 className="text-sm font-semibold">{t('Panggilan Cepat')}</h2>
      <ul key={friends[0]?.id} className="-mx-4 mt-2 flex snap-x gap-2 overflow-x-auto px-4 pb-2 scrollbar-none">
        {friends.slice(0, mostFriends).map((friend) => (
          <li
            key={friend.id}
            className="flex w-30 shrink-0 snap-start scroll-ml-4 flex-col items-center rounded-xl border border-line bg-card p-3 text-center shadow-rest [--face-ring:var(--card)]"
          >
            <UserAvatar
              name={friend.name}
              imageUrl={friend.avatar}
              size={44}
              variant="squircle"
              status={friend.status ?? 'offline'}
              showStatus
            />
            <h3 title={friend.name} className="mt-2 w-full truncate text-sm font-semibold">
              {friend.name}
            </h3>
            <p className="text-xs text-quiet capitalize">{t(friend.status || 'offline')}</p>
            <div className="mt-2 flex gap-1 pointer-coarse:gap-3">
              <IconButton
                icon={Phone}
                variant="secondary"
                label={`${t('Panggilan Suara')}: ${friend.name}`}
                onClick={() => onStartCall(friend, false)}
              />
              <IconButton
                icon={Video}
                variant="secondary"
                label={`${t('Panggilan Video')}: ${friend.name}`}
                onClick={() => onStartCall(friend, true)}
              />
            </div>
          </li>
        ))}
      </ul>
    </section>
  )
}
