import type { AuthSession } from '@/core/session/useAuthSession'

export type ModalLayerProps = Pick<AuthSession, 'isAuthRequiredOpen' | 'setIsAuthRequiredOpen' | 'authFeatureInfo'>

export function ModalLayer(_props: ModalLayerProps) {
  return null
}
