import { Hash } from 'lucide-react'
import type { FocusEvent } from 'react'
import { Input } from '@/ui/Input'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { useTranslation } from '../texts'
import { traitCount, withTrait } from './profileFields'

type TraitFieldsProps = {
  tags: string[]
  onChange(tags: string[]): void
  /** Until it is over, no trait of others may push one into another slot. */
  onWriting(isWriting: boolean): void
}

/** The first tags of the colony, each in a slot of its own. */
export function TraitFields({ tags, onChange, onWriting }: TraitFieldsProps) {
  const { t } = useTranslation()
  const leave = ({ currentTarget, relatedTarget }: FocusEvent) => {
    // Whoever is in another window meanwhile comes back to the same slot.
    if (!currentTarget.contains(relatedTarget ?? document.activeElement)) onWriting(false)
  }
  return (
    <SettingsGroup title={t('Traits')} hint={t("Add up to 5 traits to show off your colony's interests and personality.")}>
      <fieldset aria-label={t('Traits')} className="grid gap-2 sm:grid-cols-2" onFocus={() => onWriting(true)} onBlur={leave}>
        {Array.from({ length: traitCount }, (_, slot) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slot is its place
          <div key={slot} className="relative">
            <Hash aria-hidden className="absolute inset-y-0 left-2.5 my-auto size-4 text-quiet" strokeWidth={1.75} />
            <Input
              aria-label={`${t('Traits')} ${slot + 1}`}
              placeholder={t('Add a trait...')}
              value={tags[slot] ?? ''}
              onChange={({ target }) => onChange(withTrait(tags, slot, target.value))}
              className="pl-8.5"
            />
          </div>
        ))}
      </fieldset>
    </SettingsGroup>
  )
}
