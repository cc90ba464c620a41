/*
 * Holds the state and handlers of three dialogs that share one request, so its problem text and
 * running flag serve whichever is open. Submitting sends the service call through that request,
 * and the dialog's colony goes back to null only after a truthy answer; otherwise it stays set
 * with the problem showing. Deleting and leaving both go through `part`, which also clears the
 * colony's channels and moves the active ids to the home colony.
 */
import { type FormEvent, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import { announce } from '@/core/windowEvents'
import type { ColonyModalsInput } from './useColonyModals'
import { useRequest } from './useRequest'

/**
 * Derived from the service, so it follows `leaveColony`; the answer of `deleteColony` has to fit
 * it too, since `part` takes either.
 */
type Parting = Awaited<ReturnType<typeof coloniesApi.leaveColony>>

/** Renaming a colony, deleting it and leaving it. Each dialog is open while its colony is set. */
export function useColonyChanges({ channels, setChannels, setActiveColonyId, setActiveChannelId, t }: ColonyModalsInput) {
  const [colonyToEdit, setColonyToEdit] = useState<Colony | null>(null)
  const [editHubName, setEditHubName] = useState('')
  const [editHubDesc, setEditHubDesc] = useState('')
  const [colonyToDelete, setColonyToDelete] = useState<Colony | null>(null)
  const [colonyToLeave, setColonyToLeave] = useState<Colony | null>(null)
  const change = useRequest()

  // Wraps a setter so that the shared problem is cleared first; a refusal from one dialog would
  // otherwise still stand in the next.
  const open = (show: (colony: Colony | null) => void) => (colony: Colony | null) => {
    change.setProblem('')
    show(colony)
  }

  const handleOpenEditColony = (colony: Colony) => {
    setEditHubName(colony.name)
    setEditHubDesc(colony.description ?? '')
    open(setColonyToEdit)(colony)
  }

  const handleEditHubSubmit = async (event: FormEvent) => {
    event.preventDefault()
    const name = editHubName.trim()
    // A name of nothing but spaces trims to '' and sends no request.
    if (!colonyToEdit || !name) return
    const { id } = colonyToEdit
    const request = () => coloniesApi.updateColony(id, { name, description: editHubDesc.trim() })
    if (!(await change.ask(request, t('Perubahan tidak dapat disimpan.')))) return
    setColonyToEdit(null)
    toast.success(t('Nama server berhasil diperbarui!'))
  }

  /** What the colony leaves behind on screen goes too; the person is taken to their conversations. */
  const part = async ({ id }: Colony, request: (id: string) => Promise<Parting>, refusal: string): Promise<boolean> => {
    // The home colony is turned away without a request: the refusal becomes the problem here, and
    // the false below keeps the dialog open.
    if (id === homeColonyId) change.setProblem(refusal)
    if (id === homeColonyId || !(await change.ask(() => request(id), t('Permintaan ini ditolak.')))) return false
    // Filters the list as it is after the wait, so channels that arrived during the request are
    // kept.
    setChannels((latest) => latest.filter(({ colonyId }) => colonyId !== id))
    setActiveColonyId(homeColonyId)
    setActiveChannelId(channels.find(({ category }) => category === 'DIRECT MESSAGES')?.id ?? '')
    return true
  }

  const handleDeleteHubConfirm = async () => {
    if (!colonyToDelete || !(await part(colonyToDelete, coloniesApi.deleteColony, t('Server default tidak dapat dihapus.')))) return
    // Comes after `part` has answered true, so listeners hear of a deletion only once the service
    // has agreed to it.
    announce('quorvane_colony_deleted', { colonyId: colonyToDelete.id })
    setColonyToDelete(null)
    toast.success(t('Server berhasil dihapus!'))
  }

  const handleLeaveHubConfirm = async () => {
    if (!colonyToLeave || !(await part(colonyToLeave, coloniesApi.leaveColony, t('Server default tidak dapat ditinggalkan.')))) return
    setColonyToLeave(null)
    toast.success(t('Berhasil keluar dari Colony.'))
  }

  return {
    colonyToEdit,
    setColonyToEdit,
    editHubName,
    setEditHubName,
    editHubDesc,
    setEditHubDesc,
    handleOpenEditColony,
    handleEditHubSubmit,
    colonyToDelete,
    setColonyToDelete: open(setColonyToDelete),
    handleDeleteHubConfirm,
    colonyToLeave,
    setColonyToLeave: open(setColonyToLeave),
    handleLeaveHubConfirm,
    changeProblem: change.problem,
    isChangingColony: change.isRunning,
  }
}
