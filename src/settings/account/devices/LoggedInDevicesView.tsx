/*
 * Lists the sessions of the account, split into the current one and the others, and signs out one
 * or all of the others after a question. Loading replaces the whole list, and the refresh button
 * asks for another load by raising a count. A sign-out button only sets whom the question is
 * about. The matching dialog then sends the request, and takeOut removes the rows and leaves a
 * note once it is done.
 */
import { CircleCheck, RotateCw } from 'lucide-react'
import { useState } from 'react'
import type { AccountSession } from '@/core/records'
import { accountSecurityApi, ownSessionId } from '@/core/services/accountSecurityApi'
import { occasionOf, useLoad } from '@/core/useLoad'
import { Button } from '@/ui/Button'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { Tag } from '@/ui/Tag'
import { BackButton } from '../../dialog/BackButton'
import { RequestDialog } from '../../dialog/RequestDialog'
import { DeviceRow } from './DeviceRow'
import { useTranslation } from './texts'

export function LoggedInDevicesView({ onBack }: { onBack(): void }) {
  const { t } = useTranslation()
  const [sessions, setSessions] = useState<AccountSession[]>([])
  // Part of the load's occasion: each refresh raises it, so that the occasion differs from the one
  // before.
  const [loadCount, setLoadCount] = useState(1)
  // Starts as true so that the first render, before any answer, says that it is loading and not
  // that there are no other devices.
  const [isLoading, setIsLoading] = useState(true)
  /** Whom a question is open about: one device, or all others. */
  const [asked, setAsked] = useState<AccountSession | 'others' | null>(null)
  const [note, setNote] = useState('')

  useLoad(occasionOf('devices', loadCount), async (isCurrent) => {
    setIsLoading(true)
    const answer = await accountSecurityApi.getSessions()
    // An answer to an overtaken load must change neither the list nor the loading state, which by
    // then belong to the newer load.
    if (!isCurrent()) return
    setSessions(answer)
    setIsLoading(false)
  })

  // Undefined until a list with a current session has arrived. During a refresh the old list
  // stays, and so does this row.
  const current = sessions.find(({ isCurrent }) => isCurrent)
  // Feeds the number in the heading, the rows, the number in the question and the rows removed
  // after signing out all others, so these agree within one render.
  const others = sessions.filter(({ isCurrent }) => !isCurrent)
  const close = () => setAsked(null)
  // Runs from onDone, after the request, and edits the list in place without loading it again. The
  // note stays until the next sign-out replaces it.
  const takeOut = (gone: AccountSession[], said: string) => {
    // Filters the list as it is now, since a refresh may have replaced it while the request ran.
    // Sessions are matched by id because a reload brings new objects: with a, b and c listed,
    // taking out b leaves a and c.
    setSessions((now) => now.filter(({ id }) => !gone.some((one) => one.id === id)))
    setNote(said)
  }

  // With no other sessions, three cases remain. While loading, a waiting text shows. When the
  // current session carries ownSessionId, the text says that the list could not be loaded, because
  // claiming that no other device is signed in would then be unfounded. Otherwise the empty box
  // says just that. Below, asked is compared with 'others' before its id or deviceName is read,
  // which also narrows its type to a session.
  return (
    <div className="max-w-3xl">
      <div className="flex flex-wrap items-center justify-between gap-2">
        <BackButton place={t('Logged-in Devices')} onBack={onBack} />
        <Button variant="ghost" size="sm" loading={isLoading} onClick={() => setLoadCount(loadCount + 1)}>
          {!isLoading && <RotateCw aria-hidden />}
          {t('Segarkan')}
        </Button>
      </div>
      <h3 className="mt-4 text-lg font-bold">{t('Perangkat yang Sedang Masuk')}</h3>
      <p className="mt-0.5 mb-6 max-w-prose text-sm text-pretty text-quiet">
        {t(
          'Berikut adalah daftar seluruh perangkat yang saat ini memiliki akses aktif ke akun Quorvane Anda. Periksa browser dan alamat IP-nya, dan keluarkan yang tidak Anda kenal.',
        )}
      </p>

      <SettingsGroup title={t('Sesi Saat Ini')}>
        {current ? (
          <ul>
            <DeviceRow session={current} badge={<Tag>{t('Perangkat Ini')}</Tag>}>
              <span className="flex items-center gap-1.5 text-xs text-ok-text max-sm:hidden">
                <CircleCheck aria-hidden className="size-4" />
                {t('Aktif')}
              </span>
            </DeviceRow>
          </ul>
        ) : (
          <p className="py-2.5 text-sm text-quiet">{t('Memuat detail sesi saat ini...')}</p>
        )}
      </SettingsGroup>

      <div className="h-5" />
      <SettingsGroup
        title={`${t('Perangkat Lainnya')} (${others.length})`}
        action={
          others.length > 0 && (
            <Button variant="destructive" size="sm" onClick={() => setAsked('others')}>
              {t('Keluar dari Semua Perangkat Lain')}
            </Button>
          )
        }
      >
        {note && <SavedNote>{note}</SavedNote>}
        {others.length > 0 ? (
          <ul>
            {others.map((session) => (
              <DeviceRow key={session.id} session={session}>
                <Button variant="outline" size="sm" onClick={() => setAsked(session)}>
                  {t('Keluar')}
                </Button>
              </DeviceRow>
            ))}
          </ul>
        ) : isLoading || current?.id === ownSessionId ? (
          <p className="py-2.5 text-sm text-quiet">{t(isLoading ? 'Memuat...' : 'Daftar ini tidak dapat dimuat')}</p>
        ) : (
          <div className="mt-2 rounded-xl border border-dashed border-border px-4 py-6 text-center">
            <p className="text-sm font-medium">{t('Tidak ada perangkat lain yang sedang masuk')}</p>
            <p className="mt-0.5 text-xs/4.5 text-quiet">{t('Akun Anda saat ini hanya aktif di perangkat ini saja.')}</p>
          </div>
        )}
      </SettingsGroup>

      <p className="mt-6 text-xs/4.5 text-quiet">
        <strong className="font-semibold text-foreground">{t('Melihat perangkat yang tidak dikenal?')}</strong>{' '}
        {t(
          'Segera klik tombol Keluar pada sesi tersebut, lalu amankan akun penyedia identitas yang Anda pakai untuk masuk. Password Quorvane hanya menjaga penggantian email dan penghapusan akun.',
        )}
      </p>

      {asked === 'others' && (
        <RequestDialog
          title={t('Apakah Anda yakin ingin mengeluarkan semua {{count}} perangkat lain yang sedang masuk?', { count: others.length })}
          confirmLabel={t('Keluar')}
          failure={t('Gagal mengeluarkan perangkat lain')}
          onConfirm={accountSecurityApi.revokeAllOtherSessions}
          onDone={() => takeOut(others, t('Semua perangkat lain telah berhasil dikeluarkan.'))}
          onClose={close}
        />
      )}
      {asked && asked !== 'others' && (
        <RequestDialog
          title={t('Apakah Anda yakin ingin mengeluarkan sesi dari perangkat "{{name}}"?', { name: asked.deviceName })}
          confirmLabel={t('Keluar')}
          failure={t('Gagal menghentikan sesi perangkat')}
          onConfirm={() => accountSecurityApi.revokeSession(asked.id)}
          onDone={() => takeOut([asked], t('Sesi perangkat berhasil dihentikan.'))}
          onClose={close}
        />
      )}
    </div>
  )
}
