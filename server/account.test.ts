// @vitest-environment node
import { expect, test } from 'vitest'
import { oneTimeCode } from './secrets'
import { startColony, startTestService } from './testService'

const service = await startTestService()

test('a one-time code is the one that authenticator apps show', () => {
  expect(oneTimeCode('GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ', 59_000)).toBe('287082') // from RFC 6238
})

test('two-factor codes are checked, and the secret is told once', async () => {
  const [ani] = await service.people('Ani Kunci')
  const { secret } = (await ani.ask('POST', '/v1/users/me/2fa/setup', { account: 'ani' })).body
  expect(secret).toMatch(/^[A-Z2-7]{16}$/)
  expect(await ani.ask('POST', '/v1/users/me/2fa/enable', { code: '000000', secret: 'A' })).toMatchObject({ status: 422 })
  const enabled = await ani.ask('POST', '/v1/users/me/2fa/enable', { code: oneTimeCode(secret) })
  expect(enabled.body.backupCodes).toHaveLength(8)
  for (const code of enabled.body.backupCodes) expect(code).toMatch(/^[A-HJ-NP-Z2-9]{4}-[A-HJ-NP-Z2-9]{4}$/)
  expect((await ani.ask('GET', '/v1/users/me/2fa/status')).body).toMatchObject({ isEnabled: true, backupCodesRemaining: 8 })
  for (const path of ['/v1/users/me', '/v1/users/me/profile', '/v1/users/me/settings', '/v1/users/me/2fa/status']) {
    expect(JSON.stringify((await ani.ask('GET', path)).body)).not.toContain(secret)
  }
})

test('a password is asked for once there is one', async () => {
  const [ani] = await service.people('Ani Sandi')
  const change = (body: object) => ani.ask('POST', '/v1/users/me/password', body)
  expect(await change({ newPassword: '12345' })).toMatchObject({ status: 422 })
  expect(await change({ newPassword: 'rahasia' })).toMatchObject({ status: 200 })
  expect(await change({ oldPassword: 'salah', newPassword: 'lainnya' })).toMatchObject({ status: 403 })
  expect(await ani.ask('PATCH', '/v1/users/me/email', { email: 'ani@contoh.test' })).toMatchObject({ status: 403 })
  expect(await ani.ask('DELETE', '/v1/users/me')).toMatchObject({ status: 403 })
  const moved = await ani.ask('PATCH', '/v1/users/me/email', { email: 'ani@contoh.test', password: 'rahasia' })
  expect(moved.body).toEqual({ email: 'ani@contoh.test' })
  expect((await ani.ask('GET', '/v1/users/me')).body).toMatchObject({ email: 'ani@contoh.test', emailVerified: false })
})

test('an ended session is over at once, socket included; the others go on', async () => {
  const signIn = async () => (await service.nobody.ask('POST', '/v1/authn/dev/login', { id: 'usr_dev_agent_1' })).body.token
  const [first, second] = [service.person(await signIn()), service.person(await signIn())]
  const { socket } = await second.listen()
  const sessions = (await first.ask('GET', '/v1/users/me/sessions')).body
  expect(sessions.map((session: { isCurrent: boolean }) => session.isCurrent)).toEqual([true, false])
  await first.ask('POST', '/v1/users/me/sessions/revoke-others', {})
  await expect.poll(() => socket.connected).toBe(false)
  expect(await second.ask('GET', '/v1/users/me')).toMatchObject({ status: 401 })
  expect(await first.ask('GET', '/v1/users/me')).toMatchObject({ status: 200 })
})

test('whoever leaves for good passes on their colonies; their words stay, their name goes', async () => {
  const [ani, budi] = await service.people('Ani Pergi', 'Budi Tinggal')
  const { colonyId, channelId } = await startColony(ani, budi)
  const alone = await startColony(ani)
  await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Sampai jumpa' })
  await ani.ask('DELETE', '/v1/users/me')
  expect(await ani.ask('GET', '/v1/users/me')).toMatchObject({ status: 401 })
  expect((await budi.ask('GET', '/v1/colony/colonies')).body).toMatchObject([{ id: colonyId, role: 'owner', membersCount: 1 }])
  expect((await budi.ask('GET', '/v1/colony/colonies/discover')).body).not.toContainEqual(expect.objectContaining({ id: alone.colonyId }))
  const messages = (await budi.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body
  expect(messages).toMatchObject([{ content: 'Sampai jumpa', senderName: 'Akun dihapus', senderEmail: '' }])
})
