/*
 * Draws one call of the history: a picture with a badge for its direction, the title, some facts
 * and a button to call back. resolveCall first works out from the known people, colonies and
 * channels whom the entry means, and both the row and its tile draw from that one result. The
 * button hands the resolved peer to the parent, which decides how to reach it.
 */
import { Phone, Video, Volume2 } from 'lucide-react'
import type { CallLogEntry } from '@/core/records'
import { Button } from '@/ui/Button'
import { Facts } from '@/ui/lists/Facts'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Tag } from '@/ui/Tag'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import { tones } from '../tones'
import { callDirection } from './callDirection'
import { type CallPeer, type CallPlaces, type ResolvedCall, resolveCall } from './resolveCall'

/**
 * The flag tells the parent that the peer is a colony's channel to be opened, not somebody to be
 * called.
 */
type CallLogRowProps = { call: CallLogEntry; places: CallPlaces; onCallBack(peer: CallPeer, isInColony: boolean): void }

export function CallLogRow({ call, places, onCallBack }: CallLogRowProps) {
  const { t } = useTranslation()
  // The entry's own names may be out of date. A group that was written down as "General" and is
  // called "Piknik" today gets the title "Piknik".
  const resolved = resolveCall(call, places)
  // Without a peer there is no way back, as with a group that one has left, and the row has no
  // button.
  const { title, colonyName, isGroup, peer } = resolved
  // Only for the button. A video call in a colony keeps its video tag, yet its button shows a
  // phone and speaks of no video.
  const isVideo = call.isVideo && !colonyName // in a colony one only joins
  // On narrow screens the button shows its icon alone, so this text is also its tooltip and, with
  // the title added, its accessible name.
  const way = t(isVideo ? 'Panggil Balik dengan Video' : 'Panggil Balik')
  const Icon = isVideo ? Video : Phone
  // Only turns the title red; the direction in words is on the tile's badge.
  const isMissed = call.type === 'missed'
  return (
    <li className="flex min-h-14 items-center gap-3 rounded-lg px-2 py-1.5 hover:bg-hover">
      <CallTile call={call} resolved={resolved} />
      <div className="min-w-0 flex-1">
        <div className="flex items-center gap-1.5">
          {colonyName && <Volume2 aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />}
          <h3 title={title} className={mergeClassNames('min-w-0 truncate text-sm font-semibold', isMissed && 'text-danger-text')}>
            {title}
          </h3>
          <Tag className={mergeClassNames('min-w-0 shrink normal-case tracking-normal', tones.grey)}>
            <span className="truncate">{colonyName ?? t(isGroup ? 'Grup' : 'DM Langsung')}</span>
          </Tag>
          {call.isVideo && <Tag className={tones.blue}>{t('Video')}</Tag>}
        </div>
        <Facts
          className="mt-0.5 tabular-nums"
          facts={[
            <time key="time" dateTime={call.timestamp}>
              {showDate(call.timestamp, 'DD MMM YYYY, HH:mm', t)}
            </time>,
            call.duration,
            <span key="kind" data-wide>
              {colonyName ? t('Voice Channel {{colony}}', { colony: colonyName }) : t(call.isVideo ? 'Panggilan Video' : 'Panggilan Suara')}
            </span>,
          ]}
        />
      </div>
      {peer && (
        <Button
          type="button"
          variant="ghost"
          size="sm"
          className="text-quiet hover:text-foreground"
          title={way}
          aria-label={`${way}: ${title}`}
          onClick={() => onCallBack(peer, colonyName !== undefined)}
        >
          <Icon aria-hidden strokeWidth={1.75} />
          <span className="max-sm:hidden">{way}</span>
        </Button>
      )}
    </li>
  )
}

/**
 * For a call in a colony the picture stands for the colony, not the channel: "General" in "Dapur"
 * passes the name "Dapur" to the avatar and gets the other shape.
 */
function CallTile({ call, resolved: { title, picture, colonyName } }: { call: CallLogEntry; resolved: ResolvedCall }) {
  const { t } = useTranslation()
  // The badge is a mere icon, so its label is given both to screen readers and as a tooltip.
  const { icon: Icon, label, badge } = callDirection(call)
  return (
    <span className="relative shrink-0">
      <UserAvatar name={colonyName ?? title} imageUrl={picture} size={40} variant={colonyName ? 'squircle' : undefined} />
      <span
        role="img"
        aria-label={t(label)}
        title={t(label)}
        className={mergeClassNames(
          'absolute -right-1 -bottom-1 grid size-5 place-items-center rounded-full border border-line bg-background',
          badge,
        )}
      >
        <Icon aria-hidden className="size-3" strokeWidth={2.25} />
      </span>
    </span>
  )
}
