/*
 * Renders ten dialogs around channels, categories, quick-added emoji and stickers, and direct
 * messages, each in a DialogPane of its own. The component keeps no state: a pane is open because
 * a flag is true or a channel value is not null, and closing writes false or null back through the
 * matching setter of the hook result it came from. Submitting and deleting go to handlers on those
 * same hook results, while choosing or starting a conversation leaves through callbacks of the
 * parent. Four dialogs are fetched when first rendered; the other six arrive with this module.
 */
import { lazy } from 'react'
import { CreateChannelModal } from '@/chat/dialogs/CreateChannelModal'
import { CreateGroupDmDialog } from '@/chat/dialogs/CreateGroupDmDialog'
import { DeleteChannelDialog } from '@/chat/dialogs/DeleteChannelDialog'
import { DmSearchDialog } from '@/chat/dialogs/DmSearchDialog'
import { EditChannelModal } from '@/chat/dialogs/EditChannelModal'
import type { useChannelModals } from '@/chat/dialogs/useChannelModals'
import type { useConversationDialogs } from '@/chat/dialogs/useConversationDialogs'
import type { MediaModals } from '@/chat/pickers/useMediaModals'
import { CreateCategoryDialog } from '@/chat/sidebar/categories/CreateCategoryDialog'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony, CurrentUser, Friend, Person } from '@/core/records'
import type { Peer } from '@/core/whereabouts'
import { DialogPane } from '@/ui/DialogPane'
import { untilLoaded } from '@/ui/untilLoaded'

/**
 * The first two props are typed from the return values of their hooks, so a flag or handler added
 * to useChannelModals or useConversationDialogs shows up here without an edit to this type.
 */
export type ChatDialogsProps = {
  /**
   * Spread whole into four of the dialogs, so its member names double as their prop names.
   * Renaming a member in the hook changes what those dialogs receive, even where this module never
   * mentions the name.
   */
  channelModals: ReturnType<typeof useChannelModals>
  conversationDialogs: ReturnType<typeof useConversationDialogs>
  mediaModals: MediaModals
  /**
   * May be undefined, and goes on unchanged to the create-channel dialog and both quick-add
   * dialogs, so these must cope with having no colony.
   */
  activeColony: Colony | undefined
  dmChannels: Channel[]
  people: Person[]
  friends: Friend[]
  currentUser: CurrentUser | null
  /**
   * Paired with setActiveChannelId in openConversation, since a direct message belongs to the home
   * colony and not to the one that may be open.
   */
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  handleStartDM(peer: Peer): void
  handleCreateGroupDM(name: string, memberIds: string[], friends: Friend[]): void
}

/**
 * The import sits inside a function, so nothing is fetched while this module loads; React calls it
 * when the dialog is first rendered and keeps the result for later renders. Until it resolves the
 * dialog suspends, so a Suspense boundary has to stand above it. These constants must stay at
 * module level: created inside the component, they would be a new component type on each render,
 * and the dialog would remount and lose its state.
 */
const ChannelSettingsDialog = lazy(() => untilLoaded(() => import('@/administration/channel/ChannelSettingsDialog')))
const BotWebhookDialog = lazy(() => untilLoaded(() => import('@/administration/webhooks/BotWebhookDialog')))
const QuickAddEmojiDialog = lazy(() => untilLoaded(() => import('@/administration/expressions/QuickAddEmojiDialog')))
const QuickAddStickerDialog = lazy(() => untilLoaded(() => import('@/administration/expressions/QuickAddStickerDialog')))

/** The dialogs around channels and conversations. */
export default function ChatDialogs({
  channelModals,
  conversationDialogs: talks,
  mediaModals: media,
  currentUser,
  ...props
}: ChatDialogsProps) {
  // Handles a pick in the conversation search, which can be opened while some other colony is
  // active. With colony "c1" open and conversation "dm7" picked, it sets the colony to
  // homeColonyId and then the channel to "dm7". Setting the channel alone would leave "c1" as the
  // active colony.
  const openConversation = (channelId: string) => {
    props.setActiveColonyId(homeColonyId)
    props.setActiveChannelId(channelId)
  }
  // Leads from the edit dialog to the delete confirmation. Clearing channelToEdit closes the edit
  // pane, so the confirmation does not open over a form that is still there. The channel arrives
  // as an argument, so clearing that state first does not lose it.
  const askToDelete = (channel: Channel) => {
    channelModals.setChannelToEdit(null)
    channelModals.handleOpenDeleteChannel(channel)
  }
  // Where a hook result is spread, the explicit props follow the spread and therefore win over a
  // member of the same name; moving the spread below them would reverse that. A pane and the
  // dialog in it read the same flag, and both must change together if the flag is replaced. The
  // group dialog comes after the conversation search, which can open it through
  // setIsCreateGroupDmOpen(true) without this code closing the search.
  return (
    <>
      <DialogPane isOpen={channelModals.isCreateChannelOpen} onClose={() => channelModals.setIsCreateChannelOpen(false)}>
        <CreateChannelModal
          {...channelModals}
          open={channelModals.isCreateChannelOpen}
          onOpenChange={channelModals.setIsCreateChannelOpen}
          activeColony={props.activeColony}
          onCreateChannelSubmit={channelModals.handleCreateChannelSubmit}
        />
      </DialogPane>
      <DialogPane isOpen={channelModals.isCreateCategoryOpen} onClose={() => channelModals.setIsCreateCategoryOpen(false)}>
        <CreateCategoryDialog
          {...channelModals}
          open={channelModals.isCreateCategoryOpen}
          onOpenChange={channelModals.setIsCreateCategoryOpen}
          categoryName={channelModals.newCategoryName}
          setCategoryName={channelModals.setNewCategoryName}
          onSubmit={channelModals.handleCreateCategorySubmit}
        />
      </DialogPane>
      <DialogPane isOpen={channelModals.channelToEdit !== null} onClose={() => channelModals.setChannelToEdit(null)}>
        <EditChannelModal
          {...channelModals}
          onClose={() => channelModals.setChannelToEdit(null)}
          onEditChannelSubmit={channelModals.handleEditChannelSubmit}
          onDelete={askToDelete}
        />
      </DialogPane>
      <DialogPane isOpen={channelModals.channelForSettings !== null} onClose={() => channelModals.setChannelForSettings(null)}>
        <ChannelSettingsDialog
          channel={channelModals.channelForSettings}
          categories={channelModals.categories}
          onClose={() => channelModals.setChannelForSettings(null)}
          onUpdateChannel={channelModals.handleUpdateChannelSettings}
          onDeleteChannel={channelModals.handleOpenDeleteChannel}
        />
      </DialogPane>
      <DialogPane isOpen={channelModals.isWebhookDialogOpen} onClose={() => channelModals.setIsWebhookDialogOpen(false)}>
        <BotWebhookDialog
          isOpen={channelModals.isWebhookDialogOpen}
          onClose={() => channelModals.setIsWebhookDialogOpen(false)}
          onCreateChannel={() => channelModals.openCreateChannel('CHANNELS')}
        />
      </DialogPane>
      <DialogPane isOpen={channelModals.channelToDelete !== null} onClose={() => channelModals.setChannelToDelete(null)}>
        <DeleteChannelDialog
          {...channelModals}
          onClose={() => channelModals.setChannelToDelete(null)}
          onDeleteConfirm={channelModals.handleDeleteChannelConfirm}
        />
      </DialogPane>
      <DialogPane isOpen={media.isQuickAddEmojiOpen} onClose={() => media.setIsQuickAddEmojiOpen(false)}>
        <QuickAddEmojiDialog
          open={media.isQuickAddEmojiOpen}
          onClose={() => media.setIsQuickAddEmojiOpen(false)}
          activeColony={props.activeColony}
          onAdded={media.showNewEmoji}
        />
      </DialogPane>
      <DialogPane isOpen={media.isQuickAddStickerOpen} onClose={() => media.setIsQuickAddStickerOpen(false)}>
        <QuickAddStickerDialog
          open={media.isQuickAddStickerOpen}
          onClose={() => media.setIsQuickAddStickerOpen(false)}
          activeColony={props.activeColony}
          onAdded={media.showNewSticker}
        />
      </DialogPane>
      <DialogPane isOpen={talks.isDmSearchOpen} onClose={() => talks.setIsDmSearchOpen(false)}>
        <DmSearchDialog
          {...talks}
          open={talks.isDmSearchOpen}
          onOpenChange={talks.setIsDmSearchOpen}
          dmChannels={props.dmChannels}
          people={props.people}
          currentUser={currentUser}
          onSelectDmChannel={openConversation}
          onStartDM={props.handleStartDM}
          onOpenCreateGroupDm={() => talks.setIsCreateGroupDmOpen(true)}
        />
      </DialogPane>
      <DialogPane isOpen={talks.isCreateGroupDmOpen} onClose={() => talks.setIsCreateGroupDmOpen(false)}>
        <CreateGroupDmDialog
          open={talks.isCreateGroupDmOpen}
          onOpenChange={talks.setIsCreateGroupDmOpen}
          friends={props.friends}
          currentUser={currentUser}
          onCreateGroupDm={props.handleCreateGroupDM}
        />
      </DialogPane>
    </>
  )
}
