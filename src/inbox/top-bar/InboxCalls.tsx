/*
 * Shows the call history in the inbox, either whole or only the missed calls, with buttons for
 * calling back. The choice between the two belongs to the caller: it comes in as a prop, and a
 * click on a tab only reports the wish. A click in a row goes up to `callBack`, which closes the
 * inbox and announces the call; starting it is left to whoever listens.
 */
import { type LucideIcon, Phone, Video } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { CallLogEntry } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { IconButton } from '@/ui/IconButton'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import type { Arrival } from '@/ui/lists/useArrival'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { WaitingBadge } from '@/ui/page/TabbedPage'
import { TopBarTabButton } from '@/ui/page/TopBarTabButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { timeAgo } from '@/ui/translation/dates'
import { callDirection } from '../calls/callDirection'
import { useMissedAtLook } from '../calls/missedCalls'
import { hasWayBack } from '../calls/resolveCall'
import { useTranslation } from '../texts'

type InboxCallsProps = {
  calls: CallLogEntry[]
  /**
   * Used only while nothing is listed: EmptyList gets it together with `refetch` as its retry.
   */
  arrival: Arrival
  refetch(): void
  /**
   * Held by the caller, so the choice outlasts this component, which is unmounted when another
   * inbox tab is shown.
   */
  isMissedOnly: boolean
  onMissedOnlyChange(isMissedOnly: boolean): void
  onClose(): void
}

export function InboxCalls({ calls, arrival, refetch, isMissedOnly, onMissedOnlyChange, onClose }: InboxCallsProps) {
  const { t } = useTranslation()
  // Taken from all calls and not from `listed`, so the badge does not depend on which tab is
  // active.
  const missed = useMissedAtLook(calls)
  // The empty state follows this list, not `calls`. With three answered calls and none missed, the
  // missed tab is empty and says so, while the other tab shows three rows.
  const listed = isMissedOnly ? calls.filter(({ type }) => type === 'missed') : calls
  // Passes on only what is needed to reach the other person. The kind of call comes from the
  // button that was clicked, not from the logged call, so a voice call can be answered with video.
  const callBack = ({ peerId, peerName, colonyId }: CallLogEntry, isVideo: boolean) => {
    onClose()
    announce('quorvane_start_call', { peerId, peerName, isVideo, colonyId })
  }
  return (
    <>
      <div className="flex gap-1 px-1 pb-1">
        <TopBarTabButton active={!isMissedOnly} onClick={() => onMissedOnlyChange(false)}>
          {t('Semua')}
        </TopBarTabButton>
        <TopBarTabButton active={isMissedOnly} onClick={() => onMissedOnlyChange(true)}>
          {t('Terlewat')}
          {missed > 0 && <WaitingBadge count={missed} />}
        </TopBarTabButton>
      </div>
      {listed.length === 0 && (
        <EmptyList arrival={arrival} onRetry={refetch}>
          <EmptyState
            icon={<Phone aria-hidden strokeWidth={1.75} />}
            title={t(isMissedOnly ? 'Tidak Ada Panggilan Terlewat' : 'Belum Ada Riwayat')}
            description={t('Riwayat panggilan suara dan video akan ditampilkan di sini.')}
          />
        </EmptyList>
      )}
      <LongList items={listed}>{(call) => <InboxCallLogItem call={call} onCallBack={callBack} />}</LongList>
    </>
  )
}

/**
 * Both buttons of a row are made from this. The label is also the React key, so no two entries may
 * share one.
 */
const waysToCall: { icon: LucideIcon; label: KnownText; isVideo: boolean }[] = [
  { icon: Phone, label: 'Panggilan Suara', isVideo: false },
  { icon: Video, label: 'Panggilan Video', isVideo: true },
]

type InboxCallLogItemProps = { call: CallLogEntry; onCallBack(call: CallLogEntry, isVideo: boolean): void }

/**
 * One row of the history. The second line joins only the parts that have a value, so a call
 * without a duration reads as label and time with a single dot between them. The call buttons are
 * there only if hasWayBack finds a way for this call with the channels known now.
 */
function InboxCallLogItem({ call, onCallBack }: InboxCallLogItemProps) {
  const { t } = useTranslation()
  const { channels } = useWhereabouts()
  const { type, peerName, peerAvatar, duration, timestamp } = call
  // Renamed to `Icon` because JSX takes a lower-case tag for an HTML element.
  const { icon: Icon, label, badge } = callDirection(call)
  return (
    <li className="flex lazy-13 items-center gap-3 rounded-lg p-2 hover:bg-hover">
      <span className="relative shrink-0">
        <UserAvatar name={peerName} imageUrl={peerAvatar} size={36} variant="squircle" />
        <span
          className={mergeClassNames(
            'absolute -right-1 -bottom-1 grid size-4.5 place-items-center rounded-full border border-line bg-popover',
            badge,
          )}
        >
          <Icon aria-hidden className="size-2.75" strokeWidth={2.25} />
        </span>
      </span>
      <div className="min-w-0 flex-1">
        <p className={mergeClassNames('truncate text-sm/4.5 font-semibold', type === 'missed' && 'text-danger-text')}>{peerName}</p>
        <p className="truncate text-xs text-quiet tabular-nums">
          {[t(label), duration, timeAgo(timestamp, t)].filter(Boolean).join(' • ')}
        </p>
      </div>
      {hasWayBack(call, channels) &&
        waysToCall.map(({ icon, label, isVideo }) => (
          <IconButton
            key={label}
            icon={icon}
            label={t(label)}
            variant="outline"
            className="text-quiet"
            onClick={() => onCallBack(call, isVideo)}
          />
        ))}
    </li>
  )
}
