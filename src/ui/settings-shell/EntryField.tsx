import { Plus } from 'lucide-react'
import { type FormEvent, type ReactNode, useEffect, useRef, useState } from 'react'
import { Button } from '../Button'
import { FormProblem } from '../FormProblem'
import { Input } from '../Input'
import { mergeClassNames } from '../mergeClassNames'
import { type SettingsDrafts, type TypedEntry, useTyped } from './settingsDrafts'

type EntryFieldProps = {
  /** What is typed waits there while another section is open. */
  drafts: SettingsDrafts
  entry: TypedEntry
  label: string
  placeholder: string
  maxLength?: number
  /** Stands before what is typed and belongs to every entry. */
  prefix?: ReactNode
  addLabel: string
  /** Answers why the entry is not taken, if it isn't. */
  onAdd(entry: string): string | undefined
}

/** Adds entries to a list, with the button or with Enter. */
export function EntryField({ drafts, entry, label, placeholder, maxLength, prefix, addLabel, onAdd }: EntryFieldProps) {
  const [typed, setTyped] = useTyped(drafts, entry)
  const [refusal, setRefusal] = useState('')
  const problem = typed && refusal
  const field = useRef<HTMLInputElement>(null)

  const type = (text: string) => {
    setRefusal('')
    setTyped(text)
  }
  const add = (): boolean => {
    const reason = typed.trim() && onAdd(typed.trim())
    if (reason) setRefusal(reason)
    else type('')
    return !reason
  }
  const submit = (event: FormEvent) => {
    event.preventDefault()
    event.stopPropagation() // another form may stand around this dialog
    add()
  }
  useEffect(() => {
    const addOrShow = () => {
      const isTaken = add()
      if (!isTaken) field.current?.focus() // it may lie out of sight
      return isTaken
    }
    drafts.typedEntries.add(addOrShow)
    return () => void drafts.typedEntries.delete(addOrShow)
  })

  return (
    <form className="mt-3" onSubmit={submit}>
      <div className="flex gap-2">
        <div className="relative min-w-0 flex-1">
          {prefix && <span className="absolute inset-y-0 left-3 flex items-center text-sm text-quiet">{prefix}</span>}
          <Input
            ref={field}
            aria-label={label}
            aria-invalid={problem !== ''}
            placeholder={placeholder}
            maxLength={maxLength}
            autoComplete="off"
            value={typed}
            onChange={({ target }) => type(target.value)}
            className={mergeClassNames(prefix && 'pl-8')}
          />
        </div>
        <Button type="submit" variant="secondary" className="pointer-coarse:h-11">
          <Plus aria-hidden />
          {addLabel}
        </Button>
      </div>
      <FormProblem isPlain text={problem} className="mt-1" />
    </form>
  )
}
