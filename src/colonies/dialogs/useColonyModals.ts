/*
 * Gathers the state of the colony dialogs into one object: the open flags kept here and what the
 * hooks for creating, joining and parting return. Creating and joining share `isCreateHubOpen`,
 * and joining also needs the typed colony name, so `useNewColony` has to be called before
 * `useJoining`. Two window events can open dialogs from elsewhere.
 */
import { useEffect, useState } from 'react'
import { listen } from '@/core/windowEvents'
import type { ColonyModalsInput } from './ColonyModalsInput'
import { useColonyParting } from './useColonyParting'
import { useJoining } from './useJoining'
import { useNewColony } from './useNewColony'

/**
 * What the dialogs around colonies hold and do. The colonies themselves stand in the stored list: the services write
 * every change there, and the controller follows it.
 */
export function useColonyModals(input: ColonyModalsInput) {
  const [isCreateHubOpen, setIsCreateHubOpen] = useState(false)
  const [isServerSettingsOpen, setIsServerSettingsOpen] = useState(false)
  const [serverSettingsSection, setColonySettingsSection] = useState('profile')
  const [isColonyEventsOpen, setIsColonyEventsOpen] = useState(false)
  const [isInviteOpen, setIsInviteOpen] = useState(false)
  // What `listen` returns serves as the effect's cleanup, so it has to be returned and not
  // dropped.
  useEffect(() => listen('quorvane_open_invite', () => setIsInviteOpen(true)), [])
  const newColony = useNewColony({ ...input, isCreateHubOpen, setIsCreateHubOpen })
  const joining = useJoining({ ...input, isCreateHubOpen, setIsCreateHubOpen, newHubName: newColony.newHubName })

  // The setters are taken out because the hooks return a new object on each render; depending on
  // those objects would run the effects every time.
  const { setNewHubProblem } = newColony
  const { setJoinInviteCode, setJoinProblem } = joining
  useEffect(() => {
    if (isCreateHubOpen) return // a refusal stands there until then
    setNewHubProblem('')
    setJoinProblem('')
  }, [isCreateHubOpen, setNewHubProblem, setJoinProblem])
  useEffect(
    () =>
      listen('quorvane_open_create_colony', (given) => {
        // The event may come without a code; what was typed before then stays.
        if (given) setJoinInviteCode(given.code)
        setIsCreateHubOpen(true)
      }),
    [setJoinInviteCode],
  )

  return {
    isCreateHubOpen,
    setIsCreateHubOpen,
    ...newColony,
    ...joining,
    ...useColonyParting(input),
    isInviteOpen,
    setIsInviteOpen,
    isColonyEventsOpen,
    setIsColonyEventsOpen,
    isServerSettingsOpen,
    setIsServerSettingsOpen,
    serverSettingsSection,
    setColonySettingsSection,
  }
}

export type ColonyModals = ReturnType<typeof useColonyModals>

/**
 * Server settings don't count here: with nothing but `isServerSettingsOpen` set, the answer is
 * false.
 */
export const isColonyDialogOpen = (modals: ColonyModals): boolean =>
  modals.isCreateHubOpen ||
  modals.isInviteOpen ||
  modals.isColonyEventsOpen ||
  Boolean(modals.colonyToDelete || modals.colonyToLeave || modals.lostColonyName)
