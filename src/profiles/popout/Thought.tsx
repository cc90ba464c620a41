/*
 * Shows the stored status line as a button, or as a dashed prompt when it is empty; a click on
 * either swaps in a one-line form. Saving trims the text and sends it through `useRequest`, whose
 * problem text is shown under the field, and the form closes only after success. The draft lives
 * apart from the `thought` prop, so cancelling closes the form without touching either.
 */
import { X } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { profileApi } from '@/core/services/profileApi'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { useTranslation } from '../texts'

/** The one line about today, changed where it stands. */
export function Thought({ thought }: { thought: string }) {
  const { t } = useTranslation()
  const [isEditing, setIsEditing] = useState(false)
  const saving = useRequest({ isOpen: isEditing })
  const [typed, setTyped] = useState<string | null>(null) // until something is typed, the stored one
  // `??` and not `||`: a field emptied on purpose holds '' and must stay empty, not jump back to
  // the stored line.
  const text = typed ?? thought

  const save = async (event: FormEvent) => {
    event.preventDefault()
    const saved = await saving.ask(() => profileApi.updateProfile({ statusThought: text.trim() }), t('Gagal menyimpan status kustom'))
    if (!saved) return
    // The field stays open to typing while the request runs. If 'Libur' was sent and the field now
    // says 'Libur panjang', `latest` differs from the `typed` of this submit and the longer draft
    // is kept.
    setTyped((latest) => (latest === typed ? null : latest))
    // Asked after the wait, because the form can be cancelled meanwhile.
    if (saving.isStillOpen()) setIsEditing(false)
  }

  if (isEditing) {
    return (
      <form onSubmit={save}>
        <div className="flex items-center gap-1.5">
          <Input
            thin
            autoFocus
            aria-label={t('Apa yang sedang Anda pikirkan?')}
            placeholder={t('Apa yang sedang Anda pikirkan?')}
            maxLength={100}
            value={text}
            onChange={({ target }) => setTyped(target.value)}
          />
          <Button type="submit" size="sm" variant="secondary" disabled={saving.isRunning}>
            {saving.isRunning ? '...' : t('Simpan')}
          </Button>
          <IconButton icon={X} label={t('Batal')} onClick={() => setIsEditing(false)} />
        </div>
        <FormProblem isPlain text={saving.problem} className="mt-1" />
      </form>
    )
  }
  if (!thought) {
    return (
      <button
        type="button"
        onClick={() => setIsEditing(true)}
        className="h-8.5 w-full rounded-lg border border-dashed border-border px-3 text-left text-sm text-quiet hover:text-foreground pointer-coarse:h-11"
      >
        {t('+ Pasang status kustom...')}
      </button>
    )
  }
  return (
    <button
      type="button"
      title={t('Klik untuk mengubah status')}
      onClick={() => setIsEditing(true)}
      className="block h-8.5 w-full truncate rounded-lg bg-press px-3 text-left text-sm italic pointer-coarse:h-11"
    >
      {`“${thought}”`}
    </button>
  )
}
