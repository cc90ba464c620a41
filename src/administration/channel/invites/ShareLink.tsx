/*
 * Shows the current invite link ready to copy, with a small editor for making a new one. The
 * editor changes the terms through the parent, and the button passes them to `onMake`. The link
 * shown is never changed here: it follows from the `code` prop, which the parent renews once an
 * invite has been made.
 */
import { useId, useState } from 'react'
import type { Reply } from '@/core/services/answers'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { useRequest } from '@/ui/forms/useRequest'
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
  /**
   * Makes an invite with these terms. A refusal may come back as a value in the reply, so a
   * resolved promise alone doesn't mean that a link exists.
   */
  onMake(terms: LinkTerms): Promise<Reply>
}

/**
 * `lasting` is a span and not a date, so terms chosen long before the click don't lose any of
 * their time. `maxUses` 0 stands for no limit.
 */
export type LinkTerms = { lasting: ExpiryChoice; maxUses: number }

type ShareLinkProps = LinkMaker & {
  /** Of the next link. */
  terms: LinkTerms
  /**
   * Expects the complete terms, which is why both selects spread the old ones before setting their
   * own field.
   */
  onChangeTerms(terms: LinkTerms): void
}

/** A link for whoever can't be found above. */
export function ShareLink({ code, expiry, onMake, terms, onChangeTerms }: ShareLinkProps) {
  const { t } = useTranslation()
  const id = useId()
  const [isEditing, setIsEditing] = useState(false)
  // Told whether the editor is open, which is what `isStillOpen` reports on after the wait.
  const making = useRequest({ isOpen: isEditing })
  // The editor closes only after success, and only if it is still the one that was open when the
  // request began. After a failure it stays, with the chosen terms, for another try.
  const make = async () => {
    if ((await making.ask(() => onMake(terms), t('Tautan undangan gagal dibuat.'))) && making.isStillOpen()) setIsEditing(false)
  }
  // The select works with strings, so the limits are turned into text for it and back with
  // `Number`: 10 goes in as "10" and returns as 10. An expiry value that isn't among the choices
  // leaves the old one in place. The problem text stands outside the editor, so it doesn't vanish
  // just because the editor is folded up.
  return (
    <div className="mt-4 shrink-0">
      <label htmlFor={id} className={TYPOGRAPHY.LABEL_INPUT}>
        {t('Atau, kirim tautan undangan colony kepada teman')}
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
        <span>{expiry}</span>{' '}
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
            value={terms.lasting}
            onValueChange={(chosen) =>
              onChangeTerms({ ...terms, lasting: expiryChoices.find(({ value }) => value === chosen)?.value ?? terms.lasting })
            }
          />
          <FormSelect
            label={t('Max Number of Uses')}
            options={inviteLimits.map(({ value, label }) => ({ value: String(value), label: t(label) }))}
            value={String(terms.maxUses)}
            onValueChange={(chosen) => onChangeTerms({ ...terms, maxUses: Number(chosen) })}
          />
          <Button type="button" variant="secondary" className="sm:col-span-2" loading={making.isRunning} onClick={make}>
            {t('Generate a New Link')}
          </Button>
        </div>
      )}
      <FormProblem text={making.problem} />
    </div>
  )
}
