/*
 * Renders one permission group: its translated title, a note if some of its permissions are stored
 * but not acted on, then a row for each definition. What a row looks like is left to the caller,
 * who passes a function as `children`. `isKept` decides what the note covers, so it follows the
 * rights the service enforces.
 */
import type { ReactNode } from 'react'
import { KeptOnly } from '@/ui/settings-shell/KeptOnly'
import { useTranslation } from '../texts'
import type { PermissionDefinition } from './channelPermissions'
import { isKept, type PermissionGroup } from './permissionGroups'

/**
 * `children` is handed straight to `map`, so the elements it returns are siblings in a list and
 * need a React `key`; `definition.key` is there for that.
 */
type PermissionSectionProps = { group: PermissionGroup; children(definition: PermissionDefinition): ReactNode }

/** Permissions under their heading, which names those that protect nothing yet. */
export function PermissionSection({ group, children }: PermissionSectionProps) {
  const { t } = useTranslation()
  const { title, definitions } = group
  // This leads to three cases. With none kept there is no note. With some kept, as 12 of the 18
  // text permissions, the note gets their names. With all kept, as the single membership
  // permission, 1 > 1 is false and `rules` is undefined, so the note stands for the whole group.
  const kept = definitions.filter(isKept)
  return (
    <section>
      <h4 className="mb-1 text-sm font-semibold">{t(title)}</h4>
      {kept.length > 0 && (
        <p className="mb-1 text-xs/4.5 text-pretty">
          <KeptOnly rules={definitions.length > kept.length ? kept.map(({ name }) => name) : undefined} />
        </p>
      )}
      {definitions.map(children)}
    </section>
  )
}
