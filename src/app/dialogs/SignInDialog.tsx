/*
 * Offers Google, Microsoft and Okta sign-in, plus ready-made accounts on a development host. A
 * provider button closes the dialog and then runs the provider's own handler; where Microsoft or
 * Okta has none, it asks for an email address and hands that to onSsoLogin. The dialog holds no
 * state: the parent decides whether it is open and which feature's title and description it shows.
 */
import { Sparkles } from 'lucide-react'
import type { ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import { devMockUsers, isDevHost } from '@/core/session/devAccounts'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { AppLogo } from '@/ui/brand/AppLogo'
import { Dialog, DialogContent, DialogDescription, DialogTitle } from '@/ui/Dialog'
import { useTranslation } from '../texts'
import { GoogleLogo, MicrosoftLogo, OktaGlyph } from './providerMarks'

/**
 * Google's handler is required, as it has no fallback. Without a Microsoft or Okta handler the
 * address prompt steps in, and without onSsoLogin as well the button just closes the dialog.
 */
type SignInDialogProps = {
  isOpen: boolean
  onClose(): void
  onGoogleSignIn(): void
  onMicrosoftSignIn?(): void
  onOktaSignIn?(): void
  /**
   * The index is a position in devMockUsers, not an account id.
   */
  onDevMockLogin?(index: number): void
  /**
   * The name is passed as undefined because the prompt yields nothing but an address; provider is
   * a fixed label such as 'Okta SSO'.
   */
  onSsoLogin?(email: string, name: undefined, provider: string): void
  featureTitle?: string
  featureDescription?: string
}

type ProviderButtonProps = { mark: ReactNode; label: string; hint: string; onClick(): void }

/**
 * The mark must render an svg as its root, because the classes address direct svg children. It is
 * positioned absolutely at the left and so takes no room from the label; on screens below 24rem it
 * returns to the normal flow, and the label may wrap while the button grows with it.
 */
function ProviderButton({ mark, label, hint, onClick }: ProviderButtonProps) {
  return (
    <Button
      variant="outline"
      size="xl"
      title={hint}
      className="[&>svg]:absolute [&>svg]:left-4 max-[24rem]:h-auto max-[24rem]:min-h-11 max-[24rem]:[&>span]:whitespace-normal max-[24rem]:[&>svg]:static"
      onClick={onClick}
    >
      {mark}
      {label}
    </Button>
  )
}

/**
 * Passes on the position in the list, so onChoose has to read the same devMockUsers in the same
 * order; sorting or filtering them here would sign in a different account.
 */
function DevAccounts({ onChoose }: { onChoose(index: number): void }) {
  return (
    <section className="flex flex-col gap-2 border-t border-line pt-4">
      <h3 className="flex items-center justify-between text-xs font-semibold text-quiet">
        AI Testing / Dev Bypass
        <Badge variant="warning">DEV ONLY</Badge>
      </h3>
      <div className="grid grid-cols-3 gap-2">
        {devMockUsers.map(({ id, name, firstName, lastName }, index) => (
          <Button
            key={id}
            variant="outline"
            size="sm"
            className="px-1 text-xs"
            title={`Masuk sebagai ${name}`}
            onClick={() => onChoose(index)}
          >
            {firstName} {lastName}
          </Button>
        ))}
      </div>
    </section>
  )
}

/** The one place that asks people to sign in. It closes before a sign-in starts, so that none leaves a prompt behind. */
export function SignInDialog(props: SignInDialogProps) {
  const { isOpen, onClose, onGoogleSignIn, onMicrosoftSignIn, onOktaSignIn, onDevMockLogin, onSsoLogin } = props
  const { t } = useTranslation()

  const askForMail = (question: KnownText, provider: string) => {
    const email = onSsoLogin && window.prompt(t(question))
    if (email?.includes('@')) onSsoLogin?.(email.trim(), undefined, provider)
  }

  // Returns a click handler, so calling it during render starts nothing. Closing is requested
  // first because signIn may block in window.prompt or throw, and by then the parent has already
  // been told to close.
  const closeAnd = (signIn: () => void) => () => {
    onClose()
    signIn()
  }

  // The dialog reports each change of its open state, but only a change to closed, for instance
  // through Escape, reaches onClose; opening is up to the parent. Title and description fall back
  // with "||", so an empty string gets the general text just as undefined does.
  return (
    <Dialog open={isOpen} onOpenChange={(isNowOpen) => isNowOpen || onClose()}>
      <DialogContent size="md" className="max-h-[92svh] overflow-y-auto p-0 sm:p-0">
        <div className="flex shrink-0 justify-center bg-linear-to-b from-tint to-transparent pt-8 pb-4">
          <span className="grid size-16 place-items-center rounded-tile border border-border bg-background">
            <AppLogo size={36} />
          </span>
        </div>
        <div className="flex flex-col gap-5 px-5 pb-5 sm:px-6 sm:pb-6">
          <div className="flex flex-col gap-1 text-center wrap-anywhere">
            <DialogTitle className="text-[1.0625rem] leading-6 font-bold">{props.featureTitle || t('Masuk ke Quorvane')}</DialogTitle>
            <DialogDescription className="text-sm">
              {props.featureDescription || t('Pilih akun untuk melanjutkan ke percakapan, colony, dan aktivitas.')}
            </DialogDescription>
          </div>
          <div className="flex flex-col gap-2">
            <ProviderButton
              mark={<GoogleLogo />}
              label={t('Lanjutkan dengan Google')}
              hint={t('Lanjutkan dengan Akun Google')}
              onClick={closeAnd(onGoogleSignIn)}
            />
            <ProviderButton
              mark={<MicrosoftLogo />}
              label={t('Lanjutkan dengan Microsoft')}
              hint={t('Lanjutkan dengan Microsoft 365 / Entra ID')}
              onClick={closeAnd(
                onMicrosoftSignIn ?? (() => askForMail('Masukkan email Microsoft 365 / Entra ID Anda:', 'Microsoft Entra ID')),
              )}
            />
            <ProviderButton
              mark={<OktaGlyph className="text-link" />}
              label={t('Lanjutkan dengan Okta')}
              hint={t('Lanjutkan dengan Okta / Auth0')}
              onClick={closeAnd(onOktaSignIn ?? (() => askForMail('Masukkan email Okta / SSO Anda:', 'Okta SSO')))}
            />
            <Button variant="ghost" className="text-quiet" onClick={() => onClose()}>
              {t('Nanti Saja')}
            </Button>
          </div>
          {isDevHost && (
            <DevAccounts
              onChoose={(index) => {
                // The same order as in closeAnd, written out because the chosen index has to reach
                // the call.
                onClose()
                // Without a handler the choice merely closes the dialog.
                onDevMockLogin?.(index)
              }}
            />
          )}
          <p className="flex items-center justify-center gap-1.5 text-xs text-quiet">
            <Sparkles aria-hidden className="size-3.5 shrink-0 text-link" />
            {t('Gratis & langsung terhubung ke seluruh fitur')}
          </p>
        </div>
      </DialogContent>
    </Dialog>
  )
}
