import { useId, useState } from 'react'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { Input } from '@/ui/Input'
import { TYPOGRAPHY } from '@/ui/tokens'
import { inviteAddress } from '../../invites/inviteAddress'
import { inviteLimits } from '../../invites/inviteLimits'
import { useTranslation } from '../texts'
import { type ExpiryChoice, expiryChoices } from './inviteExpiry'

export type LinkMaker = {
  /** Of the newest invite, else the colony's own. */
  code: string
  /** When that one ends, in words. */
  expiry: string
  isMaking: boolean
  problem: string
  /** Answers whether there is a new link. */
  onMake(expiry: ExpiryChoice, maxUses: number): Promise<boolean>
}

/** A link for whoever can't be found above. */
export function ShareLink({ code, expiry, isMaking, problem, onMake }: LinkMaker) {
  const { t } = useTranslation()
  const id = useId()
  const [isEditing, setIsEditing] = useState(false)
  const [lasting, setLasting] = useState<ExpiryChoice>('7d')
  const [maxUses, setMaxUses] = useState(0)
  const make = async () => {
    if (await onMake(lasting, maxUses)) setIsEditing(false)
  }
  return (
    <div className="mt-4 shrink-0">
      <label htmlFor={id} className={TYPOGRAPHY.LABEL_INPUT}>
        {t('Or, send a server invite link to a friend')}
      </label>
      <div className="flex gap-2">
        <Input
          id={id}
          readOnly
          value={inviteAddress(code)}
          className="font-mono text-xs"
          onClick={({ currentTarget }) => currentTarget.select()}
        />
        <CopyButton text={inviteAddress(code)} label={t('Copy')} variant="default" />
      </div>
      <p className="mt-2 text-xs text-quiet">
        {expiry}{' '}
        <Button
          type="button"
          variant="link"
          size="sm"
          className="h-auto p-0 text-xs"
          aria-expanded={isEditing}
          onClick={() => setIsEditing(!isEditing)}
        >
          {t('Edit invite link.')}
        </Button>
      </p>
      {isEditing && (
        <div className="mt-3 grid gap-3 rounded-xl border border-line p-3 sm:grid-cols-2">
          <FormSelect
            label={t('Expire After')}
            options={expiryChoices.map(({ value, label }) => ({ value, label: t(label) }))}
            value={lasting}
            onValueChange={(chosen) => setLasting(expiryChoices.find(({ value }) => value === chosen)?.value ?? lasting)}
          />
          <FormSelect
            label={t('Max Number of Uses')}
            options={inviteLimits.map(({ value, label }) => ({ value: String(value), label: t(label) }))}
            value={String(maxUses)}
            onValueChange={(chosen) => setMaxUses(Number(chosen))}
          />
          <Button type="button" variant="secondary" className="sm:col-span-2" loading={isMaking} onClick={make}>
            {t('Generate a New Link')}
          </Button>
        </div>
      )}
      <FormProblem text={problem} />
    </div>
  )
}
