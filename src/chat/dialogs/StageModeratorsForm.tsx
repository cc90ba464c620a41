/*
 * Asks which roles moderate a new stage channel, as a form whose submission the parent handles.
 * The picked ids and the channel's fields come from the parent, and only the search text is kept
 * here. Ticking a role sends the whole new list of ids up through onPick. Going on without a role
 * is allowed: the same submit button then reads 'Skip' instead of 'Create Channel'.
 */
import { Radio, Shield } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { anyContains } from '@/core/anyContains'
import type { Role } from '@/core/records'
import { Button } from '@/ui/Button'
import { Checkbox } from '@/ui/Checkbox'
import { DialogBody, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { SearchInput } from '@/ui/SearchInput'
import { Tag } from '@/ui/Tag'
import { TYPOGRAPHY } from '@/ui/tokens'
import type { NewChannelFields } from './NewChannelFields'
import { useTranslation } from './texts'

type StageModeratorsFormProps = NewChannelFields & {
  roles: Pick<Role, 'id' | 'name'>[]
  /**
   * The parent must feed back what onPick last gave it, since the checkboxes and the label of the
   * submit button are both drawn from this list.
   */
  pickedRoleIds: string[]
  onPick(roleIds: string[]): void
  /**
   * Its button has type "button", so going back does not submit the form.
   */
  onBack(): void
  /**
   * Receives the raw form event, and nothing here calls preventDefault, so the handler has to do
   * it or the browser will submit the form itself.
   */
  onSubmit(event: FormEvent<HTMLFormElement>): void
}

/** The second step of a stage channel. */
export function StageModeratorsForm({ roles, pickedRoleIds, onPick, onBack, onSubmit, ...fields }: StageModeratorsFormProps) {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  // Narrows only what is shown. A ticked role that the search hides stays in pickedRoleIds and
  // still counts for the submit button.
  const found = roles.filter(({ name }) => anyContains([name], search))
  // Builds a new array each time and leaves the prop untouched. From ['r1', 'r2'], toggling 'r1'
  // gives ['r2'] and toggling 'r3' gives ['r1', 'r2', 'r3'], so new picks go to the end.
  const toggle = (id: string) => onPick(pickedRoleIds.includes(id) ? pickedRoleIds.filter((one) => one !== id) : [...pickedRoleIds, id])
  return (
    <form onSubmit={onSubmit}>
      <DialogHeader>
        <DialogTitle>{t('Add Stage moderators')}</DialogTitle>
        <DialogDescription className="flex items-center gap-1.5">
          <Radio aria-hidden className="size-3.5 shrink-0" />
          <span className="truncate">{fields.newChannelName}</span>
        </DialogDescription>
      </DialogHeader>
      <DialogBody className="mt-4 space-y-3 pb-1">
        <p className="text-sm text-soft">
          {t(
            'Moderator panggung adalah pembicara yang dapat menambah pembicara lain. Mereka juga dapat memulai acara. Mereka tidak harus moderator colony.',
          )}
        </p>
        {roles.length > 0 && <SearchInput value={search} placeholder={t('Cari peran')} onChange={setSearch} />}
        <fieldset className="min-w-0">
          <legend className={TYPOGRAPHY.LABEL_INPUT}>{t('Roles')}</legend>
          {roles.length === 0 && (
            <p className="mt-1 text-sm text-quiet">{t('Belum ada peran sendiri. Pemilik dan admin memoderasi panggung ini.')}</p>
          )}
          <div className="mt-1 max-h-48 overflow-y-auto">
            {found.map(({ id, name }) => (
              <label
                key={id}
                htmlFor={`pick-${id}`}
                className="flex h-10 cursor-pointer items-center gap-2.5 rounded-md px-2 text-sm font-medium hover:bg-hover pointer-coarse:h-11"
              >
                <Checkbox id={`pick-${id}`} checked={pickedRoleIds.includes(id)} onCheckedChange={() => toggle(id)} />
                <Shield aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
                <span className="min-w-0 flex-1 truncate">{name}</span>
                <Tag className="bg-muted text-quiet">{t('Role')}</Tag>
              </label>
            ))}
          </div>
        </fieldset>
      </DialogBody>
      <FormProblem text={fields.newChannelError} />
      <DialogFooter>
        <Button type="button" variant="secondary" onClick={onBack}>
          {t('Back')}
        </Button>
        <Button type="submit" loading={fields.isCreatingChannel}>
          {t(pickedRoleIds.length > 0 ? 'Create Channel' : 'Skip')}
        </Button>
      </DialogFooter>
    </form>
  )
}
