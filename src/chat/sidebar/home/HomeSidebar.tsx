/*
 * Draws the sidebar of a person's own space: search on top, then the pages, then direct and group
 * conversations. HomeSidebar has listConversations turn channels and people into rows and passes
 * them on with its own props to Conversations, which adds call counts and the question before a
 * group is left, and draws a ConversationRow for each. The open channel and page belong to the
 * parent and change through its setters. The one state kept here is the id of the group whose
 * leaving waits for an answer.
 */
import { Phone, Plus, Search, Users, X } from 'lucide-react'
import { useState } from 'react'
import { useCall } from '@/calls/useCall'
import type { Channel, CurrentUser, Person } from '@/core/records'
import { Button } from '@/ui/Button'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { IconButton } from '@/ui/IconButton'
import { CollapseSidebarButton } from '@/ui/page/CollapseSidebarButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../../texts'
import { CountBadge, LiveBadge } from '../SidebarBadges'
import { rowAction, SidebarRow } from '../SidebarRow'
import { HomeNavigation, type HomePage } from './HomeNavigation'
import { listConversations, type ShownConversation } from './listConversations'

export type HomeSidebarProps = {
  currentUser: CurrentUser | null
  /**
   * The empty text means that no channel is open. Any other value outranks homeView, so no page is
   * marked while a conversation is open.
   */
  activeChannelId: string
  setActiveChannelId(id: string): void
  /**
   * Null counts as the friends page when no channel is open.
   */
  homeView: string | null
  setHomeView(view: HomePage): void
  messageRequestsCount?: number
  /**
   * Nothing but the length is used, as the number on the friends badge, so the shape of the
   * entries doesn't matter here.
   */
  friendRequests?: unknown[]
  setFriendsTab?(tab: 'all'): void
  /**
   * Direct and group conversations come mixed in this one list; listConversations tells them
   * apart.
   */
  dmChannels: Channel[]
  /** That there are none says nothing yet. */
  isAwaitingChannels?: boolean
  people: Person[]
  /** Called after every choice: the drawer closes with it. */
  onItemClick?(): void
  /**
   * For a direct conversation this is called at once, for a group after the person has confirmed.
   */
  onCloseDM(channelId: string): void
  onOpenDmSearch(): void
  /**
   * Without it the plus button opens the search for conversations instead.
   */
  onOpenCreateGroupDm?(): void
  /**
   * Without it there is no button to collapse the sidebar.
   */
  onToggleCollapseSidebar?(): void
}

/** The sidebar of one's own space: its pages, and the conversations. */
export function HomeSidebar(props: HomeSidebarProps) {
  const { currentUser, activeChannelId, homeView, onOpenDmSearch, onToggleCollapseSidebar } = props
  const { t } = useTranslation()

  // The channel has to be cleared along with choosing the page: if 'c1' stayed active, activePage
  // would be null and the chosen page would not be marked.
  const openPage = (page: HomePage) => {
    props.setActiveChannelId('')
    props.setHomeView(page)
    props.onItemClick?.()
  }
  return (
    <aside aria-label={t('Pesan Langsung')} className="flex min-h-0 flex-1 flex-col">
      <header className="flex h-12 shrink-0 items-center gap-1 pr-2 pl-1">
        <button
          type="button"
          onClick={onOpenDmSearch}
          className="relative ml-1 flex h-8 min-w-0 flex-1 touch-target items-center gap-2 rounded-lg border border-line bg-field px-2.5 text-left text-[0.8125rem] text-quiet transition-colors hover:border-border pointer-coarse:h-9"
        >
          <Search aria-hidden className="size-3.5 shrink-0" />
          <span className="truncate">{t('Cari atau mulai percakapan...')}</span>
        </button>
        {onToggleCollapseSidebar && <CollapseSidebarButton onClick={onToggleCollapseSidebar} />}
      </header>
      <div className="min-h-0 flex-1 overflow-y-auto mask-b-from-[calc(100%-1.5rem)] pt-1 pr-2 pb-6 pl-1">
        <HomeNavigation
          activePage={activeChannelId ? null : (homeView ?? 'friends')}
          badges={{ friends: props.friendRequests?.length, 'message-requests': props.messageRequestsCount }}
          onOpen={openPage}
        />
        <header className="mt-2.5 flex h-8 items-center justify-between pr-0.75 pl-2 text-xs font-semibold text-quiet lg:h-7">
          <h2>{t('Pesan Langsung')}</h2>
          <Tooltip label={t('Mulai percakapan atau grup')} delay={150}>
            <IconButton
              icon={Plus}
              label={t('Mulai percakapan atau grup')}
              title={undefined}
              size="icon-xs"
              iconClassName="size-3.75"
              onClick={props.onOpenCreateGroupDm ?? onOpenDmSearch}
            />
          </Tooltip>
        </header>
        <Conversations
          {...props}
          conversations={currentUser ? listConversations(props.dmChannels, props.people, currentUser) : []}
          onOpenFriends={() => {
            // The friends page may have been left on another tab; this brings it back to the full
            // list before the page opens.
            props.setFriendsTab?.('all')
            openPage('friends')
          }}
        />
      </div>
    </aside>
  )
}

/**
 * The rows come ready-made beside the raw props, so Conversations never reads dmChannels or people
 * itself.
 */
type ConversationsProps = HomeSidebarProps & { conversations: ShownConversation[]; onOpenFriends(): void }

function Conversations({ conversations, onOpenFriends, onCloseDM, ...props }: ConversationsProps) {
  const { t } = useTranslation()
  // Counts are looked up by conversation id; an id without an entry is taken as 0, which hides the
  // call badge.
  const { activeCallCounts } = useCall()
  // The empty text means that no group is about to be left. The dialog's open state is derived
  // from it, so the two can't disagree.
  const [leavingId, setLeavingId] = useState('')

  const open = (id: string) => {
    props.setActiveChannelId(id)
    props.onItemClick?.()
  }
  // Clearing the state first doesn't lose the id: leavingId is a constant of this render, and the
  // setter changes it for the next one. With 'gdm-1' waiting, the dialog closes and onCloseDM
  // still gets 'gdm-1'.
  const leave = () => {
    setLeavingId('')
    onCloseDM(leavingId)
  }
  // This is also the case while currentUser is null. During loading just the sentence that there
  // are none is held back; the button to the friends page stays.
  if (conversations.length === 0) {
    return (
      <div className="px-2 py-1 text-xs text-quiet">
        {!props.isAwaitingChannels && <p>{t('Belum ada pesan langsung.')}</p>}
        <Button variant="link" size="xs" className="-ml-2 pointer-coarse:h-11" onClick={onOpenFriends}>
          {t('Buka Halaman Teman →')}
        </Button>
      </div>
    )
  }
  return (
    <>
      <ul className="space-y-px">
        {conversations.map((conversation) => (
          <ConversationRow
            key={conversation.id}
            conversation={conversation}
            isActive={conversation.id === props.activeChannelId}
            peopleInCall={activeCallCounts[conversation.id] ?? 0}
            onOpen={() => open(conversation.id)}
            onClose={() => (conversation.people === undefined ? onCloseDM(conversation.id) : setLeavingId(conversation.id))}
          />
        ))}
      </ul>
      <ConfirmDialog
        open={leavingId !== ''}
        onClose={() => setLeavingId('')}
        title={t('Tinggalkan Grup')}
        description={t('Apakah Anda yakin ingin meninggalkan grup ini? Anda tidak bisa lagi membaca pesannya, juga yang lama.')}
        confirmLabel={t('Tinggalkan')}
        onConfirm={leave}
      />
    </>
  )
}

type ConversationRowProps = {
  conversation: ShownConversation
  isActive: boolean
  /**
   * At 0 the row shows no call badge.
   */
  peopleInCall: number
  onOpen(): void
  /**
   * The row calls this for both kinds; whether a confirmation comes first is decided in
   * Conversations.
   */
  onClose(): void
}

function ConversationRow({ conversation, isActive, peopleInCall, onOpen, onClose }: ConversationRowProps) {
  const { t } = useTranslation()
  const { picture, status, people, username, unreadCount } = conversation
  // An empty name means nobody knows it, so a translated general word takes its place in the row
  // and for the avatar.
  const name = conversation.name || t('Pengguna')
  // Compared with undefined, not tested for truth: a group whose member count is 0 is still a
  // group. It then keeps the group icon and the label for leaving, and merely shows no number.
  const isGroup = people !== undefined
  return (
    <li>
      <SidebarRow
        icon={
          isGroup ? (
            <span className="grid size-5 shrink-0 place-items-center rounded-full bg-tint text-link">
              <Users aria-hidden className="size-3" strokeWidth={2.25} />
            </span>
          ) : (
            <UserAvatar
              name={name}
              imageUrl={picture}
              size={20}
              status={status}
              showStatus
              className="[--face-ring:var(--sidebar-background)] **:data-[slot=presence-dot]:size-2"
            />
          )
        }
        name={name}
        isActive={isActive}
        isUnread={unreadCount > 0}
        mark={
          isGroup
            ? people > 0 && (
                <span
                  role="img"
                  aria-label={t('{{count}} anggota', { count: people })}
                  className="shrink-0 text-xs font-normal text-quiet tabular-nums"
                >
                  {people}
                </span>
              )
            : username && <span className="max-w-1/2 shrink-0 truncate text-xs font-normal text-quiet">{`@${username}`}</span>
        }
        badge={
          <>
            {peopleInCall > 0 && (
              <LiveBadge icon={Phone} text={String(peopleInCall)} label={t('{{count}} orang di panggilan', { count: peopleInCall })} />
            )}
            <CountBadge count={unreadCount} label="{{count}} pesan baru" />
          </>
        }
        actions={<IconButton icon={X} label={t(isGroup ? 'Tinggalkan Grup' : 'Tutup Percakapan')} {...rowAction} onClick={onClose} />}
        onClick={onOpen}
      />
    </li>
  )
}
