/*
 * Puts the app-wide dialogs in one fixed stack, from the chat dialogs at the bottom to the sign-in
 * at the top. One props object is spread into the hosts and groups, and each takes its own fields
 * from it. The chat and colony groups stay unmounted until their open check makes useWanted ask
 * for them, so their code need not load at startup. The sign-in dialog follows isAuthRequiredOpen
 * alone.
 */
import type { ColonyDialogsProps } from '@/colonies/dialogs/ColonyDialogs'
import { isColonyDialogOpen } from '@/colonies/dialogs/useColonyModals'
import type { AuthSession } from '@/core/session/useAuthSession'
import { DialogBones } from '@/ui/DialogBones'
import { DialogPane } from '@/ui/DialogPane'
import { loadLater } from '@/ui/loadLater'
import { Pane } from '@/ui/page/Pane'
import { useWanted } from '@/ui/useWanted'
import { AddFriendHost, type AddFriendHostProps } from './AddFriendHost'
import type { ChatDialogsProps } from './ChatDialogs'
import { ColonyHost, type ColonyHostProps } from './ColonyHost'

/**
 * An intersection of what the children need, so a name that several of them use, such as
 * activeColony or currentUser, is one value shared by all of those and must satisfy each of their
 * types. The Okta handler has the type it has in AuthSession but a name of its own, so the caller
 * passes it separately from the picked members.
 */
export type ModalLayerProps = Pick<
  AuthSession,
  | 'isAuthRequiredOpen'
  | 'setIsAuthRequiredOpen'
  | 'authFeatureInfo'
  | 'handleGoogleSignIn'
  | 'handleMicrosoftSignIn'
  | 'handleDevMockLogin'
  | 'handleSsoLogin'
> &
  ChatDialogsProps &
  ColonyDialogsProps &
  ColonyHostProps &
  AddFriendHostProps & { onOktaSignIn: AuthSession['handleOktaSignIn'] }

/**
 * These load apart from this module. Their props are brought in with "import type", which leaves
 * no import at run time; a plain value import of the same modules would pull them into this one.
 */
const SignInDialog = loadLater(async () => (await import('./SignInDialog')).SignInDialog)
const ChatDialogs = loadLater(async () => (await import('./ChatDialogs')).default)
const ColonyDialogs = loadLater(async () => (await import('@/colonies/dialogs/ColonyDialogs')).default)

/**
 * Must name the open condition of each pane in ChatDialogs, ten in both places. This check is what
 * first mounts the group, so a dialog left out here would not appear when it is the first to be
 * opened. Values that hold a channel are compared with null, the same test their panes use: with
 * channelToEdit set and the rest closed, the answer is true.
 */
const isChatDialogOpen = ({ channelModals, conversationDialogs, mediaModals }: ChatDialogsProps): boolean =>
  channelModals.isCreateChannelOpen ||
  channelModals.isCreateCategoryOpen ||
  channelModals.channelToEdit !== null ||
  channelModals.channelToDelete !== null ||
  channelModals.channelForSettings !== null ||
  channelModals.isWebhookDialogOpen ||
  mediaModals.isQuickAddEmojiOpen ||
  mediaModals.isQuickAddStickerOpen ||
  conversationDialogs.isDmSearchOpen ||
  conversationDialogs.isCreateGroupDmOpen

/** Every dialog that is neither part of one screen nor comes with its feature's provider, later ones above earlier ones. */
export function ModalLayer(props: ModalLayerProps) {
  // Both hooks run on each render, before any condition in the markup, as React requires a fixed
  // order of hook calls.
  const areChatDialogsWanted = useWanted(isChatDialogOpen(props))
  const areColonyDialogsWanted = useWanted(isColonyDialogOpen(props.colonyModals))
  // The loading prop asks the open check again instead of reusing the wanted value, so the
  // placeholder shows only while a dialog of that group is really open. A group that fails leaves
  // nothing in its place, and the dialogs next to it remain.
  return (
    <>
      {areChatDialogsWanted && (
        <Pane name="chat" loading={isChatDialogOpen(props) && <DialogBones />} renderFailure={() => null}>
          <ChatDialogs {...props} />
        </Pane>
      )}
      <ColonyHost {...props} />
      <AddFriendHost {...props} />
      {areColonyDialogsWanted && (
        <Pane name="colonies" loading={isColonyDialogOpen(props.colonyModals) && <DialogBones />} renderFailure={() => null}>
          <ColonyDialogs {...props} />
        </Pane>
      )}
      <DialogPane isOpen={props.isAuthRequiredOpen} onClose={() => props.setIsAuthRequiredOpen(false)}>
        <SignInDialog
          isOpen={props.isAuthRequiredOpen}
          onClose={() => props.setIsAuthRequiredOpen(false)}
          onGoogleSignIn={props.handleGoogleSignIn}
          onMicrosoftSignIn={props.handleMicrosoftSignIn}
          onOktaSignIn={props.onOktaSignIn}
          onDevMockLogin={props.handleDevMockLogin}
          onSsoLogin={props.handleSsoLogin}
          featureTitle={props.authFeatureInfo.title}
          featureDescription={props.authFeatureInfo.desc}
        />
      </DialogPane>
    </>
  )
}
