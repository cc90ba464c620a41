/*
 * Shows the first few of the friends it is given as buttons, each handing its friend to
 * `onStartDM`. It neither checks presence nor sorts, so the caller decides who may appear and in
 * which order. Below the `xl` breakpoint it is hidden.
 */
import type { Friend } from '@/core/records'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../texts'

/**
 * Of eight friends, the first five are shown.
 */
const mostShown = 5

type ActiveNowPanelProps = { onlineFriends: Friend[]; onStartDM(friend: Friend): void }

export function ActiveNowPanel({ onlineFriends, onStartDM }: ActiveNowPanelProps) {
  const { t } = useTranslation()
  // The key falls back to the email and then the name because an id may be empty. An empty list
  // would still draw the heading, so `FriendsView` leaves the panel out when nobody is online.
  return (
    <aside aria-label={t('Sedang Aktif')} className="hidden w-72 shrink-0 overflow-y-auto border-l border-line p-4 xl:block">
      <h2 className="text-base leading-5 font-bold">{t('Sedang Aktif')}</h2>
      <ul className="mt-3 space-y-2">
        {onlineFriends.slice(0, mostShown).map((friend) => (
          <li key={friend.id || friend.email || friend.name}>
            <button
              type="button"
              onClick={() => onStartDM(friend)}
              className="w-full rounded-xl border border-line bg-card p-3 text-left transition-colors hover:border-edge"
            >
              <span className="flex items-center gap-2.5">
                <UserAvatar
                  name={friend.name}
                  imageUrl={friend.avatar}
                  size={32}
                  status={friend.status}
                  showStatus
                  className="[--face-ring:var(--card)]"
                />
                <span className="min-w-0 flex-1">
                  <span className="block truncate text-sm/4.5 font-semibold">{friend.name}</span>
                  <span className="block truncate text-xs/4 text-quiet">{friend.username ? `@${friend.username}` : t('Online')}</span>
                </span>
              </span>
            </button>
          </li>
        ))}
      </ul>
    </aside>
  )
}
