/*
 * Edits one role, or the permissions of everybody when the id belongs to no role in the list.
 * Changes go from the tabs through roles.edit, come back down as fields, and are kept by
 * roles.save or dropped by roles.reset. This component itself only remembers whether the question
 * about deleting is open. That flag also decides where progress and problems are shown, since
 * saving and deleting share them.
 */
import { Trash2 } from 'lucide-react'
import { type ComponentProps, useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import type { KnownText } from '@/core/KnownText'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { IconButton } from '@/ui/IconButton'
import { SaveActions } from '@/ui/settings-shell/SaveActions'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { useTranslation } from '../texts'
import { RoleDisplayTab } from './RoleDisplayTab'
import { RoleLinksTab } from './RoleLinksTab'
import { RoleMembersTab } from './RoleMembersTab'
import { RolePermissionsTab } from './RolePermissionsTab'
import type { RoleFields } from './roleFields'
import type { Roles } from './useRoles'

type OpenRoleProps = SectionProps & { roles: Roles; id: string; isNew?: boolean; fields: RoleFields; onClose(): void }

/**
 * The order here is the order on the page. Tab is derived from this list, so a name added here
 * won't compile until tabNames has a text for it; it also needs a Page below.
 */
const tabs = ['display', 'permissions', 'links', 'members'] as const
type Tab = (typeof tabs)[number]
const tabNames: Record<Tab, KnownText> = { display: 'Display', permissions: 'Permissions', links: 'Links', members: 'Manage Members' }

/** What is set or searched for in a tab is still there after a look at another one. */
const Page = (props: ComponentProps<typeof TabsContent>) => <TabsContent forceMount className="data-[state=inactive]:hidden" {...props} />

/**
 * React calls this with the element on mounting and with null on unmounting, hence the question
 * mark. It must stay outside the component: a function made anew at each render would be a new ref
 * each time and scroll the page back at every edit.
 */
const showFromStart = (head: Element | null) => head?.scrollIntoView()

/** Lives as long as this role is open: another one begins anew. */
export function OpenRole({ roles, id, isNew, fields, onClose, ...section }: OpenRoleProps) {
  const { t } = useTranslation()
  const [isDeleting, setIsDeleting] = useState(false)
  const role = roles.roles.find((one) => one.id === id)
  // Serves the tab's count, the list in that tab and the number of people named in the question
  // about deleting.
  const holders = section.members.filter(({ roleId }) => roleId === id)

  const remove = async () => {
    await roles.remove(id) // this goes with it
    // Matters when the role is still there after the attempt: the dialog closes, and SaveActions
    // shows the problem that was held back while isDeleting was true.
    setIsDeleting(false)
  }
  // The edits are held by roles and not here, so closing alone wouldn't undo them; they are reset
  // first.
  const cancel = () => {
    roles.reset(id)
    onClose()
  }
  const permissions = (
    <RolePermissionsTab permissions={fields.permissions} isForAll={!role} onChange={(next) => roles.edit(id, { permissions: next })} />
  )

  return (
    <>
      <div ref={showFromStart} className="flex min-h-8 scroll-mt-16 items-center justify-between gap-4">
        <h3 className="min-w-0 truncate text-lg font-bold">{`${t('Edit Role')} — ${role?.name ?? '@everyone'}`}</h3>
        {role && (
          <IconButton
            icon={Trash2}
            label={t('Hapus Peran')}
            className="text-danger-text hover:bg-danger-tint hover:text-danger-text"
            onClick={() => setIsDeleting(true)}
          />
        )}
      </div>
      {role ? (
        <Tabs defaultValue="display">
          <TabsList variant="outline" className="mt-2 w-full border-b border-line">
            {tabs.map((name) => (
              <TabsTrigger key={name} value={name} variant="outline" className="-mb-px">
                {name === 'members' ? `${t(tabNames[name])} (${holders.length})` : t(tabNames[name])}
              </TabsTrigger>
            ))}
          </TabsList>
          <Page value="display">
            <RoleDisplayTab fields={fields} isNew={isNew} onChange={(changes) => roles.edit(id, changes)} />
          </Page>
          <Page value="permissions">{permissions}</Page>
          <Page value="links">
            <RoleLinksTab />
          </Page>
          <Page value="members">
            <RoleMembersTab {...section} role={role} holders={holders} roles={roles.roles} />
          </Page>
        </Tabs>
      ) : (
        <div className="mt-5">{permissions}</div>
      )}
      <div className="h-6" />
      <SaveActions
        problem={isDeleting ? '' : roles.problemOf(id)}
        isSaving={roles.isSaving && !isDeleting}
        onSave={() => roles.save(id)}
        onCancel={cancel}
      />
      <ConfirmDialog
        open={isDeleting}
        onClose={() => setIsDeleting(false)}
        title={t('Hapus peran {{name}}?', { name: role?.name ?? '' })}
        description={t('{{count}} anggota kehilangan peran ini.', { count: holders.length })}
        isLoading={roles.isSaving}
        onConfirm={remove}
      />
    </>
  )
}
