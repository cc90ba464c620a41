/*
 * Builds a sample settings page from the row and choice components, in an account section and a
 * voice section. Most controls read one field of `values` and write it back through `change`, so a
 * choice shows at once and is lost when the page is left. The echo switch has a state of its own,
 * and so does the display name while it is being edited: its draft reaches `values` only on save.
 */
import { useState } from 'react'
import { Button } from '../../Button'
import { Input } from '../../Input'
import { ChoiceCards } from '../../settings-shell/ChoiceCards'
import { ChoiceRows } from '../../settings-shell/ChoiceRows'
import { ChoiceTiles } from '../../settings-shell/ChoiceTiles'
import { FactRow } from '../../settings-shell/FactRow'
import { LeadRow } from '../../settings-shell/LeadRow'
import { SelectRow } from '../../settings-shell/SelectRow'
import { SettingsGroup } from '../../settings-shell/SettingsGroup'
import { SettingsSection } from '../../settings-shell/SettingsSection'
import { SliderRow } from '../../settings-shell/SliderRow'
import { SwitchRow } from '../../settings-shell/SwitchRow'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

/**
 * Swaps each `color` for a `preview` element and passes the rest on: `dark` becomes its value and
 * title plus a span with `bg-zinc-700`. The span needs `block`, as an inline element would ignore
 * the size. The class names are written out whole because Tailwind finds classes by reading the
 * source text.
 */
const themes = [
  { value: 'light', title: 'Light', color: 'bg-white' },
  { value: 'dark', title: 'Dark', color: 'bg-zinc-700' },
  { value: 'midnight', title: 'Midnight', color: 'bg-zinc-900' },
  { value: 'sync', title: 'Sync', color: 'bg-linear-to-br from-white to-zinc-900' },
].map(({ color, ...theme }) => ({ ...theme, preview: <span className={`block size-full ${color}`} /> }))

/** What pages of settings are made of. */
export function SettingsParts() {
  const say = useSay()
  // The starting choices. Each string must match a `value` among the options of its control, and
  // `zoom` must fit its slider, which goes from 50 to 200 in steps of 25.
  const [values, setValues] = useState({
    name: 'Nadia Prameswari',
    volume: 64,
    zoom: 100,
    profile: 'isolation',
    theme: 'dark',
    noise: 'high',
    time: 'auto',
  })
  // True means the echo cancellation switch is on.
  const [isEchoOff, setIsEchoOff] = useState(true)
  // The draft of the display name, with null meaning that it is not being edited. An empty string
  // is still a draft, which is why the checks below compare with null and do not test for truth:
  // clearing the input must not close it.
  const [name, setName] = useState<string | null>(null)
  // Merges some fields over the values of the current render: `change({ zoom: 150 })` leaves the
  // volume at 64. Two calls in one handler would both start from the same old values and the
  // second would undo the first, so fields that change together belong in one call.
  const change = (changes: Partial<typeof values>) => setValues({ ...values, ...changes })
  // Used for both the slider values and the zoom marks, so the two read alike: 64 gives `64%`.
  const percent = (value: number) => `${value}%`
  // Copies the draft into `values` and then ends the editing. An emptied draft is saved as it is.
  const save = () => {
    // The fallback is there for the type, since the save button is drawn only while `name` is not
    // null.
    change({ name: name ?? '' })
    // Going back to null hides the input and turns the row's button from cancel to edit again.
    setName(null)
  }

  // The button in the name row does both jobs: with no draft it starts one from the saved name,
  // otherwise it drops the draft and `values.name` stays untouched. The sliders write on
  // `onSettle`. The zoom slider has seven stops, 50, 75, 100 and so on up to 200, but marks only
  // four of them.
  return (
    <Panel title="Settings page" className="max-w-3xl">
      <SettingsSection title={say('Info Akun', 'Account Info')}>
        <FactRow
          label={say('Nama Tampilan', 'Display Name')}
          value={values.name}
          action={
            <Button
              type="button"
              size="sm"
              variant={name === null ? 'secondary' : 'ghost'}
              className="pointer-coarse:h-11"
              onClick={() => setName(name === null ? values.name : null)}
            >
              {name === null ? say('Ubah', 'Edit') : say('Batal', 'Cancel')}
            </Button>
          }
        >
          {name !== null && (
            <div className="flex gap-2">
              <Input aria-label={say('Nama Tampilan', 'Display Name')} value={name} onChange={({ target }) => setName(target.value)} />
              <Button type="button" className="pointer-coarse:h-11" onClick={save}>
                {say('Simpan', 'Save')}
              </Button>
            </div>
          )}
        </FactRow>
        <FactRow label="Email" value="na••••••••@contoh.id" />
        <LeadRow
          label={say('Perangkat yang Masuk', 'Signed-in Devices')}
          hint={say('Kelola perangkat yang sedang masuk ke akun Anda.', 'Manage the devices that are signed in to your account.')}
          state={say('3 perangkat', '3 devices')}
          onClick={() => undefined}
        />
      </SettingsSection>
      <SettingsSection title={say('Suara', 'Voice')}>
        <div className="grid gap-x-6 2xl:grid-cols-2">
          <SliderRow
            label={say('Volume Speaker', 'Speaker Volume')}
            min={0}
            max={100}
            format={percent}
            value={values.volume}
            onSettle={(volume) => change({ volume })}
          />
          <SliderRow
            label="Zoom"
            min={50}
            max={200}
            step={25}
            marks={[50, 100, 150, 200].map((value) => ({ value, label: percent(value) }))}
            format={percent}
            value={values.zoom}
            onSettle={(zoom) => change({ zoom })}
          />
        </div>
        <SettingsGroup title={say('Profil Input', 'Input Profile')}>
          <ChoiceCards
            label={say('Profil Input', 'Input Profile')}
            options={[
              { value: 'isolation', title: 'Voice Isolation', hint: say('Hanya suara Anda yang merdu', 'Just your beautiful voice') },
              { value: 'studio', title: 'Studio', hint: say('Mikrofon terbuka tanpa pemrosesan', 'Open microphone, no processing') },
              { value: 'custom', title: 'Custom', hint: say('Mode mahir: semua tombol', 'Advanced mode: every knob') },
            ]}
            value={values.profile}
            onChange={(profile) => change({ profile })}
          />
          <SelectRow
            label={say('Peredam Bising', 'Noise Suppression')}
            hint={say('Mengurangi suara latar dari mikrofon Anda.', 'Reduces background noise from your microphone.')}
            options={[
              { value: 'high', label: 'Enhanced' },
              { value: 'none', label: say('Tidak ada', 'None') },
            ]}
            value={values.noise}
            onChange={(noise) => change({ noise })}
          />
          <SwitchRow
            label={say('Peredam Gema', 'Echo Cancellation')}
            hint={say('Mencegah suara speaker kembali ke mikrofon.', 'Keeps the speakers out of your microphone.')}
            problem={say('Diatur oleh keluarga Anda.', 'Set by your family.')}
            checked={isEchoOff}
            onChange={setIsEchoOff}
          />
        </SettingsGroup>
        <SettingsGroup title={say('Format Waktu', 'Time format')}>
          <ChoiceRows
            label={say('Format Waktu', 'Time format')}
            options={[
              { value: 'auto', title: say('Otomatis', 'Auto'), hint: say('Mengikuti bahasa', 'As the language has it') },
              { value: '24h', title: say('24 jam', '24-hour') },
            ]}
            value={values.time}
            onChange={(time) => change({ time })}
          />
        </SettingsGroup>
        <SettingsGroup title={say('Tema Bawaan', 'Default Themes')}>
          <ChoiceTiles
            label={say('Tema Bawaan', 'Default Themes')}
            options={themes}
            value={values.theme}
            onChange={(theme) => change({ theme })}
          />
        </SettingsGroup>
      </SettingsSection>
    </Panel>
  )
}
