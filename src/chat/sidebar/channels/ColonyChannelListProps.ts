/*
 * Describes what the channel list of a colony needs from its surroundings: the data, the folded
 * state and the calls that change or open something. Of the calls declared here, those that move,
 * rename, delete or mute answer with a Reply, so the list can tell of a refusal, while marking as
 * read and opening return nothing.
 */
import type { CalendarEvent, Channel, ChannelNotification, Colony, CurrentUser } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import type { ChannelKind } from '@/core/services/resolveChannelKind'
import type { ChannelCategory } from '../categories/channelCategoryStore'
import type { ChannelNews } from './ChannelNews'
import type { ColonyActions } from './colonyMenuEntries'
import type { ChannelPlaces } from './useChannelActions'

type Collapsed = Record<string, boolean>

export type ColonyChannelListProps = ColonyActions &
  ChannelPlaces &
  ChannelNews & {
    activeColony?: Colony
    currentUser: CurrentUser | null
    channels: Channel[]
    /** That there are none says nothing yet. */
    isAwaitingChannels?: boolean
    categories: ChannelCategory[]
    /** Missing until they have come. */
    calendarEvents?: CalendarEvent[] | undefined
    collapsedCategories: Collapsed
    /**
     * The function form works from the latest state, so two changes in quick succession do not
     * overwrite each other.
     */
    setCollapsedCategories(next: Collapsed | ((latest: Collapsed) => Collapsed)): void
    onMoveChannelCategory(channelId: string, categoryId?: string, categoryName?: string): Promise<Reply>
    onUpdateCategory(categoryId: string, name: string): Promise<Reply>
    onDeleteCategory(categoryId: string): Promise<Reply>
    onMarkChannelsRead(channelIds: string[]): void
    onMuteChannels(channelIds: string[], isMuted: boolean, mutedUntil: ChannelNotification['mutedUntil']): Promise<Reply>
    onOpenCreateCategory(): void
    onOpenCreateChannel(category: string, kind?: ChannelKind, categoryId?: string): void
    onOpenServerEvents?(): void
    onToggleCollapseSidebar?(): void
  }
