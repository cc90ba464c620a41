/*
 * Shows who is in a group conversation and lets the reader write to one of them, add a friend or
 * leave. The list is worked out anew on each render from the channel, the known people and the
 * friends; the same list decides who counts as already in the group for the dialog that adds
 * friends. The only state kept here is which of the two dialogs is open. Changes to the group are
 * handed to the caller through callbacks, so the list changes once new props arrive.
 */
import { DoorOpen, MessageCircle, Shield, UserPlus, X } from 'lucide-react'
import { useState } from 'react'
import type { Channel, CurrentUser, Person } from '@/core/records'
import { Button } from '@/ui/Button'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { InviteToGroupDialog } from '../dialogs/InviteToGroupDialog'
import { useTranslation } from '../texts'
import { listGroupPeople } from './listGroupPeople'
import { PanelHead } from './PanelHead'
import { PeopleLooks, PersonName } from './PeopleLooks'

type GroupDmMembersPanelProps = {
  channel: Channel
  /** The reader's friends: those whom they can add. */
  members: Person[]
  /** Everybody who is known from anywhere: names and faces for people who are no friends. */
  knownPeople?: Person[]
  /**
   * While this is null no row is marked as the reader's own, so each row can offer a private
   * conversation.
   */
  currentUser: CurrentUser | null
  onAddMember(userId: string): void
  onLeaveGroup(channelId: string): void
  /**
   * Without it the rows have no button for writing.
   */
  onStartDM?(person: Person): void
  onClose?(): void
}

/**
 * Stands in when knownPeople is left out, so that there is always a list to spread.
 */
const nobody: Person[] = []

export function GroupDmMembersPanel({ channel, members, knownPeople = nobody, currentUser, ...actions }: GroupDmMembersPanelProps) {
  const { onAddMember, onLeaveGroup, onStartDM, onClose } = actions
  const { t } = useTranslation()
  const [isAddOpen, setIsAddOpen] = useState(false)
  const [isLeaveOpen, setIsLeaveOpen] = useState(false)
  // Friends and known people are joined, since somebody in the group may be in either list, in
  // both or in neither.
  const people = listGroupPeople(channel, [...knownPeople, ...members], currentUser)
  // With a missing or empty ownerId the first person listed gets the owner's mark; in an empty
  // list nobody does.
  const ownerId = channel.ownerId || people[0]?.id
  // The reader is added separately, so that they count as in the group even if the list should
  // lack them. Without a reader this adds undefined, which equals no person's id.
  const inGroup = new Set([...people.map(({ id }) => id), currentUser?.id])
  // Leaving takes two steps: the button in the footer only opens the question, and this runs once
  // it is confirmed. The dialog is closed before the caller hears of it.
  const leave = () => {
    setIsLeaveOpen(false)
    onLeaveGroup(channel.id)
  }
  return (
    <aside className="flex h-full min-h-0 flex-col" aria-label={t('Anggota Grup')}>
      <PanelHead title={t('Anggota Grup')} count={people.length}>
        {onClose && <IconButton icon={X} label={t('Tutup')} onClick={onClose} />}
      </PanelHead>
      <div className="min-h-0 flex-1 overflow-y-auto p-2 pb-[var(--under-call,.5rem)]">
        <Button type="button" variant="outline" className="mb-2 w-full border-dashed" onClick={() => setIsAddOpen(true)}>
          <UserPlus aria-hidden />
          {t('Tambah Teman')}
        </Button>
        <PeopleLooks people={people}>
          <ul>
            {people.map((person) => (
              <GroupPersonRow
                key={person.id}
                person={person}
                isOwner={person.id === ownerId}
                isMe={person.id === currentUser?.id}
                onStartDM={onStartDM}
              />
            ))}
          </ul>
        </PeopleLooks>
      </div>
      <footer className="shrink-0 border-t border-line p-2">
        <Button type="button" variant="ghost" className="w-full text-danger-text hover:bg-danger-tint" onClick={() => setIsLeaveOpen(true)}>
          <DoorOpen aria-hidden />
          {t('Tinggalkan Grup')}
        </Button>
      </footer>
      <InviteToGroupDialog
        open={isAddOpen}
        onOpenChange={setIsAddOpen}
        title={t('Tambah Teman ke Grup')}
        friends={members}
        memberIds={inGroup}
        onAdd={onAddMember}
      />
      <ConfirmDialog
        open={isLeaveOpen}
        onClose={() => setIsLeaveOpen(false)}
        title={t('Tinggalkan Grup')}
        description={t('Apakah Anda yakin ingin meninggalkan grup ini? Anda tidak bisa lagi membaca pesannya, juga yang lama.')}
        confirmLabel={t('Tinggalkan')}
        onConfirm={leave}
      />
    </aside>
  )
}

type GroupPersonRowProps = { person: Person; isOwner: boolean; isMe: boolean; onStartDM?(person: Person): void }

/**
 * The second line of a row shows one thing only: the owner's mark first, then the custom status,
 * the username and at last the plain word for a member. An owner's custom status is therefore not
 * seen here. The button for writing shows on hover or keyboard focus, and stays visible on touch
 * screens, where nothing can hover.
 */
function GroupPersonRow({ person, isOwner, isMe, onStartDM }: GroupPersonRowProps) {
  const { t } = useTranslation()
  const { id, name, avatar, status, customStatus, username, avatarDecoration } = person
  return (
    <li data-row="member" className="group flex h-10.5 items-center gap-2.5 rounded-lg px-2 hover:bg-hover pointer-coarse:h-11">
      <UserAvatar name={name} imageUrl={avatar} size={28} status={status} showStatus decoration={avatarDecoration} />
      <div className="min-w-0 flex-1">
        <p className="truncate text-sm/4.5 font-medium">
          <PersonName personId={id}>{name}</PersonName>
          {isMe && <span className="font-normal text-quiet"> ({t('Anda')})</span>}
        </p>
        <p className="flex items-center gap-1 text-xs/4 text-quiet">
          {isOwner && <Shield aria-hidden className="size-3 shrink-0 text-warn-text" strokeWidth={2.25} />}
          <span className="truncate">{isOwner ? t('Pemilik') : customStatus || username || t('Anggota')}</span>
        </p>
      </div>
      {!isMe && onStartDM && (
        <IconButton
          icon={MessageCircle}
          label={t('Kirim Pesan DM Pribadi')}
          className="size-7 opacity-0 group-hover:opacity-100 focus-visible:opacity-100 pointer-coarse:opacity-100"
          onClick={() => onStartDM(person)}
        />
      )}
    </li>
  )
}
