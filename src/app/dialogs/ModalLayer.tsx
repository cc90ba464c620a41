import { lazy, useState } from 'react'
import type { ColonyDialogsProps } from '@/colonies/dialogs/ColonyDialogs'
import { isColonyDialogOpen } from '@/colonies/dialogs/useColonyModals'
import type { AuthSession } from '@/core/session/useAuthSession'
import { DialogPane } from '@/ui/DialogPane'
import { Pane } from '@/ui/page/Pane'
import type { Translate } from '@/ui/translation/translate'
import { untilLoaded } from '@/ui/untilLoaded'
import { AddFriendHost, type AddFriendHostProps } from './AddFriendHost'
import type { ChatDialogsProps } from './ChatDialogs'
import { ColonyHost, type ColonyHostProps } from './ColonyHost'
import { SignInDialog } from './SignInDialog'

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
  AddFriendHostProps & { onOktaSignIn: AuthSession['handleOktaSignIn']; t: Translate }

const ChatDialogs = lazy(() => untilLoaded(() => import('./ChatDialogs')))
const ColonyDialogs = lazy(() => untilLoaded(() => import('@/colonies/dialogs/ColonyDialogs')))

const isChatDialogOpen = ({ channelModals, conversationDialogs }: ChatDialogsProps): boolean =>
  channelModals.isCreateChannelOpen ||
  channelModals.isCreateCategoryOpen ||
  channelModals.channelToEdit !== null ||
  channelModals.channelToDelete !== null ||
  conversationDialogs.isDmSearchOpen ||
  conversationDialogs.isCreateGroupDmOpen

/** Dialogs are loaded when the first of them opens; then they stay, to close as gently as they came. */
function useWanted(isOpen: boolean): boolean {
  const [isWanted, setIsWanted] = useState(isOpen)
  if (isOpen && !isWanted) setIsWanted(true)
  return isWanted
}

/** Every dialog that is not part of one screen, later ones above earlier ones. */
export function ModalLayer(props: ModalLayerProps) {
  const areChatDialogsWanted = useWanted(isChatDialogOpen(props))
  const areColonyDialogsWanted = useWanted(isColonyDialogOpen(props.colonyModals))
  return (
    <>
      {areChatDialogsWanted && (
        <Pane name="chat" renderFailure={() => null}>
          <ChatDialogs {...props} />
        </Pane>
      )}
      <ColonyHost {...props} />
      <AddFriendHost {...props} />
      {areColonyDialogsWanted && (
        <Pane name="colonies" renderFailure={() => null}>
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
