/*
 * Shows the roles of a colony as a list and swaps it for the editor when one is opened. Which role
 * is open is state of this component; the roles and their edited fields come from useRoles, which
 * is called here and handed down, so both views work on the same data. The permissions for
 * everybody open the same way as a role, under the id everyoneId. Creating a role, from the list
 * or from the editor, opens the new one when it arrives.
 */
import { ChevronRight, Plus, UsersRound } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from '../texts'
import { useLatestMembers } from '../useLatestMembers'
import { RoleCards } from './RoleCards'
import { RoleDot } from './RoleDot'
import { RoleEditor } from './RoleEditor'
import { everyoneId } from './roleFields'
import { useRoles } from './useRoles'

/** What groups of people may do in the colony. */
export default function ColonyRolesSection(props: SectionProps) {
  const { t } = useTranslation()
  const roles = useRoles(props)
  useLatestMembers(props)
  // A null id means the list. The object itself matters too: each call of show makes a new one, by
  // which create can tell that somebody has moved on.
  const [open, setOpen] = useState<{ id: string | null; isNew?: boolean }>({ id: null })
  // Leaves isNew out, so a role opened by hand isn't treated as just created.
  const show = (id: string | null) => setOpen({ id })

  // Remembers, through its closure, what was open when the button was pressed. If the list was
  // open then and somebody opens another role during the wait, latest is no longer that object and
  // the new role doesn't take over the screen. When roles.create gives nothing, the view stays as
  // it is, and the list shows roles.creationProblem.
  const create = async () => {
    const role = await roles.create()
    if (role) setOpen((latest) => (latest === open ? { id: role.id, isNew: true } : latest)) // else they are in another one by now
  }
  // Asks for the fields as well as the id: once a role is gone and has no fields, the list comes
  // back by itself, even though open still names it. This return has to stay below all hooks, as
  // React needs them called in the same order at every render.
  if (open.id && roles.fieldsOf(open.id)) {
    return <RoleEditor {...props} roles={roles} openId={open.id} isNew={open.isNew} onOpen={show} onCreate={create} />
  }

  // Counts the holders of all roles in one pass over the members, instead of searching the members
  // again for each row. Members with the role ids a, a and null give a → 2; those without a roleId
  // are skipped, and a role that nobody holds has no entry, so its row falls back to 0.
  const holders = new Map<string, number>()
  for (const { roleId } of props.members) if (roleId) holders.set(roleId, (holders.get(roleId) ?? 0) + 1)
  // Shared by the button for the default permissions and the rows of the list, so that they line
  // up.
  const row = 'flex min-h-11 w-full items-center gap-3 rounded-lg px-3 text-left -outline-offset-2 transition-colors hover:bg-hover'

  return (
    <div className="max-w-3xl">
      <SettingsSection title={t('Roles')}>
        <div className="mt-3 flex flex-col items-center gap-x-8 gap-y-4 rounded-xl bg-tint px-6 py-5 min-[40rem]:flex-row">
          <RoleCards />
          <div className="min-w-0 max-[40rem]:text-center">
            <h4 className="font-semibold">{t('Organize your members')}</h4>
            <p className="mt-0.5 text-sm text-pretty text-soft">{t('Kelompokkan anggota dengan peran, dan beri mereka izin.')}</p>
            <Button type="button" className="mt-3" loading={roles.isCreating} onClick={create}>
              <Plus aria-hidden />
              {t('Create Role')}
            </Button>
          </div>
        </div>
        <FormProblem text={roles.creationProblem} />
        <button type="button" className={`${row} mt-4 border border-line py-2.5`} onClick={() => show(everyoneId)}>
          <UsersRound aria-hidden className="size-5 shrink-0 text-quiet" strokeWidth={1.75} />
          <span className="min-w-0 flex-1">
            <span className="block text-sm font-semibold">{t('Default Permissions')}</span>
            <span className="block text-xs/4.5 text-quiet">@everyone • {t('berlaku untuk semua anggota colony')}</span>
          </span>
          <ChevronRight aria-hidden className="size-4 shrink-0 text-quiet" />
        </button>
        {roles.roles.length > 0 ? (
          <section className="mt-6">
            <h4 className="mb-1 text-sm font-semibold">
              {t('Peran Khusus')} <span className="text-quiet tabular-nums">{`(${roles.roles.length})`}</span>
            </h4>
            <LongList items={roles.roles} className="-mx-3">
              {({ id, name, color }) => (
                <li className="lazy-11">
                  <button type="button" className={row} onClick={() => show(id)}>
                    <RoleDot color={color} />
                    <span className="min-w-0 flex-1 truncate text-sm font-medium">{name}</span>
                    <span className="shrink-0 text-xs text-quiet tabular-nums">
                      {t('{{count}} anggota', { count: holders.get(id) ?? 0 })}
                    </span>
                    <ChevronRight aria-hidden className="size-4 shrink-0 text-quiet" />
                  </button>
                </li>
              )}
            </LongList>
          </section>
        ) : (
          <EmptyList arrival={roles.arrival} onRetry={roles.refetch}>
            {null}
          </EmptyList>
        )}
      </SettingsSection>
    </div>
  )
}
