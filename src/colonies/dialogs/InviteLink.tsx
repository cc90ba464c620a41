/*
 * Shows the invite link in a field that can be read but not changed, with a button to copy it.
 * Copying is left to the caller, whose isCopied switches the icon and the word on the button.
 */
import { Check, Copy } from 'lucide-react'
import { useId } from 'react'
import { Button } from '@/ui/Button'
import { Input } from '@/ui/Input'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '../texts'

type InviteLinkProps = { link: string; isCopied: boolean; onCopy(): void }

export function InviteLink({ link, isCopied, onCopy }: InviteLinkProps) {
  const { t } = useTranslation()
  // Ties the label to its input with an id that is unique on the page. A click into the field
  // selects the whole link, so it can also be copied by hand.
  const id = useId()
  return (
    <div className="mt-4 shrink-0">
      <div className="flex items-baseline justify-between gap-2">
        <label htmlFor={id} className={TYPOGRAPHY.LABEL_INPUT}>
          {t('Tautan Undangan Colony')}
        </label>
        <span className="text-2xs text-quiet">{t('Tidak pernah kedaluwarsa')}</span>
      </div>
      <div className="flex gap-2">
        <Input id={id} readOnly value={link} onClick={({ currentTarget }) => currentTarget.select()} className="font-mono text-xs" />
        <Button type="button" variant="secondary" onClick={onCopy} className="pointer-coarse:h-11">
          {isCopied ? <Check aria-hidden className="text-ok-text" /> : <Copy aria-hidden />}
          {t(isCopied ? 'Tersalin!' : 'Salin')}
        </Button>
      </div>
    </div>
  )
}
