/*
 * Draws the form in which a person asks for a colony to be deleted. What is typed is compared with
 * the colony's name on each render, and the result both enables the destructive button and guards
 * the submit handler, which hands the colony to `onDeleteHub`. The form itself deletes nothing;
 * Cancel leads to the 'profile' section.
 */
import { TriangleAlert } from 'lucide-react'
import { useState } from 'react'
import { Button } from '@/ui/Button'
import { TextField } from '@/ui/TextField'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'

/** Nobody deletes a colony without typing its name; the last question follows in a dialog of its own. */
export function DeleteColonySection({ activeColony: colony, onNavigateSection, onDeleteHub }: SectionProps) {
  const { t } = useTranslation()
  const [typed, setTyped] = useState('')
  // White space at the ends doesn't count, but case does: for 'Tim A', ' Tim A ' fits and 'tim a'
  // doesn't. A blank name never fits, or else an untouched field would already confirm it.
  const isNamed = colony.name.trim() !== '' && typed.trim() === colony.name.trim()
  const named = { name: colony.name }
  return (
    <form
      className="max-w-2xl space-y-4"
      onSubmit={(event) => {
        // Otherwise the browser would send the form itself and load the page anew.
        event.preventDefault()
        if (isNamed) onDeleteHub(colony)
      }}
    >
      <h3 className="text-lg font-bold wrap-anywhere text-danger-text">{t("Delete '{{name}}'", named)}</h3>
      <p className="flex gap-3 rounded-lg bg-danger-tint px-4 py-3 text-sm wrap-anywhere text-danger-text">
        <TriangleAlert aria-hidden className="mt-0.5 size-4 shrink-0" />
        {t('Are you sure you want to delete {{name}}? This action cannot be undone.', named)}
      </p>
      <div>
        <TextField
          label={t('Masukkan nama colony')}
          placeholder={colony.name}
          autoComplete="off"
          value={typed}
          onChange={({ target }) => setTyped(target.value)}
        />
        <p className="mt-1 text-xs/4.5 wrap-anywhere text-quiet">
          {t('Ketik')} <strong className="text-foreground">"{colony.name}"</strong> {t('untuk mengonfirmasi penghapusan.')}
        </p>
      </div>
      <div className="flex flex-wrap justify-end gap-2 border-t border-line pt-4 pointer-coarse:[&>button]:h-11">
        <Button type="button" variant="secondary" onClick={() => onNavigateSection('profile')}>
          {t('Cancel')}
        </Button>
        <Button type="submit" variant="destructive" disabled={!isNamed}>
          {t('Hapus Colony Ini')}
        </Button>
      </div>
    </form>
  )
}
