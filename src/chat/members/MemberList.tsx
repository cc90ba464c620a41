/*
 * Lists the members of a colony under the titles that groupMembers gives them, each as a row that
 * starts a conversation when clicked. The counts and the invite button also depend on the reader's
 * rights, which may still be awaited. PeopleLooks wraps all groups and receives the members and
 * roles, while PersonName in each row passes on only an id and the name. A row with a nameplate
 * gets extra layers between the artwork and its texts, to keep these readable.
 */
import { UserPlus, Users } from 'lucide-react'
import { useOwnRights } from '@/core/ownRights'
import type { Colony } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { isNameplate, NameplateBackground } from '@/ui/people/NameplateBackground'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { RoleBadge } from '../messages/RoleBadge'
import { useTranslation } from '../texts'
import { groupMembers, type ShownMember } from './groupMembers'
import { PanelHead } from './PanelHead'
import { PeopleLooks, PersonName } from './PeopleLooks'

type MemberListProps = {
  displayMembers: ShownMember[]
  /** Of the colony. */
  roles?: Colony['roles']
  /** Without it nobody can be invited from here. */
  onInviteClick?(): void
  /**
   * Receives the whole member, not just the id.
   */
  onStartDM(member: ShownMember): void
}

export function MemberList({ displayMembers, roles, onInviteClick, onStartDM }: MemberListProps) {
  const { t } = useTranslation()
  // Both a function that answers for one right and a holder of isAwaited. While that is set, the
  // counts in the head and beside the titles are left out, though the rows are drawn already.
  const may = useOwnRights()
  return (
    <aside className="flex h-full min-h-0 flex-col" aria-label={t('Anggota Colony')}>
      <PanelHead title={t('Anggota Colony')} count={may.isAwaited ? undefined : displayMembers.length}>
        {onInviteClick && may('invite') && <IconButton icon={UserPlus} label={t('Undang Anggota')} onClick={onInviteClick} />}
      </PanelHead>
      {displayMembers.length === 0 && <EmptyState compact icon={<Users aria-hidden />} title={t('Belum ada anggota')} />}
      <div className="min-h-0 flex-1 overflow-y-auto px-2 pt-1 pb-[var(--under-call,.25rem)]">
        <PeopleLooks people={displayMembers} roles={roles}>
          {groupMembers(displayMembers).map(({ title, members }) => (
            <section key={title}>
              <h3 className="mt-1.5 flex h-7 items-center justify-between px-2 text-xs font-semibold text-quiet">
                <span>{t(title)}</span>
                {!may.isAwaited && <span className="tabular-nums">{members.length}</span>}
              </h3>
              <ul>
                {members.map((member) => (
                  <li key={member.id} data-row="member" className="h-10.5 [content-visibility:auto] pointer-coarse:h-11">
                    <MemberRow member={member} onClick={() => onStartDM(member)} />
                  </li>
                ))}
              </ul>
            </section>
          ))}
        </PeopleLooks>
      </div>
    </aside>
  )
}

/**
 * The whole row is one button, so nothing inside it may be clickable by itself. With a nameplate
 * the hover colour gives way to the plate's own ground, and overflow is cut off so that the layers
 * keep to the rounded corners.
 */
function MemberRow({ member, onClick }: { member: ShownMember; onClick(): void }) {
  const { name, avatar, status, role, roleLabel, username, customStatus, avatarDecoration, nameplate } = member
  // Only offline members are dimmed; those who are idle or don't want to be disturbed look like
  // the others here.
  const isAway = status === 'offline'
  const details = [username && `@${username}`, customStatus].filter(Boolean)
  return (
    <button
      type="button"
      onClick={onClick}
      className={mergeClassNames(
        'relative flex size-full items-center gap-2.5 rounded-lg px-2 text-left -outline-offset-2',
        isNameplate(nameplate) ? 'overflow-hidden bg-plate *:text-shadow-none' : 'hover:bg-hover',
      )}
    >
      <NameplateBackground nameplateId={nameplate} className={artworkVeil} />
      <UserAvatar
        name={name}
        imageUrl={avatar}
        size={28}
        status={status}
        showStatus
        decoration={avatarDecoration}
        className={mergeClassNames(isAway && '[&>span:first-child]:opacity-55')}
      />
      <span className={mergeClassNames('relative min-w-0', isNameplate(nameplate) && calmGround)}>
        <span className="flex items-center gap-1.5">
          <span className={mergeClassNames('truncate text-sm/4.5 font-medium', isAway && 'text-quiet [--role-ground:var(--soft)]')}>
            <PersonName personId={member.id}>{name}</PersonName>
          </span>
          <span className="shrink-0 rounded-sm bg-(--plate) empty:hidden">
            <RoleBadge role={role} roleLabel={roleLabel} />
          </span>
        </span>
        {details.length > 0 && <span className="block truncate text-xs/4 text-quiet">{details.join(' · ')}</span>}
      </span>
    </button>
  )
}

/** Keeps the artwork back as far as the texts reach. Masks and blurred shadows would make a long list heavy. */
const artworkVeil = 'after:absolute after:inset-0 after:bg-[linear-gradient(to_right,var(--plate)_25%,transparent_60%)]'
/**
 * A soft patch behind the texts, for rows with a nameplate. It fades in over the first 2rem and
 * out over the last 4rem, and reaches 3rem past the texts on the right. "isolate" is needed
 * because of the negative z-index: it keeps the patch within this element's own stacking, behind
 * the texts.
 */
const calmGround =
  'isolate before:absolute before:-inset-y-2 before:left-0 before:-right-12 before:-z-10 before:bg-[linear-gradient(to_right,transparent,var(--plate)_2rem,var(--plate)_calc(100%-4rem),transparent)] before:opacity-85'
