/*
 * Tries a message against the AutoMod rules in the form and shows whether it would be held back,
 * and why. The check runs in `testAutoMod`; this component keeps the text and whether it was
 * submitted. The verdict is worked out on each render, so it follows when the rules change while
 * it is shown.
 */
import { ShieldCheck, ShieldX } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { Button } from '@/ui/Button'
import { Input } from '@/ui/Input'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from '../texts'
import type { SafetyFields } from './safetyFields'
import { testAutoMod } from './testAutoMod'

/** Shows what the rules would do with a message, those not saved yet included. */
export function AutoModTest({ rules }: { rules: SafetyFields }) {
  const { t } = useTranslation()
  const [text, setText] = useState('')
  const [isTested, setIsTested] = useState(false)
  // An empty reason means that the message passes, but also that nothing was tested yet. That is
  // why the verdict below looks at `isTested` first.
  const reason = isTested ? testAutoMod(text, rules, t) : ''
  const test = (event: FormEvent) => {
    event.preventDefault()
    // React passes a submit on to the components around this one. Without this, a form handler
    // further up would run as well when only a test was wanted.
    event.stopPropagation()
    // Text of nothing but spaces isn't tested.
    setIsTested(text.trim() !== '')
  }
  return (
    <SettingsSection
      title={t('Simulator Uji Coba AutoMod')}
      hint={t('Uji coba apakah sebuah pesan atau tautan akan terblokir oleh aturan AutoMod komunitas Anda.')}
    >
      <form className="mt-3 flex gap-2" onSubmit={test}>
        <Input
          aria-label={t('Simulator Uji Coba AutoMod')}
          placeholder={t('contoh: halo @everyone ada promo free premium di crypto-airdrop...')}
          value={text}
          onChange={({ target }) => {
            setText(target.value)
            // The old verdict doesn't hold for the new text, so it goes with the first keystroke
            // until the next submit.
            setIsTested(false)
          }}
        />
        <Button type="submit" className="pointer-coarse:h-11" disabled={!text.trim()}>
          {t('Uji Pesan')}
        </Button>
      </form>
      <p className="mt-2 text-sm text-pretty text-quiet">
        {t('Browser anggota menerima daftar kata terlarang, agar pesan terenkripsi ikut diperiksa.')}
      </p>
      <div aria-live="polite">
        {isTested && (
          <p className="mt-2 flex gap-2 text-sm">
            {reason ? (
              <ShieldX aria-hidden className="mt-0.5 size-4 shrink-0 text-danger-text" />
            ) : (
              <ShieldCheck aria-hidden className="mt-0.5 size-4 shrink-0 text-ok-text" />
            )}
            <span className="wrap-anywhere">
              <strong className={reason ? 'font-semibold text-danger-text' : 'font-semibold text-ok-text'}>
                {`${t(reason ? 'Terblokir oleh AutoMod' : 'Lolos Pemeriksaan')}:`}
              </strong>{' '}
              <span>{reason || t('AutoMod mengizinkan pesan ini.')}</span>
            </span>
          </p>
        )}
      </div>
    </SettingsSection>
  )
}
