/*
 * Lets a person choose the text to speech rate and hear it before it is saved. Values passed while
 * sliding are held in `tried`, a settled one goes to `onChange`, and the preview button speaks at
 * whichever applies.
 */
import { Play } from 'lucide-react'
import { useEffect, useState } from 'react'
import { playCallSoundPreview } from '@/core/playCallSoundPreview'
import { Button } from '@/ui/Button'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { useTranslation } from './texts'

/**
 * Left out of `t` on purpose of the voice: the utterance is set to English whatever language the
 * interface has.
 */
const sentence = 'This is a preview of the text to speech rate in Quorvane.'

/**
 * Browsers without speech synthesis get the message sound instead, which doesn't reflect the rate.
 */
function speak(rate: number): void {
  if (!window.speechSynthesis) {
    playCallSoundPreview('message')
    return
  }
  // `speak` queues utterances, so without this a second press would wait for the first sentence to
  // end.
  window.speechSynthesis.cancel()
  const speech = Object.assign(new SpeechSynthesisUtterance(sentence), { lang: 'en', rate })
  window.speechSynthesis.speak(speech)
}

type SpeechRateProps = { rate: number; onChange(rate: number): void; problem: string }

export function SpeechRate({ rate, onChange, problem }: SpeechRateProps) {
  const { t } = useTranslation()
  // Null means no slide is under way. With a stored rate of 1 and the slider at 1.5 the preview
  // reads at 1.5; after settling it follows `rate` again.
  const [tried, setTried] = useState<number | null>(null)
  // Stops a sentence that is still being read when the component goes away.
  useEffect(() => () => window.speechSynthesis?.cancel(), [])
  return (
    <>
      <SliderRow
        label={t('Text-to-Speech rate')}
        hint={t('Control the speed at which text is read aloud when using Speak Message or other text to speech features.')}
        value={rate}
        min={0.5}
        max={2}
        step={0.1}
        format={(value) => `x${value.toFixed(1)}`}
        marks={[
          { value: 0.5, label: t('Slower') },
          { value: 1, label: 'x1.0' },
          { value: 2, label: t('Faster') },
        ]}
        usual={1}
        onChange={setTried}
        onSettle={(chosen) => {
          setTried(null)
          onChange(chosen)
        }}
        problem={problem}
      />
      <Button variant="secondary" size="sm" className="my-1 pointer-coarse:h-11" onClick={() => speak(tried ?? rate)}>
        <Play aria-hidden />
        {t('Preview')}
      </Button>
    </>
  )
}
