/*
 * Lets somebody start and stop a microphone test and see the level it hears. The voice settings
 * own the test, its level and its problem text, so this component keeps no state of its own. The
 * level travels as a live value down to the meter, which alone reads it.
 */
import type { useVoiceSettings } from '@/calls/devices/useVoiceSettings'
import { type LiveValue, useLiveValue } from '@/core/liveValue'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { LearnMore } from '../dialog/LearnMore'
import { litSegments, segmentColor, segments } from './levelSegments'
import { useTranslation } from './texts'

/** Shows somebody that their microphone hears them. */
export function MicrophoneTest({ voice }: { voice: ReturnType<typeof useVoiceSettings> }) {
  const { t } = useTranslation()
  const { isMicTesting, micVolumeLevel, startMicTest, stopMicTest, refreshDevices, problem } = voice
  const toggle = async () => {
    // Stopping returns early, so the device list is refreshed only after a start.
    if (isMicTesting) return stopMicTest()
    await startMicTest()
    await refreshDevices() // once the microphone is allowed, the browser tells the names of the devices
  }
  return (
    <div data-slot="setting" className="py-2">
      <div className="flex items-center gap-4">
        <Button variant="secondary" className="shrink-0 pointer-coarse:h-11" onClick={() => void toggle()}>
          {t(isMicTesting ? 'Stop Testing' : 'Mic Test')}
        </Button>
        <LevelMeter level={micVolumeLevel} isOn={isMicTesting} />
      </div>
      <FormProblem isPlain text={problem && t(problem)} className="mt-2" />
      <p className="mt-2 text-xs/4.5 text-quiet">
        {t('Need help? Check out our')}{' '}
        <LearnMore label={t('troubleshooting guide')} end=".">
          {t('Pastikan izin mikrofon peramban Anda aktif.')}
        </LearnMore>
      </p>
    </div>
  )
}

function LevelMeter({ level, isOn }: { level: LiveValue<number>; isOn: boolean }) {
  const { t } = useTranslation()
  // Read here and not in the parent, so a new level redraws the meter without redrawing the button
  // and the help text.
  const heard = useLiveValue(level)
  // Outside a test no segment counts as lit, whatever number the live value still holds. During
  // one, a segment is coloured while its own number is below this: with 5 lit, segment 4 has its
  // colour and segment 5 stays grey. The coloured bars have no text, so the hidden meter element
  // gives screen readers the level itself, out of 100.
  const lit = isOn ? litSegments(heard) : 0
  return (
    <div className="flex min-w-0 flex-1 justify-between gap-px">
      <meter className="sr-only" aria-label={t('Microphone level')} max={100} value={heard} />
      {segments.map((at) => (
        <span key={at} className={mergeClassNames('h-4 w-1.5 min-w-0 rounded-full', at < lit ? segmentColor(at) : 'bg-press')} />
      ))}
    </div>
  )
}
