/*
 * Shows a role's permissions as switches in groups, narrowed by a search. It holds no permissions
 * itself: each change hands a complete new list to `onChange`, and the switches follow when that
 * list comes back as `permissions`. Switches for what the current user may not grant are disabled,
 * and clearing keeps those same keys in the role.
 */
import { useState } from 'react'
import { useOwnRights } from '@/core/ownRights'
import { Button } from '@/ui/Button'
import { SearchInput } from '@/ui/SearchInput'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import type { PermissionDefinition } from '../../permissions/channelPermissions'
import { PermissionSection } from '../../permissions/PermissionSection'
import { findPermissions } from '../../permissions/permissionGroups'
import { useTranslation } from '../texts'
import { administrator, mayGrant, rolePermissionGroups } from './rolePermissions'

type RolePermissionsTabProps = {
  permissions: string[]
  /** Nobody makes everybody an administrator; where it was done, it can be taken back. */
  isForAll: boolean
  /**
   * Takes the whole list, not just the key that changed.
   */
  onChange(permissions: string[]): void
}

/**
 * Rendering recognizes this group by its title to give it the red box, so no other group may have
 * the same title.
 */
const dangerous = { title: 'Administrator', definitions: [administrator] } as const

/** What whoever holds a role may do in the whole colony. */
export function RolePermissionsTab({ permissions, isForAll, onChange }: RolePermissionsTabProps) {
  const { t } = useTranslation()
  const may = useOwnRights()
  const [search, setSearch] = useState('')
  const isOffered = !isForAll || permissions.includes(administrator.key)
  const groups = findPermissions([...rolePermissionGroups, ...(isOffered ? [dangerous] : [])], search, t)

  // The key is taken out first in either case, so switching on can't put it in twice. Keys that
  // have no switch here are carried along untouched.
  const toggle = (key: string, isOn: boolean) => {
    const others = permissions.filter((one) => one !== key)
    onChange(isOn ? [...others, key] : others)
  }
  // Used directly for the administrator group and passed as the child function of
  // `PermissionSection` for the others, so all switches follow the same rules.
  const row = ({ key, name, description }: PermissionDefinition) => (
    <SwitchRow
      key={key}
      label={t(name)}
      hint={t(description)}
      checked={permissions.includes(key)}
      disabled={!mayGrant(may, key)}
      onChange={(isOn) => toggle(key, isOn)}
    />
  )

  return (
    <>
      <div className="flex flex-wrap gap-2">
        <SearchInput placeholder={t('Search permissions')} value={search} onChange={setSearch} />
        <Button
          type="button"
          variant="secondary"
          className="pointer-coarse:h-11"
          onClick={() => onChange(permissions.filter((key) => !mayGrant(may, key)))}
        >
          {t('Clear permissions')}
        </Button>
      </div>
      {groups.length === 0 && (
        <p role="status" className="py-8 text-center text-sm text-quiet">
          {`${t('Tidak ada izin yang cocok dengan')} "${search}"`}
        </p>
      )}
      <div className="mt-4 space-y-5">
        {groups.map((group) =>
          group.title === dangerous.title ? (
            <div key={group.title} className="rounded-xl border border-danger-text/40 bg-danger-tint px-4 py-2">
              {group.definitions.map(row)}
            </div>
          ) : (
            <PermissionSection key={group.title} group={group}>
              {row}
            </PermissionSection>
          ),
        )}
      </div>
    </>
  )
}
