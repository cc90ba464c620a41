/*
 * Shows the settings dialog of the active colony and, independently of it, the onboarding of a
 * colony that has it enabled. Whether settings are open and at which section comes from the colony
 * modals; edits go to colonyRecords, and changed members go back through the parent's setter.
 * Deleting and leaving are not carried out here: they go to setters on the modals, whose state
 * other dialogs can act on.
 */
import { lazy } from 'react'
import type { ColonyModals } from '@/colonies/dialogs/useColonyModals'
import type { Channel, Colony, CurrentUser, Person } from '@/core/records'
import { colonyRecords } from '@/core/services/colony/colonyRecords'
import { DialogPane } from '@/ui/DialogPane'
import { loadLater } from '@/ui/loadLater'
import { Pane } from '@/ui/page/Pane'
import { untilLoaded } from '@/ui/untilLoaded'
import type { Setter } from '../controller/Setter'
import type { HomeView } from '../homeViews'
import { administrationPages } from './administrationPages'

/**
 * The member list travels with its setter because the list is owned above: the settings dialog
 * reads colonyMembers and reports changes through setColonyMembers, so no second copy is kept
 * here.
 */
export type ColonyHostProps = {
  colonyModals: ColonyModals
  activeColony: Colony | undefined
  channels: Channel[]
  colonyMembers: Person[]
  setColonyMembers: Setter<Person[]>
  currentUser: CurrentUser | null
  goToHomeView(view: HomeView): void
}

/**
 * The loader passed to loadLater picks the named export and returns the component itself, whereas
 * the lazy line below works with the whole module.
 */
const ColonyOnboarding = loadLater(async () => (await import('@/colonies/onboarding/ColonyOnboarding')).ColonyOnboarding)
const ColonySettingsDialog = lazy(() => untilLoaded(() => import('@/colonies/settings/ColonySettingsDialog')))

/** What belongs to the open colony as a whole: its settings, and the greeting of those who enter it. */
export function ColonyHost({ colonyModals: modals, activeColony, channels, colonyMembers, ...props }: ColonyHostProps) {
  // Read once under a short name, so that the pane and the dialog inside it cannot disagree about
  // being open.
  const { isServerSettingsOpen: isOpen } = modals
  // No colony, a colony without onboarding, and onboarding with enabled false all stop at the
  // condition, so the onboarding component is not even rendered. If it fails, renderFailure puts
  // nothing in its place, since the colony can be used without it.
  return (
    <>
      <DialogPane isOpen={isOpen} onClose={() => modals.setIsServerSettingsOpen(false)}>
        <ColonySettingsDialog
          isOpen={isOpen}
          onClose={() => modals.setIsServerSettingsOpen(false)}
          initialSection={modals.serverSettingsSection}
          activeColony={activeColony}
          currentUser={props.currentUser}
          members={colonyMembers}
          channels={channels}
          onUpdateColony={colonyRecords.updateColony}
          onDeleteHub={modals.setColonyToDelete}
          onLeaveHub={modals.setColonyToLeave}
          onUpdateMembers={props.setColonyMembers}
          administration={administrationPages}
          onNavigateToApps={() => props.goToHomeView('apps')}
        />
      </DialogPane>
      {activeColony?.onboarding?.enabled && (
        <Pane name="colony-onboarding" renderFailure={() => null}>
          <ColonyOnboarding activeColony={activeColony} channels={channels} />
        </Pane>
      )}
    </>
  )
}
