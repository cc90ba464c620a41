/*
 * Puts the call page together: tabs, day filter, search, quick calls to friends and the history
 * itself. Tab, search, day and page are kept here; listCalls applies the first three to all calls,
 * and CallHistory then cuts the result into pages. Calling back from a row leads either into a
 * colony's channel or to a new call with the person or group.
 */
import { Phone } from 'lucide-react'
import { useState } from 'react'
import type { CallLogEntry } from '@/core/records'
import { Button } from '@/ui/Button'
import { EmptyList } from '@/ui/lists/EmptyList'
import type { Arrival } from '@/ui/lists/useArrival'
import { CollapsibleSearchInput } from '@/ui/page/CollapsibleSearchInput'
import { EmptyState } from '@/ui/page/EmptyState'
import { TabbedPage } from '@/ui/page/TabbedPage'
import { useTranslation } from '../texts'
import { CallHistory } from './CallHistory'
import { CallLogRow } from './CallLogRow'
import { listCalls } from './callPages'
import { DayFilter } from './DayFilter'
import { useMissedAtLook } from './missedCalls'
import type { CallPeer, CallPlaces } from './resolveCall'
import { SpeedDial } from './SpeedDial'

type CallHistoryViewProps = CallPlaces & {
  /**
   * All calls, unfiltered. Whether there are any decides if an empty list offers to show them all.
   */
  calls: CallLogEntry[]
  arrival: Arrival
  onStartCall(peer: Pick<CallPeer, 'id' | 'name' | 'avatar'>, isVideo: boolean): void
  /** Opens the channel of a colony and joins its call. */
  onOpenPlace(place: Pick<CallLogEntry, 'peerId' | 'peerName' | 'colonyId'>): void
  onOpenFriends(): void
  /**
   * Handed to the page and also used as the retry of an empty list, so it may run more than once.
   */
  onLook(): void
  onOpenSidebar(): void
}

/** With whom this person has talked, and the ways back to them. */
export function CallHistoryView({ calls, onStartCall, onOpenPlace, ...props }: CallHistoryViewProps) {
  const { friends, people, colonies, channels } = props
  const { t } = useTranslation()
  // Takes all calls, not the listed ones, so a search or a day doesn't change the number on the
  // tab.
  const missed = useMissedAtLook(calls)
  const [tab, setTab] = useState<'all' | 'missed'>('all')
  const [search, setSearch] = useState('')
  // An empty string means any day; otherwise it has the form YYYY-MM-DD, which is compared with
  // each call's local day.
  const [day, setDay] = useState('')
  const [page, setPage] = useState(1)
  // The filters add up: a call must be in the tab, match the search and fall on the day.
  const listed = listCalls(calls, { isMissedOnly: tab === 'missed', search, day })

  /** Another choice begins at its first page. */
  const fromFirstPage =
    <T,>(choose: (value: T) => void) =>
    (value: T) => {
      // React renders both changes together. Without the second, someone on page 3 who starts a
      // search would land on page 3 of the results, or on their last page.
      choose(value)
      setPage(1)
    }
  // Clears all three filters, as each of them alone can empty the list. The page needs no reset
  // here, since choosing a filter has already set it to 1.
  const showAll = () => {
    setDay('')
    setSearch('')
    setTab('all')
  }

  // A row tells whether its call was in a colony. There the peer is the channel, so its id goes to
  // onOpenPlace; the entry's colonyId may be undefined if the channel was known by its id alone.
  // Any other call back keeps the kind of the old call, video or voice.
  return (
    <TabbedPage
      title={t('Panggilan')}
      tabs={[
        { value: 'all', label: t('Semua') },
        { value: 'missed', label: t('Terlewat'), waiting: missed },
      ]}
      tab={tab}
      onTabChange={fromFirstPage(setTab)}
      onLook={props.onLook}
      onOpenSidebar={props.onOpenSidebar}
      actions={
        <>
          <DayFilter day={day} onChange={fromFirstPage(setDay)} />
          <CollapsibleSearchInput value={search} onChange={fromFirstPage(setSearch)} placeholder={t('Cari riwayat...')} />
        </>
      }
    >
      {friends.length > 0 && <SpeedDial friends={friends} onStartCall={onStartCall} />}
      <CallHistory
        calls={listed}
        arrival={props.arrival}
        day={day}
        page={page}
        onPageChange={setPage}
        empty={
          <EmptyList arrival={props.arrival} onRetry={props.onLook}>
            <NoCalls
              isSearch={search !== ''}
              day={day}
              isMissedOnly={tab === 'missed'}
              onShowAll={calls.length > 0 ? showAll : undefined}
              onOpenFriends={friends.length === 0 ? props.onOpenFriends : undefined}
            />
          </EmptyList>
        }
      >
        {(call) => (
          <CallLogRow
            key={call.id}
            call={call}
            places={{ friends, people, colonies, channels }}
            onCallBack={(peer, isInColony) =>
              isInColony ? onOpenPlace({ peerId: peer.id, peerName: peer.name, colonyId: call.colonyId }) : onStartCall(peer, call.isVideo)
            }
          />
        )}
      </CallHistory>
    </TabbedPage>
  )
}

/**
 * The two functions also serve as flags: each is given only where its step makes sense, and texts
 * and button follow from that.
 */
type NoCallsProps = { isSearch: boolean; day: string; isMissedOnly: boolean; onShowAll?(): void; onOpenFriends?(): void }

/**
 * Search counts before day, and day before the missed tab: with a search and a day both set, the
 * title speaks of the search and there is no hint.
 */
function NoCalls({ isSearch, day, isMissedOnly, onShowAll, onOpenFriends }: NoCallsProps) {
  const { t } = useTranslation()
  const title = isMissedOnly ? 'Tidak ada panggilan terlewat' : 'Belum ada riwayat panggilan'
  // The second text points to the quick calls above, which are drawn only for someone with
  // friends, just when onOpenFriends is left out.
  const hint = onOpenFriends
    ? 'Panggilan dengan teman dan di colony akan terkumpul di sini.'
    : 'Telepon teman dari Panggilan Cepat di atas.'
  const dayHint = 'Coba ganti atau hapus filter tanggal untuk melihat riwayat lainnya.'
  // Showing all calls goes first. Someone without friends whose missed tab is empty but who has
  // other calls is offered those, not the search for friends.
  const step = onShowAll ?? onOpenFriends
  return (
    <EmptyState
      icon={<Phone aria-hidden strokeWidth={1.75} />}
      title={t(isSearch ? 'Tidak ada panggilan yang cocok' : day ? 'Tidak ada panggilan pada tanggal ini' : title)}
      description={isSearch ? undefined : t(day ? dayHint : hint)}
      action={
        step && (
          <Button type="button" variant="secondary" size="sm" onClick={step}>
            {t(onShowAll ? 'Tampilkan semua panggilan' : 'Cari teman')}
          </Button>
        )
      }
    />
  )
}
