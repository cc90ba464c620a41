/*
 * Fills the popover for either the microphone or the output device, with `type` picking the
 * setting names, the texts and the device list. What is chosen lives in `voiceSettings`, not here:
 * a press writes there, and the live value brings the change back into the rows. Only the unfolded
 * section is local state. `Fold` draws a section's head and mounts its choices while open;
 * `Choice` draws one option and relies on standing directly inside a `Fold`.
 */
import { ChevronRight, CircleCheck, Settings } from 'lucide-react'
import { type MouseEvent, type ReactNode, useEffect, useEffectEvent, useId, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { useLiveValue } from '@/core/liveValue'
import type { VoiceSettings } from '@/core/VoiceSettings'
import { menuRow } from '@/ui/menuClasses'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Slider } from '@/ui/Slider'
import { SettingHint } from '@/ui/settings-shell/SettingHint'
import { useTranslation } from '../texts'
import { choicesOf, defaultDeviceTitle } from './deviceChoices'
import { type DeviceType, splitDeviceLabel } from './splitDeviceLabel'
import { useMediaDevices } from './useMediaDevices'
import { updateVoiceSetting, voiceSettings } from './voiceSettings'

/**
 * The literal names let one component index the settings and call `updateVoiceSetting` for both
 * types without losing the type of each value.
 */
const keys = {
  input: { device: 'inputDeviceId', volume: 'inputVolume' },
  output: { device: 'outputDeviceId', volume: 'outputVolume' },
} as const
const labels = {
  input: { device: 'Input Device', standard: 'Mikrofon bawaan', volume: 'Input Volume' },
  output: { device: 'Output Device', standard: 'Speaker bawaan', volume: 'Output Volume' },
} as const

/**
 * The order here is the order of the choices on screen, and the `Record` type demands a text for
 * every profile there is.
 */
const profiles: Record<VoiceSettings['inputProfile'], KnownText> = {
  'voice-isolation': 'Voice Isolation',
  studio: 'Studio',
  custom: 'Custom',
}

/** A button that looks like a menu's row: unlike one, it isn't lit while it has the focus. */
const deviceRow = mergeClassNames(menuRow, 'w-full text-left hover:bg-press focus-visible:-outline-offset-2 focus-visible:outline-solid')

type AudioDeviceChoicesProps = { type: DeviceType; onOpenFullSettings(): void }

/** Which device, how it sounds, and how loud. It appears with a press, and so may ask for the microphone. */
export function AudioDeviceChoices({ type, onOpenFullSettings }: AudioDeviceChoicesProps) {
  const { t } = useTranslation()
  const { audioInputDevices, audioOutputDevices, refreshDevices } = useMediaDevices()
  const devices = type === 'input' ? audioInputDevices : audioOutputDevices
  // An effect event sees the current `refreshDevices` without being a dependency, so the effect
  // below runs when the choices appear and not again at each render.
  const onOpened = useEffectEvent(() => void refreshDevices(true))
  useEffect(() => onOpened(), [])
  const settings = useLiveValue(voiceSettings)
  // One value for both sections, so opening one folds the other.
  const [unfolded, setUnfolded] = useState<'device' | 'profile' | null>(null)
  const { device, volume } = keys[type]
  // Stays undefined for the default device, and also when the saved one is not in the list. The
  // default is then shown and marked, while the saved id is left alone, so the device is marked
  // again once it is back.
  const chosen = devices.find(({ deviceId }) => deviceId === settings[device] && deviceId !== 'default')
  // Saves before folding; the new title in the head comes from the settings, not from this call.
  const choose = (deviceId: string) => {
    updateVoiceSetting(device, deviceId)
    setUnfolded(null)
  }
  // With `device` unfolded, a press on `profile` switches to `profile`, and a second press on it
  // gives null, which folds both.
  const toggle = (row: typeof unfolded) => setUnfolded(unfolded === row ? null : row)
  return (
    <>
      <Fold
        title={t(labels[type].device)}
        value={chosen ? splitDeviceLabel(chosen.label, type).title : t(labels[type].standard)}
        isOpen={unfolded === 'device'}
        onToggle={() => toggle('device')}
      >
        <Choice
          title={t(labels[type].standard)}
          subtitle={defaultDeviceTitle(devices, type)}
          isChosen={!chosen}
          onChoose={() => choose('default')}
        />
        {choicesOf(devices).map(({ deviceId, label }) => (
          <Choice
            key={deviceId}
            {...splitDeviceLabel(label, type)}
            isChosen={deviceId === chosen?.deviceId}
            onChoose={() => choose(deviceId)}
          />
        ))}
      </Fold>
      {type === 'input' && (
        <Fold
          title={t('Input Profile')}
          value={t(profiles[settings.inputProfile] ?? profiles.custom)}
          isOpen={unfolded === 'profile'}
          onToggle={() => toggle('profile')}
        >
          <SettingHint isKept className="mt-0 px-2 py-1 text-xs" />
          {(Object.keys(profiles) as VoiceSettings['inputProfile'][]).map((profile) => (
            <Choice
              key={profile}
              title={t(profiles[profile])}
              isChosen={profile === settings.inputProfile}
              onChoose={() => {
                updateVoiceSetting('inputProfile', profile)
                setUnfolded(null)
              }}
            />
          ))}
        </Fold>
      )}
      <div className="px-2 pt-1.5 pb-2.5">
        <p className="mb-2 text-sm font-medium">{t(labels[type].volume)}</p>
        <Slider aria-label={t(labels[type].volume)} value={settings[volume]} onChange={(value) => updateVoiceSetting(volume, value)} />
      </div>
      <div className="-mx-1 my-1 h-px bg-line" />
      <button type="button" className={deviceRow} onClick={onOpenFullSettings}>
        <Settings aria-hidden />
        {t('Voice Settings')}
      </button>
    </>
  )
}

type FoldProps = { title: string; value: string; isOpen: boolean; onToggle(): void; children: ReactNode }

/**
 * The head stays on the page whether open or not, and the choices are its next sibling. `Choice`
 * counts on that order when it hands back the focus, so nothing may be put between or around them
 * without changing it too.
 */
function Fold({ title, value, isOpen, onToggle, children }: FoldProps) {
  // Ties the head to its own choices: two folds can be on the page at once, so a fixed id would
  // clash.
  const id = useId()
  return (
    <>
      <button type="button" aria-expanded={isOpen} aria-controls={id} onClick={onToggle} className={deviceRow}>
        <span className="min-w-0 flex-1">
          <span className="block">{title}</span>
          <span className="block truncate text-xs font-normal text-quiet">{value}</span>
        </span>
        <ChevronRight aria-hidden className={mergeClassNames('transition-transform', isOpen && 'rotate-90')} />
      </button>
      {isOpen && (
        <div id={id} role="radiogroup" aria-label={title} className="max-h-56 overflow-y-auto pl-2">
          {children}
        </div>
      )}
    </>
  )
}

type ChoiceProps = { title: string; subtitle?: string; isChosen: boolean; onChoose(): void }

/**
 * One option of a group, marked by `isChosen` alone: it holds no state, so the mark moves only
 * when the parent renders anew.
 */
function Choice({ title, subtitle, isChosen, onChoose }: ChoiceProps) {
  // The focus has to move before `onChoose` runs, because that folds the section and removes this
  // very button; the focus would be lost with it, and keyboard users would have to start over.
  // From the button the way goes up to the radio group and then back to the head before it.
  const choose = ({ currentTarget }: MouseEvent<HTMLElement>) => {
    const row = currentTarget.parentElement?.previousElementSibling // it stays when the choices fold
    if (row instanceof HTMLElement) row.focus()
    onChoose()
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: a radio button can't hold two lines and its mark
    <button type="button" role="radio" aria-checked={isChosen} onClick={choose} className={deviceRow}>
      <span className="min-w-0 flex-1">
        <span className="block truncate">{title}</span>
        {subtitle && <span className="block truncate text-xs font-normal text-quiet">{subtitle}</span>}
      </span>
      {isChosen && <CircleCheck aria-hidden className="text-link" />}
    </button>
  )
}
