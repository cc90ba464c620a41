/*
 * Draws the bar above a conversation from what its parent hands in; the open states, the search
 * text and the pins are held there. `kindOf` first settles the kind of conversation, and the tools
 * follow from it: settings, threads and notifications for a colony, calls for the others once
 * there is a channel. Pins and members appear for each kind, while the search depends on whether
 * the channel shows messages.
 */
import { Settings, User, Users } from 'lucide-react'
import type { ComponentProps, ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import { useOwnRights } from '@/core/ownRights'
import type { Channel } from '@/core/records'
import { showsMessages } from '@/core/services/resolveChannelKind'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { CollapsibleSearchInput } from '@/ui/page/CollapsibleSearchInput'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import { BREAKPOINTS, SPACING } from '@/ui/tokens'
import { type ConversationKind, conversationKind } from '../messages/conversationKind'
import { useTranslation } from '../texts'
import { CallTools } from './CallTools'
import { ChannelNotificationMenu } from './ChannelNotificationMenu'
import { ChannelTitle } from './ChannelTitle'
import { HeaderTool, toolSize } from './HeaderTool'
import { PinnedMessagesPopover } from './PinnedMessagesPopover'

/**
 * Both are read off the components, so the props passed through here follow theirs.
 */
type NotificationMenuProps = ComponentProps<typeof ChannelNotificationMenu>
type PinnedProps = ComponentProps<typeof PinnedMessagesPopover>

export type ChannelHeaderProps = {
  /**
   * Absent when there is no channel to show; the bar is still drawn.
   */
  activeChannel?: Channel
  /** Takes the place of the channel's own name: the other person of a direct conversation. */
  channelDisplayName?: string
  /**
   * Makes a header without a channel count as a direct conversation instead of a colony.
   */
  isHome?: boolean
  onOpenMobileChannels?(): void
  onOpenEditChannel?(channel: Channel): void
  isNotificationDropdownOpen?: boolean
  setIsNotificationDropdownOpen?(isOpen: boolean): void
  channelNotification: NotificationMenuProps['channelNotification']
  onUpdateNotification: NotificationMenuProps['onUpdateNotification']
  isPinnedPopoverOpen: boolean
  setIsPinnedPopoverOpen(isOpen: boolean): void
  pinnedMessages: PinnedProps['pinnedMessages']
  arePinsKnown: boolean
  onJumpToMessage(messageId: string): void
  onTogglePin(messageId: string): void
  /** The way to the channel's threads. */
  threadsMenu?: ReactNode
  /**
   * Applies from `BREAKPOINTS.TABLET` upwards; in a narrower window the members open through
   * `onOpenMobileMembers`.
   */
  showMemberList: boolean
  setShowMemberList(isShown: boolean): void
  onOpenMobileMembers(): void
  searchQuery: string
  setSearchQuery(query: string): void
}

/** Where the reader is, and the tools of the conversation. */
export function ChannelHeader({
  activeChannel: channel,
  channelDisplayName,
  isHome = false,
  onOpenEditChannel,
  ...props
}: ChannelHeaderProps) {
  const { t } = useTranslation()
  // Asked for 'pin' below: without that right the popover gets no `onTogglePin`.
  const may = useOwnRights()
  const kind = kindOf(channel, isHome)
  // An empty display name is kept by `??` and does not give way to the channel's own. The title
  // then reads as if there were no channel, and the search field loses the name from its
  // placeholder.
  const name = channelDisplayName ?? channel?.name
  // Shared by the title and the settings button. It is undefined unless a colony's channel and a
  // handler are both there, and then the button is left out and the title has nothing to open.
  const openSettings = kind === 'colony' && channel && onOpenEditChannel ? () => onOpenEditChannel(channel) : undefined
  return (
    <header className={mergeClassNames('@container flex h-12 shrink-0 items-center border-b border-line lg:gap-0.5', SPACING.HORIZONTAL)}>
      <SidebarToggleButton onClick={props.onOpenMobileChannels} className={toolSize} />
      <ChannelTitle channel={channel} kind={kind} title={name || t('Belum ada channel')} onOpen={openSettings} />
      {openSettings && <HeaderTool icon={Settings} label={t('Pengaturan Channel')} onClick={openSettings} />}
      {kind !== 'colony' && channel && <CallTools channelId={channel.id} />}
      {kind === 'colony' && props.threadsMenu}
      {kind === 'colony' && (
        <ChannelNotificationMenu
          key={channel?.id}
          open={props.isNotificationDropdownOpen}
          onOpenChange={props.setIsNotificationDropdownOpen}
          channelNotification={props.channelNotification}
          onUpdateNotification={props.onUpdateNotification}
        />
      )}
      <PinnedMessagesPopover
        isOpen={props.isPinnedPopoverOpen}
        onOpenChange={props.setIsPinnedPopoverOpen}
        pinnedMessages={props.pinnedMessages}
        arePinsKnown={props.arePinsKnown}
        onJumpToMessage={props.onJumpToMessage}
        onTogglePin={may('pin', channel) ? props.onTogglePin : undefined}
      />
      <MembersTool {...props} kind={kind} />
      {showsMessages(channel) && (
        <CollapsibleSearchInput
          value={props.searchQuery}
          onChange={props.setSearchQuery}
          placeholder={name ? t('Search {{name}}', { name }) : t('Search')}
          inputWidth="w-32 transition-[width] duration-160 focus-within:w-52 @2xl:w-52 @2xl:focus-within:w-64"
          className="lg:ml-1.5 lg:min-w-10 lg:shrink [&>button]:size-10 md:[&>button]:size-9 [&>button>svg]:size-4.5"
        />
      )}
    </header>
  )
}

/**
 * Without a channel the kind is 'colony', and at home 'colony' becomes 'direct'. So no channel
 * gives 'direct' at home and 'colony' elsewhere, while a group remains a group in both places.
 */
function kindOf(channel: Channel | undefined, isHome: boolean): ConversationKind {
  const kind = channel ? conversationKind(channel) : 'colony'
  return isHome && kind === 'colony' ? 'direct' : kind
}

/**
 * The label tells what a click will do, so 'hide' is used while the list is shown. `Record`
 * demands both texts for each kind: a new `ConversationKind` does not compile until it has them
 * here.
 */
const memberLabels: Record<ConversationKind, { show: KnownText; hide: KnownText }> = {
  group: { show: 'Tampilkan Anggota Grup', hide: 'Sembunyikan Anggota Grup' },
  direct: { show: 'Tampilkan Profil Pengguna', hide: 'Sembunyikan Profil Pengguna' },
  colony: { show: 'Tampilkan Daftar Anggota', hide: 'Sembunyikan Daftar Anggota' },
}

/**
 * Picked from the header's own props, because the header spreads those into `MembersTool`.
 */
type MembersToolProps = Pick<ChannelHeaderProps, 'showMemberList' | 'setShowMemberList' | 'onOpenMobileMembers'> & {
  kind: ConversationKind
}

function MembersTool({ kind, showMemberList, setShowMemberList, onOpenMobileMembers }: MembersToolProps) {
  const { t } = useTranslation()
  const toggle = () => {
    // The width is read at the click, so no listener for resizing is needed. In a narrow window
    // `showMemberList` stays as it is, and the wide layout finds it unchanged later.
    if (window.innerWidth < BREAKPOINTS.TABLET) onOpenMobileMembers()
    else setShowMemberList(!showMemberList)
  }
  return (
    <HeaderTool
      icon={kind === 'direct' ? User : Users}
      label={t(memberLabels[kind][showMemberList ? 'hide' : 'show'])}
      isActive={showMemberList}
      onClick={toggle}
    />
  )
}
