/*
 * The choices offered by the channel overview form, as plain data. The numeric lists are turned
 * into strings for the selects and back again on choosing. The form's fallbacks for a channel
 * without these settings, 0 seconds, 4320 minutes and "default", are each among the entries, so
 * the controls have something to show for them.
 */
import type { KnownText } from '@/core/KnownText'
import type { ChannelRecord } from '@/core/records'

/** Seconds between two messages of one person. */
export const slowmodeOptions = [
  { label: 'Off', value: 0 },
  { label: '5s', value: 5 },
  { label: '10s', value: 10 },
  { label: '15s', value: 15 },
  { label: '30s', value: 30 },
  { label: '1m', value: 60 },
  { label: '2m', value: 120 },
  { label: '5m', value: 300 },
  { label: '10m', value: 600 },
  { label: '15m', value: 900 },
  { label: '30m', value: 1800 },
  { label: '1h', value: 3600 },
  { label: '2h', value: 7200 },
  { label: '6h', value: 21_600 },
]

/** Minutes after which a silent thread leaves the list. */
export const autoArchiveOptions = [
  { label: '1 Hour', value: 60 },
  { label: '24 Hours', value: 1440 },
  { label: '3 Days', value: 4320 },
  { label: '1 Week', value: 10_080 },
]

/**
 * The labels are shown as they stand, without translation. `chooseKind` looks a choice up by
 * `value`, so a kind missing here can't be selected.
 */
export const channelTypeOptions: { value: ChannelRecord['type']; label: string }[] = [
  { value: 'text', label: '# Text Channel' },
  { value: 'voice', label: '🔊 Voice Channel' },
  { value: 'forum', label: '💬 Forum Channel' },
  { value: 'announcement', label: '📢 Announcement Channel' },
  { value: 'stage', label: '🎙️ Stage Channel' },
  { value: 'kanban', label: '📋 Kanban Board' },
]

/**
 * Titles and hints are `KnownText` because the form passes both through `t`. The value "default"
 * also decides whether the form's section counts as changed from the usual: every other value
 * marks it as kept.
 */
export const visibilityOptions: { value: ChannelRecord['contentVisibility']; title: KnownText; hint: KnownText }[] = [
  { value: 'default', title: 'Default', hint: 'Channel content is always visible.' },
  {
    value: 'spoiler',
    title: 'Spoiler Channel',
    hint: 'Mark this channel as containing spoilers, so that plot twists, heavy topics, or other sensitive discussions are hidden until users choose to view.',
  },
  {
    value: 'nsfw',
    title: 'Age-Restricted Channel',
    hint: 'Users will need to confirm they are of over the legal age to view in the content in this channel. Age-restricted channels are exempt from the explicit content filter.',
  },
]
