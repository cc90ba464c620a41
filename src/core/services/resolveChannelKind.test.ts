/*
 * Pins the order in which resolveChannelKind decides: conversation, announcement flag, stored
 * type, then words in name and id.
 */
import { expect, test } from 'vitest'
import type { Channel } from '../records'
import { resolveChannelKind } from './resolveChannelKind'

// 'Backstage voices' contains both 'stage' and 'voice', and stage is looked for first. 'dashboard'
// becomes a board because words match anywhere in the text.
test.each<[Record<string, unknown> | undefined, string]>([
  [undefined, 'text'],
  [{ type: 'text', name: 'Voice actors' }, 'text'],
  [{ type: 'Voice', name: 'umum' }, 'voice'],
  [{ type: 'voice', isAnnouncement: true }, 'announcement'],
  [{ name: 'dashboard' }, 'kanban'],
  [{ name: 'Backstage voices' }, 'stage'],
  [{ name: 'umum', id: 'ch_diskusi' }, 'forum'],
  [{ type: 'lounge', name: 'Suara kita' }, 'voice'],
  [{ id: 'gdm-1-abcd', name: 'Board game night', isGroupDm: true }, 'text'],
  [{ id: 'dm-ayu-budi', name: 'Budi Suara' }, 'text'],
])('%j is a channel of kind %s', (channel, kind) => expect(resolveChannelKind(channel as Partial<Channel>)).toBe(kind))
