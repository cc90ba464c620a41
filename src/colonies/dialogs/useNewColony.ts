/*
 * Holds the fields of the dialog that creates a colony and carries the creation out. `found`
 * creates the colony and then sees to its channels inside one request, so that request runs until
 * both are done. Afterwards the channels are merged and the texts cleared even if the dialog was
 * closed meanwhile; moving to the new colony happens only while it is still open.
 */
import { type FormEvent, useState } from 'react'
import { isTextChannel, withColonyChannels } from '@/core/channelLists'
import type { Channel, Colony } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { channelsApi } from '@/core/services/channelsApi'
import { colonyRecords } from '@/core/services/colony/colonyRecords'
import { hasId } from '@/core/shapes'
import { toast } from '@/core/toast'
import { announce } from '@/core/windowEvents'
import { useRequest } from '@/ui/forms/useRequest'
import type { Translate } from '@/ui/translation/translate'
import type { ColonyModalsInput } from './ColonyModalsInput'

/**
 * Taken from the parameter of `createColony`, so a changed service shows up as a type error where
 * the input is built.
 */
type NewColony = Parameters<typeof colonyRecords.createColony>[0]

/** The service may have furnished the colony already; else it gets a place to write and one to talk. */
async function firstChannels({ id: colonyId, name }: Colony, t: Translate): Promise<Channel[]> {
  const channels = await channelsApi.getChannels(colonyId)
  if (channels.length > 0) return channels
  const place = { category: 'CHANNELS', colonyId }
  const writing = t('Saluran obrolan umum untuk colony {{name}}', { name })
  const talking = t('Saluran suara & video untuk colony {{name}}', { name })
  const made = await Promise.all([
    channelsApi.createChannel({ ...place, name: 'general', type: 'text', description: writing }),
    channelsApi.createChannel({ ...place, name: 'General', type: 'voice', description: talking }),
  ])
  // A channel that could not be made drops out here. With neither left the list is empty, and the
  // colony still counts as created.
  return made.filter((channel) => hasId<Channel>(channel))
}

async function found(input: NewColony, t: Translate) {
  const colony = await colonyRecords.createColony(input)
  // A refusal is passed on for the request to show; channels are asked for only once there is a
  // colony id.
  return isRefused(colony) ? colony : { colony, channels: await firstChannels(colony, t) }
}

export function useNewColony({
  setChannels,
  setActiveColonyId,
  setActiveChannelId,
  showColoniesInRail,
  isCreateHubOpen,
  setIsCreateHubOpen,
  t,
}: ColonyModalsInput & { isCreateHubOpen: boolean; setIsCreateHubOpen(isOpen: boolean): void }) {
  const [newHubName, setNewHubName] = useState('')
  const [newHubDesc, setNewHubDesc] = useState('')
  const [newHubIconUrl, setNewHubIconUrl] = useState('')
  const [newHubIsPublic, setNewHubIsPublic] = useState(true)
  const founding = useRequest({ isOpen: isCreateHubOpen })

  /** What was written since belongs to the next colony. */
  const forgetTexts = () => {
    // `newHubName` is the text as it was submitted, `latest` the field now. Submit 'Chess', type
    // 'Go' while the request runs, and 'Go' stays; without typing, 'Chess' becomes ''.
    setNewHubName((latest) => (latest === newHubName ? '' : latest))
    setNewHubDesc((latest) => (latest === newHubDesc ? '' : latest))
    setNewHubIconUrl((latest) => (latest === newHubIconUrl ? '' : latest))
  }

  const handleCreateHubSubmit = async (event: FormEvent) => {
    event.preventDefault()
    const name = newHubName.trim()
    if (!name) return
    // An empty description or icon goes out as undefined, not ''. `isPublic` and `visibility` come
    // from the same switch and have to agree.
    const colony: NewColony = {
      name,
      description: newHubDesc.trim() || undefined,
      iconUrl: newHubIconUrl || undefined,
      isPublic: newHubIsPublic,
      visibility: newHubIsPublic ? 'public' : 'private',
    }
    const made = await founding.ask(() => found(colony, t), t('Colony tidak dapat dibuat.'))
    if (!made) return
    setChannels((latest) => withColonyChannels(latest, made.colony.id, made.channels))
    toast.success(t('Colony baru berhasil dibuat!'))
    forgetTexts()
    if (!founding.isStillOpen()) return // whoever has closed the dialog has gone on
    showColoniesInRail()
    setActiveColonyId(made.colony.id)
    // The first text channel in the list opens; '' stands for none, for instance when only the
    // voice channel could be made.
    setActiveChannelId(made.channels.find(isTextChannel)?.id ?? '')
    announce('quorvane_close_mobile_channels')
    // `forgetTexts` leaves this switch alone, so it goes back to public here.
    setNewHubIsPublic(true)
    setIsCreateHubOpen(false)
  }

  return {
    newHubName,
    setNewHubName,
    newHubDesc,
    setNewHubDesc,
    newHubIconUrl,
    setNewHubIconUrl,
    newHubIsPublic,
    setNewHubIsPublic,
    newHubProblem: founding.problem,
    setNewHubProblem: founding.setProblem,
    isCreatingColony: founding.isRunning,
    handleCreateHubSubmit,
  }
}
