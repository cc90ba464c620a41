/*
 * Checks the addresses that callLink, withVideo and shareAddresses build, with ids and codes that
 * need encoding and with values left empty.
 */
import { expect, test } from 'vitest'
import { callLink, withVideo } from './callLink'
import { shareAddresses } from './shareAddresses'

const { origin } = window.location

test('a link leads into the colony, the call, its activity and its video; each value is encoded once', () => {
  const colony = { id: 'hub 1', name: 'Pendaki', inviteCode: 'a&b' }
  const link = callLink({ id: 'lobi', colonyId: 'x' }, colony as never, 'watch-together')
  expect(link).toBe(`${origin}/channels/hub%201/lobi?invite=a%26b&activity=watch-together`)
  expect(withVideo(link, 'v 1')).toBe(`${link}&v=v+1`)
  // A video already in the link stays: the second call finds v and leaves it, so "one" outlasts
  // "two".
  expect(withVideo(withVideo(link, 'one'), 'two')).toBe(`${link}&v=one`)
  // With no colony and an empty colonyId the path falls back to the home colony, while invite
  // stays empty.
  expect(callLink({ id: 'lobi', colonyId: '' })).toBe(`${origin}/channels/quorvane/lobi?invite=`)

  const message = { link, whatsapp: `Ayo & ${link}`, telegram: 'Ayo' }
  expect(shareAddresses({ whatsapp: 'https://w.test', telegram: '' }, message)).toEqual([
    { name: 'WhatsApp', address: `https://w.test/send?text=${encodeURIComponent(`Ayo & ${link}`)}` },
  ])
})
