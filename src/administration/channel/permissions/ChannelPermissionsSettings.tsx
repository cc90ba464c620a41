/*
 * Draws the permissions page of one channel: the private switch, the list of roles and members
 * with rules, and an editor for the selected one. All of it reads and writes through the one
 * object from useOverwrites, so the switch and the editor's toggles change the same draft and stay
 * in step. Changes wait in that draft until the unsaved bar saves or resets them, whereas the
 * removal of a stored rule is sent at once.
 */
import { ChevronDown, Lock } from 'lucide-react'
import { useId, useState } from 'react'
import type { Channel } from '@/core/records'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SearchInput } from '@/ui/SearchInput'
import { Switch } from '@/ui/Switch'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { UnsavedBar } from '@/ui/settings-shell/UnsavedBar'
import { PermissionSection } from '../../permissions/PermissionSection'
import { findPermissions, permissionGroupsOf } from '../../permissions/permissionGroups'
import { permissionState } from '../../permissions/permissionState'
import { useTranslation } from '../texts'
import { AddTargetDialog } from './AddTargetDialog'
import { everyone } from './overwriteRules'
import { PermissionHelpDialog } from './PermissionHelpDialog'
import { PermissionStateToggle } from './PermissionStateToggle'
import { TargetList } from './TargetList'
import { useOverwrites } from './useOverwrites'

/** Who may do what in a channel, apart from what holds in the whole colony. */
export function ChannelPermissionsSettings({ channel, drafts }: { channel: Channel; drafts: SettingsDrafts }) {
  const { t } = useTranslation()
  // Ties the label to the switch, so that a click on the text flips it too.
  const switchId = useId()
  // Called once and handed down. A second call in RuleEditor would have a selection and loaded
  // rules of its own, and the list and the editor would drift apart.
  const overwrites = useOverwrites(channel, drafts)
  // Folding takes the list and the editor off the page, so the editor's search is lost. The
  // selection and the draft stay, as they are held above them.
  const [isExpanded, setIsExpanded] = useState(true)
  // One value for two dialogs: at most one of them is open, and null means neither.
  const [dialog, setDialog] = useState<'add' | 'help' | null>(null)
  const close = () => setDialog(null)

  // A failed removal has its own message outside the folding part. The unsaved bar, which shows
  // the problem of a save, is there only while something has changed, and a removal can fail
  // without that.
  return (
    <div className="max-w-4xl">
      <SettingsSection title={t('Channel Permissions')} hint={t('Use permissions to customize who can do what in this channel.')}>
        <div className="mt-4 flex items-center gap-4 rounded-xl border border-line bg-card px-4 py-3">
          <Lock aria-hidden className="size-5 shrink-0 text-quiet" strokeWidth={1.75} />
          <label htmlFor={switchId} className="min-w-0 flex-1 cursor-pointer">
            <span className="block text-sm font-semibold">{t('Private Channel')}</span>
            <span className="block text-xs/4.5 text-quiet">
              {t('Only the owner, admins, and selected members and roles can view a private channel.')}
            </span>
          </label>
          <Switch id={switchId} checked={overwrites.isPrivate} onCheckedChange={overwrites.setPrivate} />
        </div>
        <button
          type="button"
          aria-expanded={isExpanded}
          className="mt-4 flex items-center gap-2 text-sm font-semibold pointer-coarse:h-11"
          onClick={() => setIsExpanded(!isExpanded)}
        >
          {t('Advanced permissions')}
          <ChevronDown aria-hidden className={mergeClassNames('size-4 text-quiet transition-transform', !isExpanded && '-rotate-90')} />
        </button>
        <FormProblem text={overwrites.removalProblem} />
        {isExpanded && (
          <div className="mt-3 flex flex-col gap-x-8 gap-y-5 min-[48rem]:flex-row">
            <TargetList
              rules={overwrites.rules}
              selectedId={overwrites.selected?.id}
              isSaving={overwrites.isSaving}
              onSelect={overwrites.select}
              onRemove={overwrites.remove}
              onAdd={() => setDialog('add')}
              onHelp={() => setDialog('help')}
            />
            <RuleEditor channel={channel} overwrites={overwrites} />
          </div>
        )}
      </SettingsSection>
      {overwrites.hasChanges && (
        <UnsavedBar problem={overwrites.problem} isSaving={overwrites.isSaving} onSave={overwrites.save} onReset={overwrites.reset} />
      )}
      <AddTargetDialog
        channel={channel}
        isOpen={dialog === 'add'}
        onClose={close}
        onPick={(target) => {
          // For a target that has a rule already, add only selects it, so a pick never overwrites
          // what was set before. A new one starts with VIEW_CHANNEL allowed and stays a draft
          // until it is saved.
          overwrites.add(target)
          close()
        }}
      />
      <PermissionHelpDialog isOpen={dialog === 'help'} onClose={close} />
    </div>
  )
}

function RuleEditor({ channel, overwrites }: { channel: Channel; overwrites: ReturnType<typeof useOverwrites> }) {
  const { t } = useTranslation()
  // Stays when another role or member is selected, so the same permission can be looked at from
  // one target to the next.
  const [search, setSearch] = useState('')
  const { selected, setPermission, remove } = overwrites
  // Which permissions there are depends on the channel. If the search leaves no group, the message
  // below takes the place of the sections.
  const groups = findPermissions(permissionGroupsOf(channel), search, t)
  // The hooks must stand above this return: React needs them called in the same order on every
  // render, with or without a selected rule.
  if (!selected) return null
  return (
    <div className="min-w-0 flex-1">
      <SearchInput placeholder={t('Search permissions')} value={search} onChange={setSearch} />
      <div className="mt-3 mb-4 flex min-h-8 flex-wrap items-center justify-between gap-x-4">
        <p className="min-w-0 truncate text-sm text-quiet">
          {t('Mengatur izin untuk')}: <strong className="text-foreground">{selected.name || selected.id}</strong>
        </p>
        {selected.id !== everyone && (
          <Button
            type="button"
            variant="ghost"
            size="sm"
            className="text-danger-text hover:bg-danger-tint"
            disabled={overwrites.isSaving}
            onClick={() => remove(selected.id)}
          >
            {t('Hapus Izin Kustom')}
          </Button>
        )}
      </div>
      {groups.length === 0 && (
        <p role="status" className="py-8 text-center text-sm text-quiet">
          {`${t('Tidak ada izin yang cocok dengan')} "${search}"`}
        </p>
      )}
      <div className="space-y-5">
        {groups.map((group) => (
          <PermissionSection key={group.title} group={group}>
            {(perm) => (
              <PermissionStateToggle
                key={perm.key}
                perm={perm}
                state={permissionState(selected, perm.key)}
                onChange={(state) => setPermission(perm.key, state)}
              />
            )}
          </PermissionSection>
        ))}
      </div>
    </div>
  )
}
