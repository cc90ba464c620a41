import type {
  CallLogEntry,
  CategoryMute,
  Channel,
  ChannelNotification,
  Colony,
  Friend,
  GroupChange,
  ListChange,
  Member,
  Message,
  MessageChange,
  Notification,
  Thread,
  ThreadMessage,
  Unsent,
} from './records'
import type { VoiceSettings } from './VoiceSettings'

/** A record written here became another: no `was` when it is new, no `now` when it is gone. */
export type Delivered<T> = { was?: T; now?: T }

/** What programs beside the page, such as an extension of the browser, may ask of it. Nobody here announces these. */
type AskedFromOutside = {
  quorvane_switch_hub: string
  'quorvane:close-all-modals': undefined
  quorvane_toggle_mobile_channels: undefined
  quorvane_ai_preset_prompt: string
}

/** What the page tells such programs. Nobody here listens to these. */
type ToldOutside = {
  quorvane_active_colony_changed: string
  quorvane_active_hub_changed: string
  quorvane_hubs_changed: undefined
  quorvane_channels_changed: undefined
  quorvane_mark_category_read: { categoryId: string }
  quorvane_category_muted: CategoryMute
}

/** Every signal between components that share no props: name -> detail. */
interface WindowEvents extends AskedFromOutside, ToldOutside {
  quorvane_switch_colony: string
  /** With the code of an invite or a template, which is filled in. */
  quorvane_open_create_colony: { code: string } | undefined
  quorvane_open_add_friend: undefined
  /** Into the open colony. */
  quorvane_open_invite: undefined
  /** What outside tools need to post into this channel, else into the open one. */
  quorvane_open_bot_webhook: { channelId?: string } | undefined
  'quorvane:navigate-home': string | undefined
  quorvane_close_mobile_channels: undefined
  quorvane_too_many_uploads: undefined
  quorvane_activity_close: { channelId?: string } | undefined
  quorvane_friends_updated: Friend[]
  quorvane_colonies_changed: undefined
  quorvane_colony_deleted: { colonyId: string }
  /** The open colony is gone, or this person is no longer in it. */
  quorvane_colony_lost: { colonyId: string; name: string }
  quorvane_channel_deleted: { channelId: string }
  quorvane_channel_muted: ChannelNotification
  /** The colony whose categories have changed. */
  quorvane_categories_changed: string
  quorvane_server_invites_changed: undefined
  quorvane_notification_updated: undefined
  quorvane_settings_changed: undefined
  /** The own profile, as this device keeps it. */
  quorvane_profile_changed: undefined
  /** As what the signed-in person wants to be seen from now on. */
  quorvane_presence_change: Member['status']
  quorvane_voice_settings_changed: VoiceSettings
  /** What waits of the changes of lists has become another, or the copy of a list kept here. */
  quorvane_lists_changed: undefined
  /** The service has it now. */
  quorvane_card_changed: ListChange
  /** Ids of notifications that have just been read, in whichever list. */
  quorvane_notifications_read: string[]
  quorvane_jump_to_channel: Pick<Notification, 'colonyId' | 'channelId' | 'messageId' | 'threadId'>
  quorvane_call_logged: CallLogEntry
  quorvane_calls_seen: undefined
  /** `colonyId`: the call was in a colony's channel, which `peerId` names. */
  quorvane_start_call: { peerId: string; peerName: string; isVideo: boolean; colonyId?: string }
  quorvane_open_auth_dialog: { title?: string; desc?: string } | undefined
  quorvane_open_user_settings: { section?: string } | undefined
  quorvane_logout: undefined
  /** The service may be back: what waits goes out now. */
  quorvane_outbox_sends: undefined
  /** The Dew that somebody has now; without it, it is to be asked for. */
  quorvane_balance_changed: { dew: number } | undefined
  quorvane_launch_standalone: { appId: string }
  quorvane_launch_activity: { appId: string; channelId: string; mode: string }
  quorvane_navigate_view: string
  quorvane_app_icon_changed: { icon?: string }
  quorvane_app_icon_preview: { icon?: string }
  quorvane_color_theme_applied: { themeId: string; isPreview: boolean }
  /** The service no longer knows the stored token. */
  quorvane_session_refused: undefined
  /** The list of the open conversation puts this message's row into the page, before the announcement returns. */
  quorvane_message_wanted: string
  quorvane_group_delivery: Delivered<Channel & Unsent>
  /** The service refuses a change of who is in a group. */
  quorvane_group_change_refused: GroupChange & Unsent
  quorvane_colony_delivery: Delivered<Colony>
  quorvane_channel_delivery: Delivered<Channel>
  quorvane_message_delivery: Delivered<Message>
  /** Why what was asked or written in a form has come to nothing, where the form has closed meanwhile. */
  quorvane_refused_unseen: string
  /** The service refuses a change that had waited. */
  quorvane_message_change_refused: MessageChange & Unsent
  quorvane_thread_delivery: Delivered<Thread>
  quorvane_thread_message_delivery: Delivered<ThreadMessage>
}

type Name = keyof WindowEvents
type Optional = { [N in Name]: undefined extends WindowEvents[N] ? N : never }[Name]

export function announce<N extends Optional>(name: N, detail?: WindowEvents[N]): void
export function announce<N extends Name>(name: N, detail: WindowEvents[N]): void
export function announce(name: Name, detail?: unknown): void {
  if (typeof window !== 'undefined') window.dispatchEvent(new CustomEvent(name, { detail }))
}

/** Listens until the answered function is called: fit for an effect's return value. */
export function listen<N extends Name>(name: N, handle: (detail: WindowEvents[N]) => void): () => void {
  const onEvent = (event: Event) => handle((event as CustomEvent).detail ?? undefined)
  window.addEventListener(name, onEvent)
  return () => window.removeEventListener(name, onEvent)
}

/** For what stands in the common storage: it may also have changed in another tab. */
export function listenInAllTabs(name: Name, onChange: () => void): () => void {
  const stop = listen(name, onChange)
  window.addEventListener('storage', onChange)
  return () => {
    stop()
    window.removeEventListener('storage', onChange)
  }
}
