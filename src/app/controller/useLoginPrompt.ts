import type { AuthSession } from '@/core/session/useAuthSession'
import type { Translate } from '@/ui/translation/translate'

/** Opens the sign-in dialog with its general text, not with that of the feature that asked last. */
export function useLoginPrompt({ setAuthFeatureInfo, setIsAuthRequiredOpen }: AuthSession, t: Translate): () => void {
  'use memo'
  return () => {
    setAuthFeatureInfo({
      title: t('Login ke Quorvane'),
      desc: t('Masuk dengan Google OAuth atau Single Sign-On (SSO) perusahaan untuk mengakses seluruh fitur.'),
    })
    setIsAuthRequiredOpen(true)
  }
}
