/*
 * Renders the privacy settings page: how data is used, scanning of direct messages, the account
 * export, messages from colony members, and encryption. The page component reads the 'privacy'
 * group once and shares that object with the switches and the scan choice, whose changes go back
 * through its change method. Two parts work apart from that group. OwnData keeps the progress of
 * an export in its own state, and MessageEncryption reads and writes its switch through the
 * encryption module instead of the settings service.
 */
import { Download } from 'lucide-react'
import { useState } from 'react'
import { canEncrypt, isE2eeEnabled, setE2eeEnabled } from '@/core/encryption'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { settings } from '@/core/settings'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { SettingRow } from '@/ui/settings-shell/SettingRow'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { useMessagesFromMembers } from '../permissions/useMessagesFromMembers'
import { exportAccountData } from './exportAccountData'
import { useTranslation } from './texts'

/**
 * Each key must be a field of the privacy settings, which the type parameter enforces. The labels
 * and hints stay in their source wording because t comes from a hook and can't be called at module
 * level. They have to match the keys in ./texts letter for letter.
 */
const uses: SwitchSetting<AllUserSettings['privacy']>[] = [
  {
    key: 'useDataForImprovement',
    label: 'Gunakan data untuk meningkatkan Quorvane',
    hint: 'Izinkan Quorvane menggunakan dan memproses informasi Anda untuk memahami dan meningkatkan layanan.',
  },
  {
    key: 'useDataForPersonalization',
    label: 'Gunakan data untuk mempersonalisasi Quorvane',
    hint: 'Izinkan Quorvane menggunakan informasi seperti siapa yang Anda ajak bicara untuk mempersonalisasi pengalaman.',
  },
]

export default function DataPrivacyPage() {
  const { t } = useTranslation()
  const privacy = useSettingsGroup('privacy')
  // Carries checked, onChange, problem and delivery, which are spread into the SwitchRow below. It
  // looks at two groups, not just privacy: if privacy allows messages and permissions doesn't,
  // checked is false, and switching it on then writes true to both.
  const messagesFromMembers = useMessagesFromMembers()

  // Changes are sent as a patch with just the field that was touched. Picking the second scan card
  // calls privacy.change with { safeDirectMessaging: 'friends' } and names no other privacy field.
  return (
    <div className="max-w-3xl">
      <SettingsSection
        id="privacy-how-we-use"
        title={t('How Quorvane Uses My Data')}
        hint={t(
          'Quorvane perlu menyimpan dan memproses sebagian data untuk memberikan layanan dasar, seperti pesan, colony yang kamu ikuti, dan pesan langsung (DM).',
        )}
      >
        <SettingRow
          label={t('Gunakan data untuk membuat Quorvane bekerja')}
          hint={t('Quorvane perlu menyimpan dan memproses data ini agar dapat memberikan layanan dasar.')}
        />
        <SettingsGroup isKept="loudly">
          <SwitchRows settings={privacy} rows={uses} />
        </SettingsGroup>
        <SettingsGroup
          title={t('Safe Direct Messaging')}
          hint={t('Otomatis memindai pesan langsung untuk mendeteksi konten eksplisit atau mencurigakan.')}
          isKept="loudly"
        >
          <ChoiceCards
            label={t('Safe Direct Messaging')}
            options={[
              { value: 'safe', title: t('Scan Semua Pesan'), hint: t('Direkomendasikan') },
              { value: 'friends', title: t('Kecuali Teman'), hint: t('Scan non-teman') },
              { value: 'none', title: t('Jangan Scan'), hint: t('Matikan filter') },
            ]}
            value={privacy.values.safeDirectMessaging}
            onChange={(safeDirectMessaging) => privacy.change({ safeDirectMessaging })}
          />
          <FormProblem isPlain text={privacy.problemOf('safeDirectMessaging')} />
        </SettingsGroup>
        <SettingsGroup>
          <OwnData />
        </SettingsGroup>
      </SettingsSection>

      <SettingsSection id="privacy-profile" title={t('Profile Privacy')} hint={t('Semua orang di Quorvane dapat melihat profil Anda.')}>
        <SwitchRow
          label={t('Izinkan pesan langsung dari anggota colony')}
          hint={t(
            'Siapa pun di Quorvane dapat mengirimi Anda pesan langsung. Jika dimatikan: hanya teman dan orang yang pernah Anda tulisi.',
          )}
          {...messagesFromMembers}
        />
      </SettingsSection>

      <SettingsSection
        id="privacy-e2e"
        title={t('Enkripsi')}
        hint={t('Siapa pun yang menjalankan layanan ini dapat membaca semua yang ditulis di dalamnya.')}
      >
        <MessageEncryption />
        <SettingRow
          label={t('Enkripsi panggilan')}
          hint={t('Panggilan selalu dienkripsi di antara para pesertanya. Tidak ada kode untuk memeriksanya.')}
        />
      </SettingsSection>
    </div>
  )
}

function OwnData() {
  const { t } = useTranslation()
  // Moves from idle to running, then to done or failed, and back to running on the next press. One
  // value instead of several flags means that the saved note and the error can't show together,
  // and that a new run clears whichever was there.
  const [state, setState] = useState<'idle' | 'running' | 'done' | 'failed'>('idle')
  const takeData = async () => {
    setState('running')
    // Both outcomes become a state, so a rejected export never leaves this handler as an unhandled
    // rejection. Whatever the cause, a failed request or an unsuccessful status, the person sees
    // the same message and can press again.
    setState(
      await exportAccountData().then(
        () => 'done',
        () => 'failed',
      ),
    )
  }
  return (
    <>
      <SettingRow
        label={t('Minta data saya')}
        hint={t('Salinan akun, profil, pengaturan, perangkat, dan colony Anda, tanpa pesan.')}
        problem={state === 'failed' ? t('Gagal mengekspor data akun') : ''}
      >
        <Button variant="secondary" size="sm" loading={state === 'running'} onClick={takeData}>
          {state !== 'running' && <Download aria-hidden />}
          {t(state === 'running' ? 'Menyiapkan Data...' : 'Minta Data')}
        </Button>
      </SettingRow>
      {state === 'done' && <SavedNote>{t('Data pribadi akun Anda berhasil diekspor dan diunduh!')}</SavedNote>}
    </>
  )
}

/** Of this device alone. */
function MessageEncryption() {
  const { t } = useTranslation()
  // The function itself is passed, not its result, so React calls it for the first render and
  // ignores it afterwards. From then on isOn is a copy that only change updates.
  const [isOn, setIsOn] = useState(isE2eeEnabled)
  // Either false or the text that explains why encryption is impossible. The missing salt is
  // checked first, so when both conditions hold, the person reads about the keys and not about
  // HTTPS.
  const obstacle =
    (!settings.e2eeKeySalt && 'Layanan ini tidak menyediakan kunci untuk pesan, jadi pesan tidak dapat dienkripsi.') ||
    (!canEncrypt() && 'Halaman ini tidak dibuka lewat HTTPS, jadi browser tidak dapat mengenkripsi pesan.')
  // Both writes are needed: the first redraws the switch, the second hands the choice to the
  // encryption module. Without the second, the switch would move and nothing else would learn of
  // it.
  const change = (isNowOn: boolean) => {
    setIsOn(isNowOn)
    setE2eeEnabled(isNowOn)
  }
  // An obstacle overrides what is shown but not what was chosen. With isOn true and no HTTPS, the
  // switch is off and disabled and the hint gives the reason, while setE2eeEnabled isn't called,
  // so the earlier choice shows again once the obstacle is gone.
  return (
    <SwitchRow
      label={t('Enkripsi pesan')}
      hint={t(
        obstacle ||
          'Teks pesan di channel dan percakapan dienkripsi di perangkat Anda sebelum dikirim. Kuncinya bagian dari halaman ini, jadi layanan juga memilikinya. Utas, forum, jajak pendapat, percakapan dengan Tovik, jawaban bot, dan notifikasi saat Anda menyebut atau membalas seseorang tidak dienkripsi.',
      )}
      checked={isOn && !obstacle}
      disabled={Boolean(obstacle)}
      onChange={change}
    />
  )
}
