/*
 * Draws the camera part of the voice and video page: a live test picture, the preview switch, the
 * camera choice and the background tiles. Two stores feed it. The device and the preview switch
 * are read and written through the voice settings, while the background goes through the call
 * choices. The test keeps its own stream, which decides whether the picture is there and what the
 * button says.
 */
import { LocalVideo } from '@/calls/devices/StreamVideo'
import type { useVoiceSettings } from '@/calls/devices/useVoiceSettings'
import { deviceOf } from '@/core/deviceOf'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { LearnMore } from '../dialog/LearnMore'
import { DeviceSelect } from './DeviceSelect'
import { useTranslation } from './texts'
import type { CallChoicesGroup } from './useCallChoices'
import { useCameraTest } from './useCameraTest'
import { VideoBackgrounds } from './VideoBackgrounds'

type CameraSettingsSectionProps = { voice: ReturnType<typeof useVoiceSettings>; choices: CallChoicesGroup }

export function CameraSettingsSection({ voice, choices }: CameraSettingsSectionProps) {
  const { t } = useTranslation()
  const { settings, updateSetting, videoInputDevices, refreshDevices } = voice
  // Separate from the saved settings: starting or stopping a test here writes none of them.
  const test = useCameraTest()
  const toggle = async () => {
    // The stream is the only on/off state of the test, so a click while it exists stops it and
    // returns early, without starting again or refreshing the device list.
    if (test.stream) return test.stop()
    await test.start()
    // Has to wait for the start: browsers hold back the names of cameras until access is granted,
    // so a refresh made earlier could list devices without their names.
    await refreshDevices()
  }
  // The platform check near the end only picks the help sentence: windows gets the path through
  // Windows Settings, any other platform the general one. The failure text is blank unless the
  // test reports hasFailed.
  return (
    <SettingsSection id="voice-camera" title={t('Camera')}>
      <div data-slot="setting" className="py-2">
        {test.stream && (
          <div className="relative mb-3 aspect-video max-w-md overflow-hidden rounded-xl bg-muted">
            <LocalVideo stream={test.stream} />
            <span className="absolute top-2 left-2 rounded-md bg-black/60 px-2 py-0.5 text-xs font-medium text-white">
              {t('Camera Active Preview')}
            </span>
          </div>
        )}
        <Button variant="secondary" className="pointer-coarse:h-11" onClick={() => void toggle()}>
          {t(test.stream ? 'Stop Video' : 'Test Video')}
        </Button>
        <FormProblem isPlain text={test.hasFailed ? t('Kamera tidak ditemukan atau izin akses ditolak') : ''} className="mt-2" />
      </div>
      <SwitchRow
        label={t('Always preview video')}
        isKept
        checked={settings.alwaysPreviewVideo}
        onChange={(isOn) => updateSetting('alwaysPreviewVideo', isOn)}
      />
      <div data-slot="setting" className="py-2">
        <DeviceSelect
          label={t('Camera')}
          devices={videoInputDevices}
          names={{ standard: t('Default Camera'), unnamed: (_, id) => t('Camera ({{id}})', { id }) }}
          chosen={settings.cameraDeviceId}
          onChoose={(deviceId) => updateSetting('cameraDeviceId', deviceId)}
        />
        <p className="mt-2 text-xs/4.5 text-quiet">
          {t('Looking for more camera options? Check out your')}{' '}
          <LearnMore label={t('system camera settings')} end=".">
            {t(
              deviceOf(navigator.userAgent).platform === 'windows'
                ? 'Buka Windows Settings > Bluetooth & Devices > Cameras untuk konfigurasi perangkat lanjutan.'
                : 'Kamera diatur di pengaturan sistem perangkat ini.',
            )}
          </LearnMore>
        </p>
      </div>
      <SettingsGroup
        title={t('Video Background')}
        hint={<span className="text-warn-text">{t('Belum berlaku: orang lain tetap melihat seluruh ruangan Anda.')}</span>}
      >
        <VideoBackgrounds chosen={choices.values.videoBackground} onChoose={(videoBackground) => choices.change({ videoBackground })} />
      </SettingsGroup>
    </SettingsSection>
  )
}
