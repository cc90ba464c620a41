/*
 * Shows the rules of a channel as a column of roles and members, one of them marked as selected,
 * with buttons to add, remove and get help. It changes nothing itself: clicks go up to the parent,
 * which hands back the new rules and the new selected id. Pictures and colours are looked up by id
 * in the shared whereabouts while the rows are drawn.
 */
import { CircleHelp, Plus, X } from 'lucide-react'
import type { Overwrite } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { LongList } from '@/ui/lists/LongList'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { everyone } from './overwriteRules'
import { TargetIcon } from './TargetIcon'

type TargetListProps = {
  /**
   * Drawn in the order given. A rule with an empty name is shown by its id.
   */
  rules: Overwrite[]
  /**
   * Without it no row is marked.
   */
  selectedId?: string
  /** Nothing is removed meanwhile: it may be what is being saved. */
  isSaving: boolean
  onSelect(id: string): void
  onRemove(id: string): void
  onAdd(): void
  onHelp(): void
}

/** Whom the channel has rules for. */
export function TargetList({ rules, selectedId, isSaving, onSelect, onRemove, onAdd, onHelp }: TargetListProps) {
  const { t } = useTranslation()
  // A rule's id is looked up among both members and roles, whatever its type. The search that
  // doesn't fit gives undefined, and TargetIcon uses only what belongs to the type. A target found
  // in neither is still listed, just without picture or colour.
  const { activeColony, members } = useWhereabouts()
  // On wide screens the column sticks beside the editor; on narrow ones it stands above it, and
  // the limited height of the list keeps the editor within reach. The remove buttons show on hover
  // or focus, but stay visible for coarse pointers, which can't hover.
  return (
    <div className="min-[48rem]:sticky min-[48rem]:top-0 min-[48rem]:w-52 min-[48rem]:shrink-0 min-[48rem]:self-start">
      <div className="flex h-8 items-center justify-between pl-2.5">
        <h4 className="text-xs font-semibold text-quiet">{t('Roles/Members')}</h4>
        <IconButton icon={Plus} label={t('Add Role or Member')} onClick={onAdd} />
      </div>
      <LongList items={rules} className="max-h-60 overflow-y-auto min-[48rem]:max-h-[min(60vh,30rem)]">
        {({ id, type, name }) => (
          <li className="group relative">
            <button
              type="button"
              aria-current={id === selectedId}
              className={mergeClassNames(
                'flex h-8 w-full items-center gap-2.5 rounded-md px-2.5 text-left text-sm font-medium -outline-offset-2 transition-colors hover:bg-hover aria-[current=true]:bg-accent aria-[current=true]:font-semibold pointer-coarse:h-11',
                id !== everyone && 'pr-9',
              )}
              onClick={() => onSelect(id)}
            >
              <TargetIcon
                type={type}
                name={name}
                avatar={members.find((member) => member.id === id)?.avatar}
                color={activeColony?.roles?.find((role) => role.id === id)?.color}
              />
              <span className="truncate">{name || id}</span>
            </button>
            {id !== everyone && (
              <IconButton
                icon={X}
                label={`${t('Hapus Overwrite')}: ${name || id}`}
                size="icon-xs"
                className="absolute inset-y-0 right-1.5 my-auto opacity-0 group-focus-within:opacity-100 group-hover:opacity-100 pointer-coarse:opacity-100"
                disabled={isSaving}
                onClick={() => onRemove(id)}
              />
            )}
          </li>
        )}
      </LongList>
      <Button type="button" variant="link" size="sm" className="mt-2 px-2.5 text-xs" onClick={onHelp}>
        <CircleHelp aria-hidden />
        {t('Need help with permissions?')}
      </Button>
    </div>
  )
}
