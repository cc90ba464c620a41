import { type ReactNode, useState } from 'react'
import { Button } from '@/ui/Button'
import { FactRow } from '@/ui/settings-shell/FactRow'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { useTranslation } from './texts'

type EditableFactProps = {
  label: string
  value: ReactNode
  editLabel?: string
  /** Says that a change has been taken, where its value doesn't show that. */
  savedNote?: string
  /** Drawn afresh each time it opens: it begins with what is stored, and nothing that arrives later touches it. */
  renderForm(onSaved: () => void): ReactNode
}

type State = { name: 'shown' | 'open' | 'saved' }

export function EditableFact({ label, value, editLabel, savedNote, renderForm }: EditableFactProps) {
  const { t } = useTranslation()
  const [state, setState] = useState<State>({ name: 'shown' })
  const isOpen = state.name === 'open'
  /** Whoever has opened the form anew before it was saved is writing in it. */
  const showSaved = () => setState((latest) => (latest.name === 'open' && latest !== state ? latest : { name: 'saved' }))
  return (
    <FactRow
      label={label}
      value={value}
      action={
        <Button variant={isOpen ? 'ghost' : 'secondary'} size="sm" onClick={() => setState({ name: isOpen ? 'shown' : 'open' })}>
          {isOpen ? t('Batal') : (editLabel ?? t('Ubah'))}
        </Button>
      }
    >
      {isOpen ? renderForm(showSaved) : state.name === 'saved' && savedNote && <SavedNote>{savedNote}</SavedNote>}
    </FactRow>
  )
}
