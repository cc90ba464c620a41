/*
 * Draws the beginning of a direct conversation: the other person's picture and name, the colonies
 * shared with the reader, and buttons to befriend or block. `usePeerActions` supplies both the
 * state that words the buttons and the handlers behind them, along with a notice shown in a status
 * region. The shared colonies come from a hook of their own and are drawn by the two small
 * components below.
 */
import { realColonies } from '@/core/realColonies'
import type { Colony } from '@/core/records'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../../texts'
import type { DmPeer } from './resolveDmPeer'
import { type FriendsOfReader, usePeerActions } from './usePeerActions'
import { useSharedColonies } from './useSharedColonies'
import { Welcome } from './Welcome'

type DirectStartProps = { peer: DmPeer; colonies: Colony[]; friends?: FriendsOfReader }

export function DirectStart({ peer, colonies, friends }: DirectStartProps) {
  const { t } = useTranslation()
  // While `friends.isAwaited` holds, the buttons are invisible but keep their room, so nothing
  // shifts when they appear, and they can't be pressed before their wording is settled.
  const { isFriend, isBlocked, notice, toggleFriend, toggleBlocked } = usePeerActions(peer, friends, t)
  const { name, username, avatar } = peer
  // A missing result leaves out the whole entry with its dot. An empty list is still a result and
  // reads "0 Mutual Servers".
  const shared = useSharedColonies(peer.id, realColonies(colonies))
  return (
    <Welcome
      title={name}
      handle={username}
      face={<UserAvatar name={name} imageUrl={avatar} size={80} />}
      text={
        <>
          {t('This is the beginning of your direct message history with')} <strong className="text-foreground">{name}</strong>.
        </>
      }
    >
      {shared && (
        <>
          <SharedColonies colonies={shared} />
          <span aria-hidden className="text-quiet @max-lg:hidden">
            •
          </span>
        </>
      )}
      {/* A button that changes its meaning under the finger would part friends. */}
      <div className={mergeClassNames('flex gap-2 @max-lg:w-full', friends?.isAwaited && 'invisible')}>
        <Button type="button" variant="secondary" size="sm" onClick={toggleFriend}>
          {t(isFriend ? 'Remove Friend' : 'Add Friend')}
        </Button>
        <Button type="button" variant={isBlocked ? 'destructive' : 'secondary'} size="sm" onClick={toggleBlocked}>
          {t(isBlocked ? 'Unblock' : 'Block')}
        </Button>
      </div>
      <span role="status" className="text-xs text-quiet">
        {notice}
      </span>
    </Welcome>
  )
}

/**
 * Limits the tiles only; the number beside them counts all shared colonies.
 */
const shownTiles = 3

/**
 * Five colonies give three overlapping tiles and "5 Mutual Servers", a single one gives the
 * singular. With none, the tile wrapper is left out too, so that no gap stands before the number.
 */
function SharedColonies({ colonies }: { colonies: Colony[] }) {
  const { t } = useTranslation()
  return (
    <span className="flex items-center gap-2 text-sm text-quiet">
      {colonies.length > 0 && (
        <span className="flex -space-x-1.5">
          {colonies.slice(0, shownTiles).map((colony) => (
            <ColonyTile key={colony.id} colony={colony} />
          ))}
        </span>
      )}
      <span>{`${colonies.length} ${t(colonies.length === 1 ? 'Mutual Server' : 'Mutual Servers')}`}</span>
    </span>
  )
}

/**
 * Without an icon the initials stand in, and without those the first two characters of the name:
 * "Kopi Pagi" shows "KO". Empty strings count as missing in both cases. The tooltip carries the
 * full name, which the letters alone don't tell.
 */
function ColonyTile({ colony: { name, iconUrl, initials } }: { colony: Colony }) {
  return (
    <span
      title={name}
      className="grid size-6 place-items-center overflow-hidden rounded-lg bg-secondary text-3xs font-bold text-secondary-foreground ring-2 ring-background"
    >
      {iconUrl ? <img src={iconUrl} alt={name} className="size-full object-cover" /> : initials || name.slice(0, 2).toUpperCase()}
    </span>
  )
}
