import type { ModalLayerProps } from '../../dialogs/ModalLayer'
import type { ControllerState } from '../ControllerState'

export function useModalProps({ session, language }: ControllerState): ModalLayerProps {
  'use memo'
  return {
    isAuthRequiredOpen: session.isAuthRequiredOpen,
    setIsAuthRequiredOpen: session.setIsAuthRequiredOpen,
    authFeatureInfo: session.authFeatureInfo,
    handleGoogleSignIn: session.handleGoogleSignIn,
    handleMicrosoftSignIn: session.handleMicrosoftSignIn,
    onOktaSignIn: session.handleOktaSignIn,
    handleDevMockLogin: session.handleDevMockLogin,
    handleSsoLogin: session.handleSsoLogin,
    t: language.t,
  }
}
