import { ArrowLeft, Plus } from 'lucide-react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { LongList } from '@/ui/lists/LongList'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { OpenRole } from './OpenRole'
import { RoleDot } from './RoleDot'
import { everyoneId } from './roleFields'
import type { Roles } from './useRoles'

/**
 * `isNew` isn't picked out by `RoleEditor`; it travels to `OpenRole` inside the rest of the props,
 * together with the section's own.
 */
type RoleEditorProps = SectionProps & {
  roles: Roles
  openId: string
  /** It was made a moment ago, and gets its name first. */
  isNew?: boolean
  onOpen(id: string | null): void
  onCreate(): void
}

/**
 * Kept outside the components so that the ref stays the same function between renders. React then
 * calls it when an entry becomes the open one, not after each render, which would pull the list
 * back while someone scrolls it. On detaching React passes null, hence the `?.`.
 */
const showInList = (entry: Element | null) => entry?.scrollIntoView({ block: 'nearest' })

/** The roles at the left, one of them open beside them. */
export function RoleEditor({ roles, openId, onOpen, onCreate, ...section }: RoleEditorProps) {
  const { t } = useTranslation()
  const fields = roles.fieldsOf(openId)
  // There are no fields when the id belongs to no known role, for example just after it was
  // deleted. Nothing is drawn then.
  if (!fields) return null
  return (
    <div className="flex max-w-4xl gap-8">
      <nav aria-label={t('Roles')} className="sticky top-0 hidden w-52 shrink-0 self-start md:block">
        <div className="mb-2 flex items-center justify-between">
          <BackButton onClick={() => onOpen(null)} />
          <IconButton icon={Plus} label={t('Buat Peran')} disabled={roles.isCreating} onClick={onCreate} />
        </div>
        <LongList items={roles.roles} shownId={openId} className="max-h-[min(56vh,32rem)] overflow-y-auto">
          {({ id, name, color }) => (
            <li>
              <Entry name={name} color={color} isOpen={id === openId} isUnsaved={roles.hasChanges(id)} onOpen={() => onOpen(id)} />
            </li>
          )}
        </LongList>
        <div className="mt-2 border-t border-line pt-2">
          <Entry
            name="@everyone"
            isOpen={openId === everyoneId}
            isUnsaved={roles.hasChanges(everyoneId)}
            onOpen={() => onOpen(everyoneId)}
          />
        </div>
        <FormProblem text={roles.creationProblem} />
      </nav>
      <div className="min-w-0 flex-1">
        <div className="mb-2 md:hidden">
          <BackButton onClick={() => onOpen(null)} />
        </div>
        <OpenRole key={openId} {...section} roles={roles} id={openId} fields={fields} onClose={() => onOpen(null)} />
      </div>
    </div>
  )
}

function BackButton({ onClick }: { onClick(): void }) {
  const { t } = useTranslation()
  return (
    <Button type="button" variant="ghost" size="sm" className="-ml-2.5" onClick={onClick}>
      <ArrowLeft aria-hidden />
      {t('Back')}
    </Button>
  )
}

type EntryProps = { name: string; color?: string; isOpen: boolean; isUnsaved: boolean; onOpen(): void }

function Entry({ name, color, isOpen, isUnsaved, onOpen }: EntryProps) {
  const { t } = useTranslation()
  return (
    <button
      type="button"
      ref={isOpen ? showInList : undefined}
      aria-current={isOpen}
      className={mergeClassNames(
        'flex h-8 w-full items-center gap-2.5 rounded-md px-2.5 text-left text-sm font-medium -outline-offset-2 transition-colors hover:bg-hover',
        'aria-[current=true]:bg-accent aria-[current=true]:font-semibold pointer-coarse:h-11',
      )}
      onClick={onOpen}
    >
      <RoleDot color={color} />
      <span className="min-w-0 flex-1 truncate">{name}</span>
      {isUnsaved && <span role="img" aria-label={t('Belum disimpan')} className="size-1.5 shrink-0 rounded-full bg-link" />}
    </button>
  )
}
