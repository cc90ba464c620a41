import { lazy, useState } from 'react'
import type { AuthSession } from '@/core/session/useAuthSession'
import type { Translate } from '@/ui/translation/translate'
import { Pane } from '../layout/Pane'
import type { ChatDialogsProps } from './ChatDialogs'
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
  ChatDialogsProps & { onOktaSignIn: AuthSession['handleOktaSignIn']; t: Translate }

const ChatDialogs = lazy(() => import('./ChatDialogs'))

const isChatDialogOpen = ({ channelModals, conversationDialogs }: ChatDialogsProps): boolean =>
  channelModals.isCreateChannelOpen ||
  channelModals.channelToEdit !== null ||
  channelModals.channelToDelete !== null ||
  conversationDialogs.isDmSearchOpen ||
  conversationDialogs.isCreateGroupDmOpen

/** Every dialog that is not part of one screen, later ones above earlier ones. */
export function ModalLayer(props: ModalLayerProps) {
  const [areChatDialogsWanted, setAreChatDialogsWanted] = useState(false)
  if (!areChatDialogsWanted && isChatDialogOpen(props)) setAreChatDialogsWanted(true)
  return (
    <>
      {areChatDialogsWanted && (
        <Pane name="chat" renderFailure={() => null}>
          <ChatDialogs {...props} />
        </Pane>
      )}
      <Pane name="sign-in" renderFailure={() => null}>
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
      </Pane>
    </>
  )
}
