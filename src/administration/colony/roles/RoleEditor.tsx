import { ArrowLeft, Plus, Trash2 } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import type { KnownText } from '@/core/KnownText'
import { Button } from '@/ui/Button'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { LongList } from '@/ui/lists/LongList'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SaveActions } from '@/ui/settings-shell/SaveActions'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { useTranslation } from '../texts'
import { RoleDisplayTab } from './RoleDisplayTab'
import { RoleDot } from './RoleDot'
import { type RoleLink, RoleLinksTab } from './RoleLinksTab'
import { RoleMembersTab } from './RoleMembersTab'
import { RolePermissionsTab } from './RolePermissionsTab'
import { everyoneId } from './roleFields'
import type { Roles } from './useRoles'

type RoleEditorProps = SectionProps & { roles: Roles; openId: string; onOpen(id: string | null): void; onCreate(): void }

const tabs = ['display', 'permissions', 'links', 'members'] as const
type Tab = (typeof tabs)[number]
const tabNames: Record<Tab, KnownText> = { display: 'Display', permissions: 'Permissions', links: 'Links', members: 'Manage Members' }

const showFromStart = (head: Element | null) => head?.scrollIntoView()
const showInList = (entry: Element | null) => entry?.scrollIntoView({ block: 'nearest' })

/** The roles at the left, one of them open beside them. */
export function RoleEditor({ roles, openId, onOpen, onCreate, ...section }: RoleEditorProps) {
  const { t } = useTranslation()
  const [tab, setTab] = useState<Tab>('display')
  const [links, setLinks] = useState<RoleLink[]>([])
  const [isDeleting, setIsDeleting] = useState(false)
  const isEveryone = openId === everyoneId
  const role = roles.roles.find(({ id }) => id === openId)
  const fields = roles.fieldsOf(openId)
  const holders = section.members.filter(({ roleId }) => roleId === openId)
  const shownTab = isEveryone ? 'permissions' : tab
  if (!fields) return null

  const open = (id: string) => {
    setTab('display')
    onOpen(id)
  }
  const remove = async () => {
    if (await roles.remove(openId)) onOpen(null)
    setIsDeleting(false)
  }
  const cancel = () => {
    roles.reset(openId)
    onOpen(null)
  }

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
              <Entry name={name} color={color} isOpen={id === openId} isUnsaved={roles.hasChanges(id)} onOpen={() => open(id)} />
            </li>
          )}
        </LongList>
        <div className="mt-2 border-t border-line pt-2">
          <Entry name="@everyone" isOpen={isEveryone} isUnsaved={roles.hasChanges(everyoneId)} onOpen={() => open(everyoneId)} />
        </div>
        <FormProblem text={roles.creationProblem} />
      </nav>
      <div className="min-w-0 flex-1">
        <div className="mb-2 md:hidden">
          <BackButton onClick={() => onOpen(null)} />
        </div>
        <div key={openId} ref={showFromStart} className="flex min-h-8 scroll-mt-16 items-center justify-between gap-4">
          <h3 className="min-w-0 truncate text-lg font-bold">
            {t('Edit Role')} — {role?.name ?? '@everyone'}
          </h3>
          {role && (
            <IconButton
              icon={Trash2}
              label={t('Hapus Peran')}
              className="text-danger-text hover:bg-danger-tint hover:text-danger-text"
              onClick={() => setIsDeleting(true)}
            />
          )}
        </div>
        <Tabs value={shownTab} onValueChange={(name) => setTab(tabs.find((one) => one === name) ?? 'display')}>
          {!isEveryone && (
            <TabsList variant="outline" className="mt-2 w-full border-b border-line">
              {tabs.map((name) => (
                <TabsTrigger key={name} value={name} variant="outline" className="-mb-px">
                  {t(tabNames[name])}
                  {name === 'members' && ` (${holders.length})`}
                </TabsTrigger>
              ))}
            </TabsList>
          )}
          <TabsContent value="display">
            <RoleDisplayTab key={openId} fields={fields} onChange={(changes) => roles.edit(openId, changes)} />
          </TabsContent>
          <TabsContent value="permissions">
            <RolePermissionsTab permissions={fields.permissions} onChange={(permissions) => roles.edit(openId, { permissions })} />
          </TabsContent>
          <TabsContent value="links">
            <RoleLinksTab links={links} onChange={setLinks} />
          </TabsContent>
          <TabsContent value="members">
            {role && <RoleMembersTab {...section} role={role} holders={holders} roles={roles.roles} />}
          </TabsContent>
        </Tabs>
        <div className="h-6" />
        <SaveActions
          problem={isDeleting ? '' : roles.problem}
          isSaving={roles.isSaving && !isDeleting}
          onSave={() => roles.save(openId)}
          onCancel={cancel}
        />
      </div>
      <ConfirmDialog
        open={isDeleting}
        onClose={() => setIsDeleting(false)}
        title={t('Hapus peran {{name}}?', { name: role?.name ?? '' })}
        description={t('{{count}} anggota kehilangan peran ini.', { count: holders.length })}
        isLoading={roles.isSaving}
        onConfirm={remove}
      />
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
