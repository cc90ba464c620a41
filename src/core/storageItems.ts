import type {
  AiSession,
  AuthorizedApp,
  CallLogEntry,
  Category,
  CategoryMute,
  Channel,
  ChannelNotification,
  Colony,
  ConnectedAccount,
  FamilyLink,
  Friend,
  GroupChange,
  ListChange,
  Message,
  MessageChange,
  MessageRequest,
  Profile,
  Quest,
  RailFolder,
  RegisteredGame,
  Role,
  ServerInvitation,
  Thread,
  ThreadMessage,
  Unsent,
  UserSettings,
  Webhook,
} from './records'
import type { UnknownRecord } from './shapes'
import type { VoiceSettings } from './VoiceSettings'

/**
 * Everything that this browser keeps: key -> shape, default, whether it outlives a sign-out. A key marked `each` is
 * followed by "_" and an id. When somebody else signs in, all but what is `kept` goes; of `unsent` records those stay that
 * wait for their author. A `copy` can be had again, and goes when storage is full. A stored value of another shape reads as
 * the default, so that no old or broken record reaches a screen.
 */
export type Item<T> = {
  shape: 'text' | 'flag' | 'records' | 'texts' | 'list' | 'record'
  fallback: T
  each?: true
  kept?: true
  unsent?: true
  copy?: true
}

const text = (fallback = '', more: Partial<Item<string>> = {}): Item<string> => ({ shape: 'text', fallback, ...more })
const flag = (fallback: boolean, more: Partial<Item<boolean>> = {}): Item<boolean> => ({ shape: 'flag', fallback, ...more })
const records = <T>(more: Partial<Item<T[]>> = {}): Item<T[]> => ({ shape: 'records', fallback: [], ...more })
const texts = (more: Partial<Item<string[]>> = {}): Item<string[]> => ({ shape: 'texts', fallback: [], ...more })
/** Its entries are not mended here: whoever reads them does that. */
const list = (): Item<unknown[]> => ({ shape: 'list', fallback: [] })
const record = <T>(more: Partial<Item<T | null>> = {}): Item<T | null> => ({ shape: 'record', fallback: null, ...more })
/** Its id ends the key: so no tab writes over what another one has just put there. */
const unsent = <T>() => record<T & Unsent>({ each: true, unsent: true })

export const storageItems = {
  token: text(),
  ap_token: text(),
  projectId: text('default'),
  quorvane_current_user: record<UnknownRecord>(),
  /** Who was signed in last: what is kept here belongs to them also after their session has ended. */
  quorvane_last_user_id: text(),
  user: record<UnknownRecord>(),
  currentUser: record<UnknownRecord>(),

  quorvane_colony_colonies_v3: records<Colony>({ each: true, unsent: true }),
  quorvane_colony_channels_v3: records<Channel>({ unsent: true }),
  quorvane_colony_dm_channels_v3: records<Channel>(),
  /** What a channel was called before the service gave it the id that ends the key. */
  quorvane_made_id: text('', { each: true }),
  quorvane_unsent_groups: unsent<Channel>(),
  quorvane_unsent_group_members: unsent<GroupChange>(),
  quorvane_closed_dm_ids_v1: texts(),
  quorvane_colony_messages_v3: record<Record<string, Message[]>>(),
  quorvane_unsent_message_changes: unsent<MessageChange>(),
  quorvane_unsent_threads: unsent<Thread>(),
  quorvane_unsent_replies: unsent<ThreadMessage>(),
  quorvane_unbroken_until: record<Record<string, string>>(),
  quorvane_server_invitations_v1: records<ServerInvitation>(),
  quorvane_colony_roles_v3: records<Role>({ each: true }),
  colony_webhooks: records<Omit<Webhook, 'token' | 'url'>>({ each: true }),
  quorvane_message_requests: records<MessageRequest>(),
  quorvane_notif: record<ChannelNotification>({ each: true }),
  quorvane_threads: records<Thread>({ each: true, unsent: true }),
  quorvane_thread_msgs: records<ThreadMessage>({ each: true, unsent: true, copy: true }),
  quorvane_kanban: records<UnknownRecord>({ each: true }),
  quorvane_stage_chat_width: text(),
  quorvane_channels_sidebar_width: text(),
  quorvane_colony_categories_v1: records<Category>(),
  quorvane_deleted_categories_v1: texts(),
  quorvane_category_muted: record<CategoryMute>({ each: true }),
  quorvane_channel_unread: text('', { each: true }),
  quorvane_channel_last_read: text('', { each: true }),
  quorvane_onboarded: flag(false, { each: true }),
  quorvane_calls_seen_at: text(),
  quorvane_unsent_call_logs: unsent<CallLogEntry>(),
  /** Notifications that were read here; the service may not have heard of it. */
  quorvane_read_notifications: texts(),
  quorvane_friends: records<Friend>({ copy: true }),
  quorvane_blocked_users: texts(),

  quorvane_user_profile: record<Partial<Profile>>(),
  quorvane_user_presence: text('online'),
  /** Chosen, and not yet taken by the service. */
  quorvane_unsent_presence: text(),
  /** What one person here has noted about another: the key ends in both ids. */
  quorvane_user_note: text('', { each: true, kept: true }),
  quorvane_colony_profile: record<UnknownRecord>({ each: true }),
  quorvane_user_settings: record<UserSettings>(),
  quorvane_settled_settings: record<UserSettings>(),
  quorvane_unsent_settings: unsent<{ id: string; change: UserSettings }>(),
  quorvane_family_connections: records<FamilyLink>(),
  quorvane_family_tab_enabled: flag(true),
  quorvane_family_emails_enabled: flag(true),
  // What older versions kept here moves into the settings.
  quorvane_colony_folders: records<RailFolder>(),
  quorvane_friend_folders: records<RailFolder>(),
  quorvane_activity_sharing: record<{ [choice: string]: boolean }>(),
  quorvane_activity_colony_privacy_scope: text('all'),
  quorvane_activity_colony_privacy_map: record<{ [colonyId: string]: boolean }>(),
  quorvane_registered_games: records<RegisteredGame>(),
  quorvane_user_connections: records<ConnectedAccount>(),
  quorvane_authorized_apps: records<AuthorizedApp>(),
  quorvane_unsent_list_changes: unsent<ListChange>(),
  quorvane_e2ee_enabled: flag(true),
  quorvane_last_used_tab: text(),
  quorvane_app_icon: text(),

  quorvane_recent_apps: texts(),
  quorvane_community_quests: records<Quest>(),
  quorvane_claimed_quests: records<Quest>(),

  quorvane_ai_sessions_v1: list(),
  quorvane_active_ai_session_id: text(),
  quorvane_unsent_talks: unsent<AiSession>(),
  quorvane_ai_custom_artifact_width: text(),
  quorvane_ai_artifact_width: text(),
  quorvane_groq_api_key: text(),
  quorvane_groq_model: text('openai/gpt-oss-120b'),

  quorvane_rail_mode: text('', { kept: true }),
  quorvane_desktop_sidebar_collapsed: flag(false, { kept: true }),
  quorvane_theme: text('dark', { kept: true }),
  quorvane_color_theme: text('default_dark'),
  quorvane_locale: text('id', { kept: true }),
  quorvane_time_format: text('', { kept: true }),
  quorvane_voice_settings_v1: record<Partial<VoiceSettings>>({ kept: true }),
  quorvane_call_choices: record<UnknownRecord>({ kept: true }),
  /** Of the latest call in which somebody talks in this browser, in whichever tab. */
  quorvane_call_channel: text(),
  quorvane_microphone_muted: flag(false),
  quorvane_headphones_muted: flag(false),

  // Preferences written by older versions; nothing reads them, a sign-out leaves them alone.
  theme: text('', { kept: true }),
  'vite-ui-theme': text('', { kept: true }),
  locale: text('', { kept: true }),
  quorvane_language: text('', { kept: true }),
  i18nextLng: text('', { kept: true }),
  quorvane_voice_input_device: text('', { kept: true }),
  quorvane_voice_output_device: text('', { kept: true }),
} satisfies Record<string, Item<never> | Item<string> | Item<boolean> | Item<string[]> | Item<unknown[]> | Item<unknown>>
