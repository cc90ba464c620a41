import type { AuthSession } from '@/core/session/useAuthSession'
import type { Translate } from '@/ui/translation/translate'
import { Pane } from '../layout/Pane'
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
> & { onOktaSignIn: AuthSession['handleOktaSignIn']; t: Translate }

/** Every dialog that is not part of one screen, later ones above earlier ones. */
export function ModalLayer(props: ModalLayerProps) {
  return (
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
  )
}
