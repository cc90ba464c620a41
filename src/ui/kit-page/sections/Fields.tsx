/*
 * Lays out text inputs in the states a form can meet: empty, filled, focused, wrong, disabled,
 * thin with an icon, and multi-line. `Field` makes an id, ties the label to it and hands it to a
 * render function, which must put it on the control it returns. The controls are uncontrolled, so
 * what is typed stays in the DOM and no state is kept here.
 */
import { Search } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import { Input } from '../../Input'
import { mergeClassNames } from '../../mergeClassNames'
import { Textarea } from '../../Textarea'
import { TYPOGRAPHY } from '../../tokens'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

export function Fields() {
  const say = useSay()
  return (
    <Panel title="Fields" className="grid items-start gap-x-4 gap-y-3.5 sm:grid-cols-2">
      <Field label={say('Nama channel', 'Channel name')}>
        {(id) => <Input id={id} placeholder={say('misal: foto-perjalanan', 'e.g. travel-photos')} />}
      </Field>
      <Field label={say('Topik', 'Topic')} hint={say('Tampil di bagian atas channel.', 'Shown at the top of the channel.')}>
        {(id) => <Input id={id} defaultValue={say('Rencana naik Merbabu', 'Merbabu hike')} />}
      </Field>
      <Field label={say('Nama pengguna', 'Username')}>{(id) => <Input id={id} className="is-focus" defaultValue="nadia.p" />}</Field>
      <Field label={say('Kode undangan', 'Invite code')} hint={say('Kode ini tidak dikenal.', 'This code is unknown.')} isWrong>
        {(id) => <Input id={id} aria-invalid aria-describedby={`${id}-hint`} defaultValue="MRB 2" />}
      </Field>
      <Field label={say('Surel', 'Email')}>{(id) => <Input id={id} disabled defaultValue="nadia@contoh.id" />}</Field>
      <Field label={say('Cari (tipis)', 'Search (thin)')}>
        {(id) => (
          <span className="relative block">
            <Search aria-hidden className="absolute top-1/2 left-2.5 size-4 -translate-y-1/2 text-quiet" />
            <Input id={id} thin type="search" className="pl-8" placeholder={say('Cari...', 'Search...')} />
          </span>
        )}
      </Field>
      <Field label={say('Tentang', 'About')} className="sm:col-span-2">
        {(id) => <Textarea id={id} placeholder={say('Ceritakan tentang colony ini', 'Tell people about this colony')} />}
      </Field>
    </Panel>
  )
}

/**
 * `children` is a function, not an element, because the id exists only once `Field` renders.
 */
type FieldProps = { label: string; hint?: string; isWrong?: boolean; className?: string; children(id: string): ReactNode }

/**
 * Draws label, control and hint in that order. `isWrong` only colours the hint, so without a hint
 * it shows nothing; marking the control itself with `aria-invalid` is up to the caller.
 */
function Field({ label, hint, isWrong, className, children }: FieldProps) {
  // The hint's id is this id plus `-hint`. A control that wants to be described by its hint must
  // build the same string, as the invite code input does, and pass a `hint`, since the paragraph
  // is left out without one.
  const id = useId()
  return (
    <div className={className}>
      <label htmlFor={id} className={TYPOGRAPHY.LABEL_INPUT}>
        {label}
      </label>
      {children(id)}
      {hint && (
        <p id={`${id}-hint`} className={mergeClassNames(TYPOGRAPHY.LABEL_HINT, isWrong && 'text-danger-text')}>
          {hint}
        </p>
      )}
    </div>
  )
}
