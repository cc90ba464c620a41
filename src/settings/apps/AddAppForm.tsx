/*
 * A form that picks an app from a fixed list or takes a typed name, and reports it through onAdd.
 * Submitting settles the name, refuses an empty or known one with a message, and otherwise passes
 * the app on. It neither saves nor closes itself; that is left to the parent.
 */
import { type FormEvent, useState } from 'react'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { Input } from '@/ui/Input'
import { appChoices } from './appChoices'
import { useTranslation } from './texts'

/**
 * Marks the option that opens the text field. It shares the select's values with the app names, so
 * no app in appChoices may have this name.
 */
const custom = '__custom__'

type AddAppFormProps = {
  /** Names that are in the list already. */
  known: string[]
  onAdd(app: { name: string; icon?: string }): void
}

export function AddAppForm({ known, onAdd }: AddAppFormProps) {
  const { t } = useTranslation()
  const [choice, setChoice] = useState('')
  const [typed, setTyped] = useState('')
  const [problem, setProblem] = useState('')

  const add = (event: FormEvent) => {
    event.preventDefault()
    // Spaces around a typed name are dropped, so a name of spaces alone ends up empty and is
    // refused below.
    const name = choice === custom ? typed.trim() : choice
    if (!name) return setProblem(t('Pilih atau ketik nama aplikasi terlebih dahulu'))
    // Case is ignored: with 'Chess' in the list, 'chess' is refused.
    if (known.some((one) => one.toLowerCase() === name.toLowerCase())) return setProblem(t('Aplikasi sudah ada dalam daftar'))
    // A listed app is passed with its icon. A typed name gets one only if it matches a listed name
    // exactly, capitals included.
    onAdd(appChoices.find((one) => one.name === name) ?? { name })
  }

  return (
    <form className="my-2 max-w-md space-y-2 rounded-xl border border-line p-4" onSubmit={add}>
      <div className="flex items-end gap-2">
        <FormSelect
          label={t('Select an app or game to add:')}
          options={[
            { value: '', label: t('Pilih aplikasi...') },
            ...appChoices.map(({ name, icon }) => ({ value: name, label: `${icon} ${name}` })),
            { value: custom, label: t('➕ Add Custom Name...') },
          ]}
          value={choice}
          onChange={setChoice}
        />
        <Button type="submit">{t('Add App')}</Button>
      </div>
      {choice === custom && (
        <Input
          autoFocus
          aria-label={t('Enter app / game executable name...')}
          placeholder={t('Enter app / game executable name...')}
          maxLength={200}
          value={typed}
          onChange={(event) => setTyped(event.target.value)}
        />
      )}
      <FormProblem isPlain text={problem} />
    </form>
  )
}
