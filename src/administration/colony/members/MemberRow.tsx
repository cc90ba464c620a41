/*
 * Draws one member as a row of the grid whose columns the list head shares: tick, person, two
 * dates, role and actions. The row decides nothing about rights. It shows a menu only for what the
 * caller passes in, so a missing callback or list means that the action isn't offered. The menu
 * entries are components of their own, which React doesn't run until RowMenu first renders its
 * children.
 */
import { Ban, Check, Crown, Ellipsis, Pencil, Plus, UserX } from 'lucide-react'
import type { Person } from '@/core/records'
import { entryOf } from '@/core/shapes'
import { DropdownMenuItem, DropdownMenuSeparator } from '@/ui/DropdownMenu'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Tag } from '@/ui/Tag'
import { showDate } from '@/ui/translation/dates'
import { standingName } from '../../standingName'
import { useTranslation } from '../texts'
import { memberColumns, wideCell } from './memberColumns'
import { RowMenu } from './RowMenu'
import { type Selection, SelectionTick } from './Selection'

/**
 * The optional props carry the permissions: leave one out to hide its control. For standings that
 * means undefined, since an empty array still counts as given and would show the plus button.
 */
type MemberRowProps = {
  member: Person
  isSelf: boolean
  selection: Selection
  /** Of their role. */
  color?: string
  /** What the signed-in person can make of this member, when anything. */
  standings?: string[]
  /**
   * Gets the standing just as it is written in standings, whatever its case.
   */
  onChooseRole(role: string): void
  onRename?(): void
  onKick?(): void
  onBan?(): void
}

/**
 * Colours of the role label for the three built-in roles that stand out. Other roles have no entry
 * here and keep the plain background set in the row.
 */
const looks: Record<string, string> = {
  owner: 'bg-warn-tint text-warn-text',
  admin: 'bg-danger-tint text-danger-text',
  moderator: 'bg-tint text-link',
}

export function MemberRow(props: MemberRowProps) {
  const { member, isSelf, selection, color, standings, onChooseRole, onRename, onKick, onBan } = props
  const { t } = useTranslation()
  // A member without a role is treated as 'member' here; RoleChoices gets the raw member.role and
  // applies the same default itself, so both must change together.
  const { id, name, username, avatar, avatarDecoration, status, role = 'member', joinedAt, createdAt } = member
  // The children must keep the order and number of the columns in memberColumns. The two date
  // cells carry wideCell and vanish on a narrow page, where the grid has four columns instead of
  // six. A date for which showDate gives nothing becomes a dash, so the cell is never blank.
  return (
    <li className={`${memberColumns} lazy-13`}>
      <SelectionTick selection={selection} id={id} label={`${t('Pilih')} ${name}`} />
      <div className="flex min-w-0 items-center gap-2.5">
        <UserAvatar name={name} imageUrl={avatar} size={34} status={status ?? 'offline'} showStatus decoration={avatarDecoration} />
        <div className="min-w-0">
          <p className="flex items-center gap-1.5 text-sm font-medium">
            <span title={name} className="truncate">
              {name}
            </span>
            {role === 'owner' && <Crown role="img" aria-label={t('Owner')} className="size-3.5 shrink-0 text-warn-text" />}
            {isSelf && <Tag className="bg-tint text-link">{t('Anda')}</Tag>}
          </p>
          {username && <p className="truncate text-xs text-quiet">@{username}</p>}
        </div>
      </div>
      <span className={`${wideCell} text-xs text-quiet tabular-nums`}>{showDate(joinedAt, 'D MMM YYYY', t) || '-'}</span>
      <span className={`${wideCell} text-xs text-quiet tabular-nums`}>{showDate(createdAt, 'D MMM YYYY', t) || '-'}</span>
      <div className="flex min-w-0 items-center gap-1">
        <span
          className={mergeClassNames(
            'inline-flex h-5.5 min-w-0 items-center gap-1.5 rounded-full bg-press px-2 text-xs font-medium max-sm:max-w-24',
            entryOf(looks, role),
          )}
        >
          <span aria-hidden className="size-2 shrink-0 rounded-full bg-current" style={{ backgroundColor: color }} />
          <span className="truncate">{standingName(role, t)}</span>
        </span>
        {standings && (
          <RowMenu icon={Plus} label={`${t('Ubah peran')}: ${name}`} size="icon-xs">
            <RoleChoices role={member.role} standings={standings} onChoose={onChooseRole} />
          </RowMenu>
        )}
      </div>
      {(onRename || onKick || onBan) && (
        <RowMenu icon={Ellipsis} label={`${t('Actions')}: ${name}`}>
          <Actions {...{ name, onRename, onKick, onBan }} />
        </RowMenu>
      )}
    </li>
  )
}

type RoleChoicesProps = { role: string | undefined; standings: string[]; onChoose(role: string): void }

/**
 * Lists what the member can be made, with a tick at their present role. Case is ignored in that
 * comparison, so a role stored as 'Admin' still ticks 'admin'. The standings serve as React keys,
 * so each should occur once.
 */
function RoleChoices({ role = 'member', standings, onChoose }: RoleChoicesProps) {
  const { t } = useTranslation()
  return standings.map((standing) => (
    <DropdownMenuItem key={standing} onSelect={() => onChoose(standing)}>
      <span className="min-w-0 flex-1 truncate">{standingName(standing, t)}</span>
      {standing.toLowerCase() === role.toLowerCase() && <Check aria-label={t('Dipilih')} className="size-4" />}
    </DropdownMenuItem>
  ))
}

function Actions({ name, onRename, onKick, onBan }: Pick<MemberRowProps, 'onRename' | 'onKick' | 'onBan'> & { name: string }) {
  const { t } = useTranslation()
  // The separator needs something on both sides: with onRename alone, or without it, no line is
  // drawn. The caller opens this menu only when at least one of the three callbacks is there.
  return (
    <>
      {onRename && (
        <DropdownMenuItem onSelect={onRename}>
          <Pencil aria-hidden />
          {t('Change Nickname')}
        </DropdownMenuItem>
      )}
      {onRename && (onKick || onBan) && <DropdownMenuSeparator />}
      {onKick && (
        <DropdownMenuItem onSelect={onKick}>
          <UserX aria-hidden />
          {t('Kick {{name}}', { name })}
        </DropdownMenuItem>
      )}
      {onBan && (
        <DropdownMenuItem variant="destructive" onSelect={onBan}>
          <Ban aria-hidden />
          {t('Ban {{name}}', { name })}
        </DropdownMenuItem>
      )}
    </>
  )
}
