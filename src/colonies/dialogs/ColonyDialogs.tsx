/*
 * Puts the colony dialogs side by side, each in its own DialogPane, and lets colonyModals decide
 * which of them is open. A boolean opens founding, events and inviting, a colony instead of null
 * opens deleting and leaving, and a name that isn't empty opens the notice about a lost colony.
 * Closing writes the resting value (false, null or '') back through the same object, so no open
 * state is kept here. Where colonyModals is spread whole into a dialog, its field names have to
 * match that dialog's props.
 */
import { lostWords } from '@/core/drafts'
import { useLiveValue } from '@/core/liveValue'
import type { CalendarEvent, Channel, Colony, CurrentUser, Person } from '@/core/records'
import type { Refused } from '@/core/services/answers'
import type { CalendarEventChanges, NewCalendarEvent } from '@/core/services/calendarApi'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { DialogPane } from '@/ui/DialogPane'
import { KeptWords } from '@/ui/KeptWords'
import { ColonyEventsDialog } from '../events/ColonyEventsDialog'
import { useTranslation } from '../texts'
import { CreateColonyDialog } from './CreateColonyDialog'
import { InviteToColonyDialog } from './InviteToColonyDialog'
import { PartingDialog } from './PartingDialog'
import type { ColonyModals } from './useColonyModals'

/**
 * Whatever the component doesn't take out by name goes on to ColonyEventsDialog as `events`, so a
 * prop added here arrives there too. Two of them are also passed under other names: calendarEvents
 * as events, and setActiveChannelId as onJoinChannel.
 */
export type ColonyDialogsProps = {
  colonyModals: ColonyModals
  activeColony: Colony | undefined
  colonyMembers: Person[]
  channels: Channel[]
  calendarEvents: CalendarEvent[]
  /**
   * A refusal is a value that the promise resolves to, so a resolved promise alone doesn't mean
   * that the event was created. The same holds for onUpdateEvent.
   */
  onCreateEvent(event: NewCalendarEvent): Promise<CalendarEvent | Refused>
  onUpdateEvent(id: string, changes: CalendarEventChanges, notice: string): Promise<CalendarEvent | Refused>
  onLookAtEvents(): void
  setActiveChannelId(id: string): void
  currentUser: CurrentUser | null
}

/** The dialogs that found, join, share, leave and delete colonies. */
export default function ColonyDialogs({ colonyModals, activeColony, colonyMembers, ...events }: ColonyDialogsProps) {
  const { t } = useTranslation()
  // Null means closed for both colonies. Deleting and leaving get partingProblem and isParting
  // from the same spread, and their own colony, texts and handlers stand after it, so that these
  // win over fields of the same name.
  const { colonyToDelete, setColonyToDelete, colonyToLeave, setColonyToLeave, lostColonyName } = colonyModals
  // lostWords() gives a live value and not a string: it is read here to compare it with '', while
  // KeptWords gets the live value itself. As a hook it must run on each render, also while the
  // dialog is closed.
  const hasLostWords = useLiveValue(lostWords()) !== ''
  // Emptying the name is what closes the notice: 'Alpha' opens it with that title, '' shuts it.
  // Confirming and closing share this function, as there is nothing to decide.
  const forgetLostColony = () => colonyModals.setLostColonyName('')
  return (
    <>
      <DialogPane isOpen={colonyModals.isCreateHubOpen} onClose={() => colonyModals.setIsCreateHubOpen(false)}>
        <CreateColonyDialog {...colonyModals} />
      </DialogPane>
      <DialogPane isOpen={colonyToDelete !== null} onClose={() => setColonyToDelete(null)}>
        <PartingDialog
          {...colonyModals}
          colony={colonyToDelete}
          title={t('Hapus Colony?')}
          question='Apakah Anda yakin ingin menghapus colony "{{name}}"? Semua channel dan riwayat pesan di colony ini akan dihapus.'
          confirmLabel={t('Hapus Colony')}
          onConfirm={colonyModals.handleDeleteHubConfirm}
          onClose={() => setColonyToDelete(null)}
        />
      </DialogPane>
      <DialogPane isOpen={colonyToLeave !== null} onClose={() => setColonyToLeave(null)}>
        <PartingDialog
          {...colonyModals}
          colony={colonyToLeave}
          title={t('Tinggalkan Colony?')}
          question='Apakah Anda yakin ingin keluar dari colony "{{name}}"? Percakapannya tidak terlihat lagi, dan peran Anda di sana hilang.'
          confirmLabel={t('Tinggalkan Colony')}
          onConfirm={colonyModals.handleLeaveHubConfirm}
          onClose={() => setColonyToLeave(null)}
        />
      </DialogPane>
      <DialogPane isOpen={lostColonyName !== ''} onClose={forgetLostColony}>
        <ConfirmDialog
          open={lostColonyName !== ''}
          variant="default"
          title={lostColonyName}
          description={t('Colony ini sudah dihapus atau tidak terbuka lagi untukmu.')}
          confirmLabel={t('Tutup')}
          hideCancel
          onConfirm={forgetLostColony}
          onClose={forgetLostColony}
        >
          {hasLostWords && (
            <div className="-mx-3.5">
              <KeptWords title={t('Belum terkirim')} words={lostWords()} />
            </div>
          )}
        </ConfirmDialog>
      </DialogPane>
      <DialogPane isOpen={colonyModals.isColonyEventsOpen} onClose={() => colonyModals.setIsColonyEventsOpen(false)}>
        <ColonyEventsDialog
          {...events}
          isOpen={colonyModals.isColonyEventsOpen}
          onClose={() => colonyModals.setIsColonyEventsOpen(false)}
          activeColony={activeColony}
          events={events.calendarEvents}
          onJoinChannel={events.setActiveChannelId}
        />
      </DialogPane>
      <DialogPane isOpen={colonyModals.isInviteOpen} onClose={() => colonyModals.setIsInviteOpen(false)}>
        <InviteToColonyDialog {...colonyModals} activeColony={activeColony} members={colonyMembers} />
      </DialogPane>
    </>
  )
}
