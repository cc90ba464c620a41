/*
 * Lets the user pick a role of the channel's colony or a member who is to get a rule in the
 * channel. The outer component is only the dialog frame; the inner one loads the roles, takes the
 * members from the shared whereabouts, narrows both by one search text and draws them as rows. A
 * click on a row sends id, type and name up through onPick. Nothing is stored here, and closing
 * after a pick is left to the caller.
 */
import { type ReactNode, useState } from 'react'
import { anyContains } from '@/core/anyContains'
import { isFoundBy } from '@/core/people'
import type { Channel } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Dialog, DialogContent, DialogDescription, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { useServiceList } from '@/ui/lists/useServiceList'
import { SearchInput } from '@/ui/SearchInput'
import { standingName } from '../../standingName'
import { useTranslation } from '../texts'
import type { Target } from './overwriteRules'
import { TargetIcon } from './TargetIcon'

/**
 * The channel is needed only for its colony id, which decides whose roles are offered.
 */
type AddTargetDialogProps = { channel: Channel; isOpen: boolean; onClose(): void; onPick(target: Target): void }

/**
 * Takes out isOpen and onClose and hands the rest, channel and onPick, on to the list. onClose is
 * called for whatever change Dialog reports, without a look at the new value, so it must only ever
 * close.
 */
export function AddTargetDialog({ isOpen, onClose, ...props }: AddTargetDialogProps) {
  const { t } = useTranslation()
  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle>{t('Tambahkan Peran atau Anggota')}</DialogTitle>
          <DialogDescription>{t('Pilih peran atau anggota untuk membuat hak akses khusus di channel ini.')}</DialogDescription>
        </DialogHeader>
        <Targets {...props} />
      </DialogContent>
    </Dialog>
  )
}

/** Lives as long as the dialog is open: the next one begins with an empty search. */
function Targets({ channel, onPick }: Pick<AddTargetDialogProps, 'channel' | 'onPick'>) {
  const { t } = useTranslation()
  const { members } = useWhereabouts()
  const [search, setSearch] = useState('')
  const { colonyId = '' } = channel
  // The colony id is given twice, to the list and to the request within it, and both must name the
  // same colony.
  const roles = useServiceList(colonyId, () => coloniesApi.loadRoles(colonyId))
  // Roles are matched by name alone, against the search without its outer spaces: " mod " looks
  // for "mod".
  const foundRoles = roles.list.filter(({ name }) => anyContains([name], search.trim()))
  const foundMembers = members.filter((member) => isFoundBy(search, member))
  // Counts both lists together, so the message appears only if neither has a match: 0 roles and 2
  // members make 2, and the members are shown. A search of nothing but spaces trims to an empty
  // one and doesn't count as failed.
  const isEmpty = search.trim() !== '' && foundRoles.length + foundMembers.length === 0
  return (
    <>
      <div className="mt-4 flex shrink-0">
        <SearchInput autoFocus placeholder={t('Cari peran atau anggota')} value={search} onChange={setSearch} />
      </div>
      <div className="-mx-2 mt-3 h-96 min-h-0 overflow-y-auto">
        {isEmpty && <p className="px-2 py-8 text-center text-sm text-quiet">{t('Tidak ada peran atau anggota yang cocok.')}</p>}
        {!isEmpty && (roles.list.length === 0 || foundRoles.length > 0) && <Heading text={t('Peran Colony')} />}
        {roles.list.length === 0 && !search && (
          <EmptyList arrival={roles.arrival} onRetry={roles.refetch}>
            <p className="px-2 py-1 text-sm text-quiet">{t('Colony ini belum punya peran sendiri.')}</p>
          </EmptyList>
        )}
        <LongList items={foundRoles}>
          {({ id, name, color, permissions }) => (
            <Row
              target={{ id, type: 'role', name }}
              icon={<TargetIcon type="role" name={name} color={color} />}
              detail={t('{{count}} izin', { count: permissions.length })}
              onPick={onPick}
            />
          )}
        </LongList>
        {foundMembers.length > 0 && <Heading text={t('Members')} />}
        <LongList items={foundMembers}>
          {({ id, name, avatar, role = 'member' }) => (
            <Row
              target={{ id, type: 'member', name }}
              icon={<TargetIcon type="member" name={name} avatar={avatar} />}
              detail={standingName(role, t)}
              onPick={onPick}
            />
          )}
        </LongList>
      </div>
    </>
  )
}

/**
 * The heading that comes first in the scrolling area drops its top padding; a later one keeps it
 * as a gap to the rows above.
 */
const Heading = ({ text }: { text: string }) => <h3 className="px-2 pt-3 pb-1 text-xs font-semibold text-quiet first:pt-0">{text}</h3>

/**
 * The detail arrives translated: the number of permissions for a role, the standing for a member.
 */
type RowProps = { target: Target; icon: ReactNode; detail: string; onPick(target: Target): void }

/**
 * Hands back the whole target, not just its id, because a new rule is made from its id, type and
 * name. A long name is cut off, while the detail keeps its width.
 */
const Row = ({ target, icon, detail, onPick }: RowProps) => (
  <li>
    <button
      type="button"
      className="flex h-9 w-full items-center gap-2.5 rounded-md px-2 text-left text-sm -outline-offset-2 transition-colors hover:bg-hover active:bg-press pointer-coarse:h-11"
      onClick={() => onPick(target)}
    >
      {icon}
      <span className="min-w-0 flex-1 truncate font-medium">{target.name}</span>
      <span className="shrink-0 text-xs text-quiet tabular-nums">{detail}</span>
    </button>
  </li>
)
