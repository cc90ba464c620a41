/*
 * Draws the switches for microphone and headphones, each a toggle with a narrow arrow beside it
 * that opens the device menu. The two exported components fetch the state and the texts;
 * `SoundSwitch` holds what they share. The microphone's state comes from a hook that is given the
 * current session, the headphones' from a live value outside React.
 */
import { ChevronDown, HeadphoneOff, Headphones, type LucideIcon, Mic, MicOff } from 'lucide-react'
import { useLiveValue } from '@/core/liveValue'
import { announce } from '@/core/windowEvents'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { AudioDeviceMenu } from '../devices/AudioDeviceMenu'
import type { DeviceType } from '../devices/splitDeviceLabel'
import { isDeafened, setDeafened } from '../session/ownSound'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { useMicrophone } from '../useMicrophone'

export function MicrophoneSwitch() {
  const { t } = useTranslation()
  // `denied` takes the place of the label when it is set, so the button itself tells why the
  // microphone can't be used.
  const { isOff, denied, toggle } = useMicrophone(useCall().session)
  return (
    <SoundSwitch
      type="input"
      icon={isOff ? MicOff : Mic}
      isOff={isOff}
      label={t(denied ?? (isOff ? 'Bunyikan' : 'Bisu'))}
      menuLabel={t('Pengaturan Perangkat Masukan')}
      onClick={toggle}
    />
  )
}

export function HeadphoneSwitch() {
  const { t } = useTranslation()
  // Subscribing keeps the icon right when something else changes the value; the press then writes
  // the opposite of what is shown.
  const isOff = useLiveValue(isDeafened)
  return (
    <SoundSwitch
      type="output"
      icon={isOff ? HeadphoneOff : Headphones}
      isOff={isOff}
      label={t(isOff ? 'Batal Tulikan' : 'Tulikan')}
      menuLabel={t('Pengaturan Perangkat Keluaran')}
      onClick={() => setDeafened(!isOff)}
    />
  )
}

type SoundSwitchProps = { type: DeviceType; icon: LucideIcon; isOff: boolean; label: string; menuLabel: string; onClick(): void }

/**
 * `button` keeps `icon`, `label` and `onClick` for the toggle. The other three are taken out
 * because they serve the colour and the menu.
 */
function SoundSwitch({ type, isOff, menuLabel, ...button }: SoundSwitchProps) {
  return (
    <span className="flex shrink-0 items-center">
      <IconButton
        {...button}
        className={mergeClassNames('h-8 w-6.5 pointer-coarse:w-8', isOff && 'text-danger-text hover:text-danger-text')}
        iconClassName="size-4.5"
      />
      <AudioDeviceMenu type={type} onOpenFullSettings={() => announce('quorvane_open_user_settings', { section: 'voice' })}>
        <IconButton
          icon={ChevronDown}
          label={menuLabel}
          className="h-8 w-3.5 rounded-md pointer-coarse:w-5 pointer-coarse:after:w-full"
          iconClassName="size-3"
        />
      </AudioDeviceMenu>
    </span>
  )
}
