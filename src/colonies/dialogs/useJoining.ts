import { useState } from 'react'
import { withColonyChannels } from '@/core/channelLists'
import type { Colony } from '@/core/records'
import { isRefused, type Refused } from '@/core/services/answers'
import { channelsApi } from '@/core/services/channelsApi'
import { toast } from '@/core/toast'
import { announce } from '@/core/windowEvents'
import { useRequest } from '@/ui/forms/useRequest'
import type { ColonyModalsInput } from './ColonyModalsInput'
import { inviteCodeIn, joinByCode } from './joinByCode'

/** Where an invite link leads inside its colony, when it says so. */
export type InvitePlace = { channelId?: string; activityAppId?: string }

type Input = ColonyModalsInput & { newHubName: string; isCreateHubOpen: boolean; setIsCreateHubOpen(isOpen: boolean): void }

async function enter(joining: Promise<Colony | Refused>) {
  const colony = await joining
  return isRefused(colony) ? colony : { colony, channels: await channelsApi.getChannels(colony.id) }
}

export function useJoining({ setChannels, setActiveColonyId, setActiveChannelId, setIsCreateHubOpen, t, ...input }: Input) {
  const [joinInviteCode, setJoinInviteCode] = useState('')
  const joining = useRequest({ isOpen: input.isCreateHubOpen })

  /** Takes what was typed unless it gets a link. When that is refused, the dialog opens, where the code can be put right. */
  const handleJoinColony = async (link?: string, { channelId, activityAppId }: InvitePlace = {}) => {
    const typed = link || joinInviteCode
    const code = inviteCodeIn(typed)
    if (!code) {
      setIsCreateHubOpen(true)
      return joining.setProblem(t('Masukkan kode atau link undangan yang valid.'))
    }
    setJoinInviteCode(typed)
    const join = async () => {
      const answer = await enter(joinByCode(code, input.newHubName.trim()))
      if (link && isRefused(answer)) setIsCreateHubOpen(true)
      return answer
    }
    const joined = await joining.ask(join, t('Kode undangan tidak valid atau colony tidak ditemukan.'))
    if (!joined) return
    const { colony, channels } = joined
    const target = channels.find(({ id }) => id === channelId) ?? channels.find(({ type }) => activityAppId && type === 'voice')
    if (channels.length > 0) setChannels((latest) => withColonyChannels(latest, colony.id, channels))
    setJoinInviteCode((latest) => (latest === typed ? '' : latest)) // else the next one is being typed
    toast.success(t('Berhasil bergabung ke colony {{name}}! 🎉', { name: colony.name }))
    if (joining.isStillOpen()) setIsCreateHubOpen(false)
    else if (!link) return // whoever has closed the dialog has gone on
    input.showColoniesInRail()
    setActiveColonyId(colony.id)
    setActiveChannelId(target?.id ?? '') // else the colony's first channel
    announce('quorvane_close_mobile_channels')
  }

  return {
    joinInviteCode,
    setJoinInviteCode,
    joinProblem: joining.problem,
    setJoinProblem: joining.setProblem,
    isJoiningColony: joining.isRunning,
    handleJoinColony,
  }
}
