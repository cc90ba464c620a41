import type { Channel } from '@/core/records'
import { conversationKind } from '../messages/conversationKind'
import { useCategories } from '../sidebar/categories/useCategories'
import { useChannelMarks } from '../sidebar/management/useChannelMarks'
import { useChannelSettings } from '../sidebar/management/useChannelSettings'
import type { ChannelModalsInput } from './ChannelModalsInput'
import { useChannelDeletion } from './useChannelDeletion'
import { useChannelEdit } from './useChannelEdit'
import { useNewChannel } from './useNewChannel'

/** What the channel list and the dialogs that create, change and delete channels and categories hold and do. */
export function useChannelModals(input: ChannelModalsInput) {
  const categories = useCategories(input)
  const newChannel = useNewChannel({ ...input, categories: categories.categories })
  const edit = useChannelEdit(input)
  const deletion = useChannelDeletion(input)
  const settings = useChannelSettings(input)
  const marks = useChannelMarks(input)
  /** A group has a name and a topic, a channel has settings of its own. */
  const handleOpenEditChannel = (channel: Channel) => {
    if (conversationKind(channel) === 'colony') settings.setChannelForSettings(channel)
    else edit.handleOpenEditChannel(channel)
  }
  return { ...categories, ...newChannel, ...edit, ...deletion, ...settings, ...marks, handleOpenEditChannel }
}
