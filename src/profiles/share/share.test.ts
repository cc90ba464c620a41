/*
 * Checks the list of share targets, its search and the text that is posted, by calling the plain
 * functions without drawing the dialog.
 */
import { expect, test } from 'vitest'
import { buildDmChannelId } from '@/core/people'
import { findTargets, shareTargets } from './shareTargets'
import { shareText } from './shareText'

const dm = buildDmChannelId('ayu', 'bima')
const friend = (id: string, name: string) => ({ id, name, username: id, avatar: null, email: '', status: 'online' as const })

test('a friend stands there once, under the id of the conversation that both share, and a namesake under a username of their own', () => {
  const targets = shareTargets({
    ownId: 'ayu',
    colonies: [{ id: 'hub_1', name: 'Dapur Umum' }],
    channels: [
      { id: 'c1', name: 'resep', colonyId: 'hub_1', type: 'text' },
      { id: 'c2', name: 'suara', colonyId: 'hub_1', type: 'voice' },
      { id: dm, name: 'Bima Sakti', colonyId: 'quorvane', category: 'DIRECT MESSAGES', isDirectMessage: true, dmUserId: 'bima' },
    ],
    contacts: [friend('bima', 'Bima Sakti'), friend('sakti', 'Bima Sakti')],
    people: [
      { id: 'sakti', name: 'Bima Sakti', username: 'sakti' },
      { id: 'bima', name: 'Bima Sakti', username: 'bima_s' },
    ],
  })
  // The voice channel is gone. Bima's contact builds the same id as the existing conversation, so
  // he appears once, with the handle from `people` ('bima_s') and not the contact's ('bima'). The
  // other Bima Sakti has no conversation and gets a built id.
  expect(targets.map(({ id, subtitle }) => [id, subtitle])).toEqual([
    ['c1', 'Dapur Umum'],
    [dm, '@bima_s'],
    [buildDmChannelId('ayu', 'sakti'), '@sakti'],
  ])
  // Found through the colony's name, with the spaces trimmed and case ignored; 'resep' itself
  // doesn't contain the word.
  expect(findTargets(targets, ' umum ').map(({ id }) => id)).toEqual(['c1'])
})

test('the note stands above the link', () => {
  const profile = { id: 'usr_1', name: 'Ayu', username: 'ayu' }
  const link = `🔗 **Profil Ayu** (@ayu)\n${window.location.origin}/users/usr_1`
  expect(shareText(profile, '  ')).toBe(link)
  expect(shareText(profile, ' Halo ')).toBe(`Halo\n\n${link}`)
  // No id leads to `/users/me`, and an empty username takes its brackets along.
  expect(shareText({ name: 'Ayu', username: '' }, '')).toBe(`🔗 **Profil Ayu**\n${window.location.origin}/users/me`)
})
