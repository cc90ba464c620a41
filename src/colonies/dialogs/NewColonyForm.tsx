/*
 * Collects the picture, name, description and visibility of a new colony. The caller owns the
 * values: each field reports through its setter and is drawn again from the props, and submitting
 * hands over to handleCreateHubSubmit. The name is the only text that must be filled in, and a
 * problem appears between the fields and the buttons.
 */
import { Globe, Lock, type LucideIcon } from 'lucide-react'
import type { FormEvent, RefObject } from 'react'
import { Button } from '@/ui/Button'
import { DialogBody, DialogFooter } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '../texts'
import { ColonyPictureField } from './ColonyPictureField'

/**
 * CreateColonyDialog joins this type with JoinColonyFormProps and spreads the same fields into
 * both forms, so a name used in both types has to mean the same thing.
 */
export type NewColonyFormProps = {
  /**
   * Creating is off until something is left after trimming. The setter still gets the text as
   * typed, up to 100 characters.
   */
  newHubName: string
  setNewHubName(name: string): void
  newHubDesc: string
  setNewHubDesc(description: string): void
  newHubIconUrl: string
  setNewHubIconUrl(url: string): void
  /**
   * One boolean stands behind both radio buttons, so exactly one of them is chosen: true is the
   * public one, false the private one.
   */
  newHubIsPublic: boolean
  setNewHubIsPublic(isPublic: boolean): void
  newHubProblem: string
  isCreatingColony: boolean
  /**
   * The event arrives untouched, unlike in JoinColonyForm, so preventing the browser's submit is
   * up to the handler.
   */
  handleCreateHubSubmit(event: FormEvent): void
  /**
   * Points at the name field, though the picture button stands before it: the dialog puts the
   * focus here on opening.
   */
  firstField: RefObject<HTMLInputElement | null>
  onClose(): void
}

export function NewColonyForm(props: NewColonyFormProps) {
  const { newHubIsPublic: isPublic, setNewHubIsPublic } = props
  const { t } = useTranslation()
  return (
    <form onSubmit={props.handleCreateHubSubmit} className="flex min-h-0 flex-col">
      <DialogBody className="space-y-4 pb-1">
        <ColonyPictureField url={props.newHubIconUrl} onChange={props.setNewHubIconUrl} />
        <TextField
          label={t('Nama Colony')}
          ref={props.firstField}
          required
          autoComplete="off"
          maxLength={100}
          placeholder={t('contoh: Komunitas AI & Bot / Proyek Alpha')}
          value={props.newHubName}
          onChange={({ target }) => props.setNewHubName(target.value)}
        />
        <TextField
          label={t('Deskripsi (Opsional)')}
          autoComplete="off"
          maxLength={2000}
          placeholder={t('Ruang diskusi untuk alur kerja dan bot...')}
          value={props.newHubDesc}
          onChange={({ target }) => props.setNewHubDesc(target.value)}
        />
        <fieldset>
          <legend className={TYPOGRAPHY.LABEL_INPUT}>{t('Visibilitas Colony')}</legend>
          <div className="grid grid-cols-2 gap-2">
            <Choice
              icon={Globe}
              title={t('Publik')}
              hint={t('Muncul di Jelajahi')}
              isChosen={isPublic}
              onChoose={() => setNewHubIsPublic(true)}
            />
            <Choice
              icon={Lock}
              title={t('Privat')}
              hint={t('Hanya via tautan/kode')}
              isChosen={!isPublic}
              onChoose={() => setNewHubIsPublic(false)}
            />
          </div>
        </fieldset>
      </DialogBody>
      <FormProblem text={props.newHubProblem} />
      <DialogFooter className="mt-5">
        <Button type="button" variant="secondary" onClick={props.onClose}>
          {t('Batal')}
        </Button>
        <Button type="submit" disabled={!props.newHubName.trim()} loading={props.isCreatingColony}>
          {t('Buat Colony')}
        </Button>
      </DialogFooter>
    </form>
  )
}

type ChoiceProps = { icon: LucideIcon; title: string; hint: string; isChosen: boolean; onChoose(): void }

/**
 * A real radio button sits in the label, hidden from sight but not from the keyboard or screen
 * readers, so the label draws the focus ring and the chosen colour for it. The shared name makes
 * the two choices one group for the arrow keys. `icon` is renamed to Icon because JSX reads a
 * lowercase tag as an HTML element.
 */
function Choice({ icon: Icon, title, hint, isChosen, onChoose }: ChoiceProps) {
  return (
    <label className="flex min-h-13 cursor-pointer items-center gap-2.5 rounded-lg border border-line px-3 py-2 outline-focus -outline-offset-1 transition-colors hover:bg-hover has-checked:border-primary/60 has-checked:bg-tint has-focus-visible:outline-2">
      <input type="radio" name="colony-visibility" checked={isChosen} onChange={onChoose} className="sr-only" />
      <Icon aria-hidden className="size-4.5 shrink-0 text-quiet" strokeWidth={1.75} />
      <span className="min-w-0">
        <span className="block text-sm font-medium">{title}</span>
        <span className="block text-2xs text-quiet">{hint}</span>
      </span>
    </label>
  )
}
