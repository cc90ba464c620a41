/*
 * Checks the pure functions that turn typed or stored colony settings into usable values: domains,
 * category tags, template codes and engagement settings. Nothing is rendered and no service is
 * called. Most cases are tables in which each row is one input with its expected result.
 */
import { expect, test } from 'vitest'
import type { Channel, Colony } from '@/core/records'
import { engagementOf } from './engagement/engagementFields'
import { domainIn } from './sso/ssoFields'
import { withCategoryTag } from './tag/tagFields'
import { templateCodeOf } from './template/templateFields'

/**
 * A list at its limit: one more tag gives 'full', while a tag already in it gives 'listed', so
 * being a duplicate outweighs the lack of room.
 */
const eight = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h']

test.each([
  [' Ratna@Kantor.Example ', 'kantor.example'],
  ['https://www.kantor.example/tim?x=1', 'kantor.example'],
  ['www.kantor.example', 'kantor.example'],
  ['a@https://www.kantor.example/x@y', 'kantor.example'],
  ['kantor', 'kantor'],
])('%s names the domain %s', (typed, domain) => expect(domainIn(typed)).toBe(domain))

// A tag loses its spaces and its # and is put in lower case before it is compared, so 'MUSIK'
// meets 'musik'. If nothing is left, the list comes back unchanged and is not an error.
test.each([
  [['musik'], ' #Kopi ', ['musik', 'kopi']],
  [['musik'], 'MUSIK', 'listed'],
  [eight, 'h', 'listed'],
  [eight, 'i', 'full'],
  [['musik'], ' # ', ['musik']],
])('to %j, %s gives %j', (tags, typed, result) => expect(withCategoryTag(tags, typed)).toEqual(result))

test('a template keeps its code, and nobody guesses the one of a new template', () => {
  const colony = { id: 'hub_1798765432100_k3x9q', name: 'Kebun' }
  const templateSettings = { name: '', description: '', code: 'tpl-lama', lastSyncedAt: '' }
  expect(templateCodeOf({ ...colony, templateSettings })).toBe('tpl-lama')
  expect(templateCodeOf(colony)).toMatch(/^tpl-\w{10}$/)
  // Two calls for the same colony must differ, which rules out a code derived from its id or name.
  expect(templateCodeOf(colony)).not.toBe(templateCodeOf(colony))
})

test('engagement settings that were never stored, or stored as nothing, are the usual ones', () => {
  const voice: Channel = { id: 'v', name: 'Suara', type: 'voice' }
  const text: Channel = { id: 't', name: 'umum', type: 'text' }
  // null and 0 are not the same as false: the null switch becomes true and the timeout of 0
  // becomes 300, but the stored false survives. The type doesn't allow such a record, hence the
  // cast through unknown below.
  const colony = { id: 'k', name: 'K', engagementSettings: { sendSetupTips: null, replyWelcomeSticker: false, afkTimeout: 0 } }
  expect(engagementOf(colony as unknown as Colony, [voice, text])).toEqual({
    sendWelcomeMessage: true,
    replyWelcomeSticker: false,
    sendSetupTips: true,
    systemChannelId: 't',
    activityFeedEnabled: true,
    defaultNotifications: 'all',
    afkChannelId: null,
    afkTimeout: 300,
    widgetEnabled: false,
  })
})

// A forum or voice channel can't take the messages, so 'f' and 'v' fall back to the first text
// channel, 'u'. An id that isn't in the list is kept for a member, who may simply not see it, but
// replaced for an owner, who sees all channels.
test.each([
  ['t', 't', 'member'],
  ['f', 'u', 'member'],
  ['v', 'u', 'member'],
  ['unseen', 'unseen', 'member'],
  ['gone', 'u', 'owner'],
  ['', 'u', 'member'],
] as const)('with the channel "%s" stored, system messages go to "%s" for a colony’s %s', (systemChannelId, shown, role) => {
  // 'u' stands before 't', so the row that keeps 't' can't pass merely by falling back to the
  // first text channel.
  const types: [string, Channel['type']][] = [['f', 'forum'], ['v', 'voice'], ['u', 'text'], ['t', 'text']] // biome-ignore format: a list
  const channels = types.map(([id, type]): Channel => ({ id, name: id, type }))
  const engagementSettings = { systemChannelId } as Colony['engagementSettings']
  expect(engagementOf({ id: 'k', name: 'K', role, engagementSettings }, channels).systemChannelId).toBe(shown)
  // With just the forum and the voice channel left and nothing stored, there is no channel to
  // name, and the result is an empty string.
  expect(engagementOf({ id: 'k', name: 'K' }, channels.slice(0, 2)).systemChannelId).toBe('')
})
