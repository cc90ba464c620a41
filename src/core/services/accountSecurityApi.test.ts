import { beforeEach, expect, test } from 'vitest'
import { deviceOf } from '../deviceOf'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { accountSecurityApi } from './accountSecurityApi'
import { isRefused } from './answers'

beforeEach(() => signIn())

const phone = { id: 's2', deviceName: 'Safari on iOS', browser: 'Safari', lastActive: 'Kemarin', isCurrent: false }
const here = { id: 's1', deviceName: 'Chrome on Linux', browser: 'Chrome', lastActive: 'Aktif sekarang', isCurrent: true }

test('without an answer only the own device is known, whatever the service has told before', async () => {
  const { replies } = fakeService({ 'GET /v1/users/me/sessions': [here, phone] })
  expect(await accountSecurityApi.getSessions()).toEqual([here, phone])
  delete replies['GET /v1/users/me/sessions']
  expect(await accountSecurityApi.revokeSession('s2')).toMatchObject({ success: false, isUnanswered: true })
  expect(await accountSecurityApi.getSessions()).toMatchObject([{ id: 'sess_current', isCurrent: true }])
})

test('what can’t be right is not even sent', async () => {
  const { sent } = fakeService()
  const answers = [
    await accountSecurityApi.enableTwoFactor('SECRET', '12345'),
    await accountSecurityApi.enableTwoFactor('SECRET', '12345a'),
    await accountSecurityApi.changePassword({ newPassword: '12345' }),
    await accountSecurityApi.updateEmail({ email: 'ayu@contoh' }),
  ]
  expect(answers.every(isRefused)).toBe(true)
  expect(sent).toEqual([])
})

test('only what was given is sent, and what the service refuses with is passed on', async () => {
  const { sent } = fakeService({ '*': refuse(403, 'Kata sandi ini salah.') })
  expect(await accountSecurityApi.deleteAccount('')).toMatchObject({ message: 'Kata sandi ini salah.' })
  await accountSecurityApi.deleteAccount('rahasia')
  await accountSecurityApi.changePassword({ oldPassword: '', newPassword: '123456' })
  await accountSecurityApi.updateEmail({ email: ' Ayu@Contoh.ID ' })
  await accountSecurityApi.enableTwoFactor('SECRET', '123 456')
  expect(sent.map(({ body }) => body)).toEqual([
    undefined,
    { password: 'rahasia' },
    { newPassword: '123456' },
    { email: 'ayu@contoh.id' },
    { secret: 'SECRET', code: '123456' },
  ])
})

test.each([
  ['Mozilla/5.0 (Windows NT 10.0) Chrome/120 Safari/537 Edg/120', 'Microsoft Edge on Windows', 'desktop'],
  ['Mozilla/5.0 (Linux; Android 14) Chrome/120 Mobile Safari/537', 'Chrome on Android', 'mobile'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) Version/17 Safari/604', 'Safari on iOS', 'mobile'],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 14) Version/17 Safari/605', 'Safari on macOS', 'desktop'],
  ['Mozilla/5.0 (X11; Linux x86_64) Firefox/120', 'Firefox on Linux', 'desktop'],
])('%s is %s', (userAgent, deviceName, deviceType) => expect(deviceOf(userAgent)).toMatchObject({ deviceName, deviceType }))
