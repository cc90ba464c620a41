import type { Page } from '@playwright/test'
import { expect, outside, test } from './fixtures'

async function openSettings(page: Page, colony: string): Promise<void> {
  await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: colony }).click()
  await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()
}

const section = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Pengaturan Colony' }).getByRole('button', { name, exact: true })

test('an owner changes profile, tag and onboarding, and nothing unsaved is left behind', async ({ arrive, service }) => {
  const ratna = await arrive('Ratna Uji', outside)
  const { body: colony } = await service.ask(ratna.account, 'POST', '/v1/colony/colonies', { name: 'Ruang Baca', isPublic: false })
  await service.ask(ratna.account, 'POST', '/v1/colony/channels', { name: 'rak-buku', type: 'text', colonyId: colony.id })
  const { page } = ratna
  await page.goto(`${service.origin}/channels/${colony.id}`)

  await openSettings(page, 'Ruang Baca')
  await page.getByRole('textbox', { name: 'Nama' }).fill('Ruang Baca Malam')
  await page.getByRole('button', { name: 'Biru laut' }).click()
  await section(page, 'Tag Colony').click()
  await page.getByRole('textbox', { name: 'Nama Colony Tag' }).fill('b-uku')
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  // The profile is not saved yet, so it is shown instead of closing.
  await expect(page.getByRole('textbox', { name: 'Nama' })).toHaveValue('Ruang Baca Malam')
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await openSettings(page, 'Ruang Baca Malam')
  await section(page, 'Onboarding').click()
  await page.getByRole('button', { name: 'Atur Konfigurasi' }).click()
  await page.getByRole('switch', { name: 'Aktifkan Onboarding Anggota' }).click()
  await page.getByRole('textbox', { name: 'Pesan Sambutan Admin' }).fill('Selamat datang, ambil teh dulu.')
  await page.getByRole('button', { name: 'Simpan Konfigurasi' }).click()
  await expect(page.getByRole('dialog', { name: 'Konfigurasi Onboarding Colony' })).toHaveCount(0)
  await expect(page.getByText('Onboarding Aktif')).toBeVisible()

  const { body: mine } = await service.ask(ratna.account, 'GET', '/v1/colony/colonies')
  const kept = mine.find(({ id }: { id: string }) => id === colony.id)
  expect(kept).toMatchObject({ name: 'Ruang Baca Malam', serverTag: { name: 'BUKU' }, onboarding: { enabled: true } })
})

test('a new member is greeted, and does not get in where the colony is run', async ({ arrive, service }) => {
  const ratna = await service.account('Ratna Uji')
  const { body: colony } = await service.ask(ratna, 'POST', '/v1/colony/colonies', { name: 'Ruang Baca', isPublic: false })
  await service.ask(ratna, 'POST', '/v1/colony/channels', { name: 'rak-buku', type: 'text', colonyId: colony.id })
  const onboarding = { enabled: true, welcomeMessage: 'Selamat datang, ambil teh dulu.', rules: ['Sopan'], requireRulesAgreement: true }
  await service.ask(ratna, 'PUT', `/v1/colony/colonies/${colony.id}/onboarding`, onboarding)

  const { page } = await arrive('Galih Uji', { at: `/messages?invite=${colony.inviteCode}` })
  const greeting = page.getByRole('dialog', { name: 'Ruang Baca' })
  await expect(greeting.getByText('Selamat datang, ambil teh dulu.')).toBeVisible()
  await greeting.getByRole('checkbox').click()
  await greeting.getByRole('button', { name: 'Mulai Menjelajah Saluran' }).click()
  await expect(greeting).toHaveCount(0)
  await page.reload()

  await openSettings(page, 'Ruang Baca')
  await expect(section(page, 'Wawasan Colony')).toBeVisible()
  for (const name of ['SSO & Domain', 'Onboarding', 'Templat Colony']) await expect(section(page, name)).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Tinggalkan Colony' })).toBeVisible()
  await page.getByRole('textbox', { name: 'Nama' }).fill('Ruang Galih')
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  await expect(page.getByRole('alert')).toBeVisible()
  await expect(page.getByRole('textbox', { name: 'Nama' })).toHaveValue('Ruang Galih')
  await page.getByRole('button', { name: 'Tutup' }).click()
  await expect(page.getByRole('button', { name: 'Ruang Baca' }).first()).toBeVisible()
})

test('a new employee comes by their address into the channel meant for them; each domain is verified for itself', async ({
  open,
  service,
}) => {
  const ratna = await service.account('Ratna Uji')
  const { body: colony } = await service.ask(ratna, 'POST', '/v1/colony/colonies', { name: 'Kantor Pusat', isPublic: false })
  for (const name of ['umum', 'karyawan-baru']) {
    await service.ask(ratna, 'POST', '/v1/colony/channels', { name, type: 'text', colonyId: colony.id })
  }
  const page = await open(ratna, { at: `/channels/${colony.id}` })
  await openSettings(page, 'Kantor Pusat')
  await section(page, 'SSO & Domain').click()
  const typed = page.getByRole('textbox', { name: 'Domain Email Perusahaan yang Diizinkan' })
  for (const domain of ['quorvane.test', 'cabang.invalid']) {
    await typed.fill(domain)
    await typed.press('Enter')
  }
  await page.getByRole('button', { name: 'Verifikasi DNS Sekarang: quorvane.test' }).click()
  await expect(page.getByRole('button', { name: 'Domain Sudah Terverifikasi: quorvane.test' })).toBeDisabled()
  await page.getByRole('button', { name: 'Verifikasi DNS Sekarang: cabang.invalid' }).click()
  await expect(page.getByRole('alert')).toContainText('cabang.invalid')
  await page.getByRole('combobox', { name: 'Saluran Onboarding Karyawan Pertama Kali' }).click()
  await page.getByRole('option', { name: '#karyawan-baru' }).click()
  await page.getByRole('button', { name: 'Simpan Perubahan Enterprise' }).click()
  await expect(page.getByText('berhasil disimpan').first()).toBeVisible()

  const guest = await open(null)
  await guest.getByRole('button', { name: 'Login', exact: true }).click()
  await guest.getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await guest.getByRole('textbox', { name: 'Nama kamu' }).fill('Galih Karyawan')
  await guest.keyboard.press('Enter')
  await expect(guest.getByRole('heading', { name: 'karyawan-baru', exact: true })).toBeVisible()
  await service.ask(ratna, 'DELETE', `/v1/colony/colonies/${colony.id}`) // the people of other tests have the same domain
})

test('a colony is deleted only after a second yes', async ({ arrive, service }) => {
  const { page, account } = await arrive('Wulan Uji', outside)
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Malam Gim', isPublic: false })
  const colonyIds = async () => {
    const { body } = await service.ask(account, 'GET', '/v1/colony/colonies')
    return body.map(({ id }: { id: string }) => id)
  }
  await page.goto(`${service.origin}/channels/${colony.id}`)
  for (const answer of ['Batal', 'Hapus Colony']) {
    await openSettings(page, 'Malam Gim')
    await page.getByRole('button', { name: 'Hapus Colony' }).click()
    const question = page.getByRole('dialog', { name: 'Hapus Colony?' })
    await expect(question).toBeVisible()
    expect(await colonyIds()).toContain(colony.id)
    await question.getByRole('button', { name: answer, exact: true }).click()
    await expect(question).toHaveCount(0)
  }
  await expect.poll(colonyIds).not.toContain(colony.id)
})
