/*
 * Chooses what fills the place of the open conversation. With a channel it hands messages, rights
 * and handlers to the scroller, along with a start that depends on the kind of conversation;
 * without one it explains why there is none. Rights come from context and are asked for the
 * channel at hand, so its own overwrites count. The messages in the props may be filtered, and
 * only the empty line compares them with the unfiltered ones.
 */
import { CircleSlash, MessageCirclePlus } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { useOwnRights } from '@/core/ownRights'
import type { Channel, Colony, CurrentUser, Message, Person } from '@/core/records'
import { refusalReason } from '@/core/refusalReason'
import { coloniesApi } from '@/core/services/coloniesApi'
import { Button } from '@/ui/Button'
import { EmptyList } from '@/ui/lists/EmptyList'
import { EmptyState } from '@/ui/page/EmptyState'
import { Separator } from '@/ui/Separator'
import { useTranslation } from '../texts'
import type { ActivityPlace } from './attachments/ActivityInvitationCard'
import { conversationKind } from './conversationKind'
import { MessageScroller } from './list/MessageScroller'
import type { ItemActions } from './list/useSteadyActions'
import { ColonyStart } from './start/ColonyStart'
import { DirectStart } from './start/DirectStart'
import { GroupStart } from './start/GroupStart'
import { resolveDmPeer } from './start/resolveDmPeer'
import type { FriendsOfReader } from './start/usePeerActions'
import { useMessagesOf } from './useMessagesOf'

/**
 * These handlers may be new at each drawing. They go to the scroller as one object, and the rows
 * still don't redraw for them.
 */
export type MessageListProps = ItemActions &
  Pick<ActivityPlace, 'activeActivityAppId' | 'activeCallChannelId'> & {
    activeChannel?: Channel
    activeColony?: Colony
    /** Class names for the space at both sides. */
    channelPaddingClass?: string
    /** Oldest first, as a search has left them. */
    filteredMessages: Message[]
    currentUser?: CurrentUser | null
    onOpenCreateChannel(): void
    /** While nobody knows which channels there are. */
    onReloadChannels?: (() => void) | undefined
    onOpenEditChannel?(channel: Channel): void
    colonies?: Colony[]
    onAddMemberToGroup?(userId: string): void
    friends?: FriendsOfReader
    people?: Person[]
  }

/**
 * Shared defaults, so that a missing list is the same array at every drawing.
 */
const noColonies: Colony[] = []
const nobody: Person[] = []

/** The messages of the open channel, from its beginning to the newest. */
export function MessageList({ activeChannel, ...props }: MessageListProps) {
  const { activeColony, channelPaddingClass = 'px-1 lg:px-2', filteredMessages, colonies = noColonies, people = nobody } = props
  const { t } = useTranslation()
  // Gives back a function that answers for one right at a time, here always together with the
  // channel.
  const may = useOwnRights()
  // From here on a channel is certain. Its id is the scroller's key, so another channel mounts a
  // new scroller and no state of the previous conversation is carried over.
  if (!activeChannel) return <NoChannel {...props} />
  return (
    <MessageScroller
      key={activeChannel.id}
      channel={activeChannel}
      messages={filteredMessages}
      currentUser={props.currentUser}
      people={people}
      canManageMessages={may('manageMessages', activeChannel)}
      canReact={may('react', activeChannel)}
      canPin={may('pin', activeChannel)}
      activeActivityAppId={props.activeActivityAppId}
      activeCallChannelId={props.activeCallChannelId}
      actions={props}
      loss={activeColony?.delivery === 'refused' ? refusalReason(activeColony.refusal ?? '', t) : undefined}
      start={<Start {...props} colonies={colonies} people={people} channel={activeChannel} />}
      className={channelPaddingClass}
    />
  )
}

/**
 * The wrapper has already filled in channel, colonies and people, so they are required here.
 */
type StartProps = Omit<MessageListProps, 'activeChannel'> & { channel: Channel; colonies: Colony[]; people: Person[] }

function Start(props: StartProps) {
  const { channel, filteredMessages: messages, currentUser, friends, colonies, people } = props
  // Exactly one kind holds, so at most one of the three starts is drawn, above the separator and
  // the empty line.
  const kind = conversationKind(channel)
  // The list of friends may be missing altogether; group and direct starts then get an empty one.
  const allFriends = friends?.allFriends ?? []
  return (
    <>
      {kind === 'colony' && <ColonyStart channel={channel} onOpenEditChannel={props.onOpenEditChannel} />}
      {kind === 'group' && <GroupStart {...props} friends={allFriends} />}
      {kind === 'direct' && (
        <DirectStart
          key={channel.id}
          peer={resolveDmPeer({ channel, currentUser, friends: allFriends, people, messages })}
          colonies={colonies}
          friends={friends}
        />
      )}
      <Separator className="mx-2 w-auto" />
      {currentUser && messages.length === 0 && <EmptyLine channel={channel} />}
    </>
  )
}

/** Why no message stands here. */
function emptyText(isSearching: boolean, isInColony: boolean, mayWrite: boolean): KnownText {
  // The order matters. A search that finds nothing comes first, whatever the reader's rights; then
  // whoever may not write is told so without being asked to begin. Only the last two texts invite,
  // one for conversations outside a colony and one for its channels.
  if (isSearching) return 'Tidak ada pesan yang cocok dengan pencarian ini.'
  if (!mayWrite) return 'Belum ada pesan di channel ini.'
  if (!isInColony) return 'Belum ada pesan di percakapan ini. Jadilah yang pertama mengirim pesan!'
  return 'Belum ada pesan di channel ini. Jadilah yang pertama mengirim pesan!'
}

function EmptyLine({ channel }: { channel: Channel }) {
  const { t } = useTranslation()
  // The hook returns a function that is called at once. Only the question about the right depends
  // on the channel.
  const mayWrite = useOwnRights()('write', channel)
  // This line is drawn only when the filtered list is empty. If 30 messages are held for the
  // channel all the same, a search has hidden them. The text is also the paragraph's key, so a
  // different reason fades in afresh.
  const text = emptyText(useMessagesOf(channel.id).length > 0, conversationKind(channel) === 'colony', mayWrite)
  return (
    <p key={text} className="px-2 py-6 text-sm text-quiet transition-opacity delay-200 starting:opacity-0">
      {t(text)}
    </p>
  )
}

function NoChannel({ activeColony, onOpenCreateChannel, onReloadChannels }: Omit<MessageListProps, 'activeChannel'>) {
  const { t } = useTranslation()
  // Asked without a channel, since there is none to ask about.
  const mayCreate = useOwnRights()('manageChannels')
  // A refused colony goes first, because reloading its channels or creating one would be
  // pointless. Next comes a failed load, which offers a retry, and only then the plain empty
  // state.
  if (activeColony?.delivery === 'refused') return <NoColony colony={activeColony} />
  if (onReloadChannels) {
    return (
      <div className="m-auto">
        <EmptyList arrival="failed" onRetry={onReloadChannels}>
          {null}
        </EmptyList>
      </div>
    )
  }
  const isWaiting = activeColony?.delivery === 'waiting'
  // Shown to readers who may not create channels; those who may are invited to make the first one.
  const missing = t(isWaiting ? 'Channel colony ini muncul begitu koneksi kembali.' : 'Belum ada channel yang terbuka untukmu.')
  return (
    <EmptyState
      className="min-h-0 flex-1 overflow-y-auto"
      icon={<MessageCirclePlus aria-hidden />}
      title={t(isWaiting ? 'Menunggu koneksi' : 'Belum Ada Channel')}
      description={
        mayCreate
          ? t('Workspace ini belum memiliki channel. Buat channel pertama untuk mulai berkolaborasi dan berkomunikasi dengan tim.')
          : missing
      }
      action={
        mayCreate && (
          <Button type="button" onClick={onOpenCreateChannel}>
            {t('Buat Channel Baru')}
          </Button>
        )
      }
    />
  )
}

/** Founded or joined during an outage, and refused since. */
function NoColony({ colony }: { colony: Colony }) {
  // The reason comes from the colony's own refusal, and the button asks the service to leave that
  // colony. Its promise is deliberately not awaited.
  const { t } = useTranslation()
  return (
    <EmptyState
      className="min-h-0 flex-1 overflow-y-auto"
      icon={<CircleSlash aria-hidden />}
      title={t('Colony ini tidak jadi')}
      description={refusalReason(colony.refusal ?? '', t)}
      action={
        <Button type="button" variant="secondary" onClick={() => void coloniesApi.leaveColony(colony.id)}>
          {t('Hapus dari daftar')}
        </Button>
      }
    />
  )
}
