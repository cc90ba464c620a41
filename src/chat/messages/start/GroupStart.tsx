/*
 * Shows the head of a group conversation: its name and picture, a button that opens the invite
 * dialog and, where the caller can edit channels, a second one that hands the channel back to it.
 * Whether the dialog is open is kept here, and button and dialog change it through the same
 * setter. The friends are passed on unfiltered, together with the ids of those already in the
 * group.
 */
import { Pencil, UserPlus } from 'lucide-react'
import { useState } from 'react'
import type { Channel, CurrentUser, Person } from '@/core/records'
import { Button } from '@/ui/Button'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { InviteToGroupDialog } from '../../dialogs/InviteToGroupDialog'
import { useTranslation } from '../../texts'
import { Welcome } from './Welcome'

type GroupStartProps = {
  channel: Channel
  friends: Person[]
  currentUser?: CurrentUser | null
  onOpenEditChannel?(channel: Channel): void
  onAddMemberToGroup?(userId: string): void
}

export function GroupStart({ channel, friends, currentUser, onOpenEditChannel, onAddMemberToGroup }: GroupStartProps) {
  const { t } = useTranslation()
  const [isInviteOpen, setInviteOpen] = useState(false)
  // `dmUserIds` may be missing, hence the empty list. The set keeps a repeated id once: ['u1',
  // 'u2'] with the reader 'u1' gives two ids. Without a reader it also holds undefined.
  const inGroup = new Set([...(channel.dmUserIds ?? []), currentUser?.id])
  return (
    <>
      <Welcome
        title={channel.name}
        face={<UserAvatar name={channel.name} imageUrl={channel.avatar} size={80} />}
        text={
          <>
            {t('Welcome to the beginning of the')} <strong className="text-foreground">{channel.name}</strong> {t('group')}.
          </>
        }
      >
        <Button type="button" size="sm" onClick={() => setInviteOpen(true)}>
          <UserPlus aria-hidden />
          {t('Invite to Group DM')}
        </Button>
        {onOpenEditChannel && (
          <Button type="button" variant="secondary" size="sm" onClick={() => onOpenEditChannel(channel)}>
            <Pencil aria-hidden />
            {t('Edit Group')}
          </Button>
        )}
      </Welcome>
      <InviteToGroupDialog
        open={isInviteOpen}
        onOpenChange={setInviteOpen}
        friends={friends}
        memberIds={inGroup}
        onAdd={onAddMemberToGroup}
      />
    </>
  )
}
