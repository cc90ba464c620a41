import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Colony } from '@/core/records'
import { colonyMembership } from '@/core/services/colony/colonyMembership'
import { colonyRecords } from '@/core/services/colony/colonyRecords'
import { toast } from '@/core/toast'
import { announce, listen } from '@/core/windowEvents'
import { useRequest } from '@/ui/forms/useRequest'
import type { ColonyModalsInput } from './ColonyModalsInput'

type Answer = Awaited<ReturnType<typeof colonyMembership.leaveColony>>

/** Deleting a colony and leaving it. Each dialog is open while its colony is set. */
export function useColonyParting({ channels, setChannels, setActiveColonyId, setActiveChannelId, t }: ColonyModalsInput) {
  const [colonyToDelete, setColonyToDelete] = useState<Colony | null>(null)
  const [colonyToLeave, setColonyToLeave] = useState<Colony | null>(null)
  const [lostColonyName, setLostColonyName] = useState('')
  const parting = useRequest({ isOpen: colonyToDelete !== null || colonyToLeave !== null })
  const partedId = useRef('') // all pages hear of the parting before this one gets its answer

  const onLost = useEffectEvent(({ colonyId, name }: { colonyId: string; name: string }) => {
    const isOwnWish = [partedId.current, colonyToDelete?.id, colonyToLeave?.id].includes(colonyId)
    if (!isOwnWish) setLostColonyName(name)
  })
  useEffect(() => listen('quorvane_colony_lost', (colony) => onLost(colony)), [])

  const open = (show: (colony: Colony | null) => void) => (colony: Colony | null) => {
    parting.setProblem('')
    show(colony)
  }

  /** What the colony leaves behind on screen goes too; the person is taken to their conversations. */
  const part = async ({ id }: Colony, request: (id: string) => Promise<Answer>, refusal: string): Promise<boolean> => {
    if (id === homeColonyId) parting.setProblem(refusal)
    const ask = async () => {
      partedId.current = id
      const answer = await request(id)
      partedId.current = '' // whoever joins again may lose it one day
      return answer
    }
    if (id === homeColonyId || !(await parting.ask(ask, t('Permintaan ini ditolak.')))) return false
    setChannels((latest) => latest.filter(({ colonyId }) => colonyId !== id))
    if (!parting.isStillOpen()) return true // by now the person reads elsewhere
    setActiveColonyId(homeColonyId)
    setActiveChannelId(channels.find(({ category }) => category === 'DIRECT MESSAGES')?.id ?? '')
    return true
  }

  const handleDeleteHubConfirm = async () => {
    if (!colonyToDelete || !(await part(colonyToDelete, colonyRecords.deleteColony, t('Colony default tidak dapat dihapus.')))) return
    announce('quorvane_colony_deleted', { colonyId: colonyToDelete.id })
    setColonyToDelete((latest) => (latest === colonyToDelete ? null : latest))
    toast.success(t('Colony berhasil dihapus!'))
  }

  const handleLeaveHubConfirm = async () => {
    const leave = (id: string) => colonyMembership.leaveColony(id, parting.isStillOpen)
    if (!colonyToLeave || !(await part(colonyToLeave, leave, t('Colony default tidak dapat ditinggalkan.')))) return
    setColonyToLeave((latest) => (latest === colonyToLeave ? null : latest))
    toast.success(t('Berhasil keluar dari Colony.'))
  }

  return {
    colonyToDelete,
    setColonyToDelete: open(setColonyToDelete),
    handleDeleteHubConfirm,
    colonyToLeave,
    setColonyToLeave: open(setColonyToLeave),
    handleLeaveHubConfirm,
    /** The colony that was open when somebody else deleted it, or put this person out. */
    lostColonyName,
    setLostColonyName,
    partingProblem: parting.problem,
    isParting: parting.isRunning,
  }
}
