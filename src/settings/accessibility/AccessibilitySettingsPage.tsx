/*
 * Lays out the accessibility page: a preview on top and sections of sliders and switches below it.
 * Stored values come from one settings group, which the sections share. A moving slider first
 * fills `tried`, which only the preview reads; when it settles, the value goes to the group
 * through `change`.
 */
import { useState } from 'react'
import { type AllUserSettings, defaultUserSettings } from '@/core/services/defaultUserSettings'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import type { PageProps } from '../dialog/SettingsPage'
import { AccessibilityChatPreview } from './AccessibilityChatPreview'
import { ColorContrastSection } from './ColorContrastSection'
import { DensitySection } from './DensitySection'
import { ReducedMotionSection } from './ReducedMotionSection'
import { SpeechRate } from './SpeechRate'
import { marksAt, pixels, type SliderValue } from './sliderScale'
import { useTranslation } from './texts'

type Accessibility = AllUserSettings['accessibility']
/**
 * Ties each row's `key` to the accessibility settings, so a misspelt or removed setting fails to
 * compile.
 */
type Rows = SwitchSetting<Accessibility>[]

/**
 * Built once for the module, outside the component, where `t` isn't available; the labels are
 * therefore still untranslated at this point.
 */
const text: Rows = [
  { key: 'alwaysUnderlineLinks', label: 'Always underline links', hint: 'Make links stand out more.' },
  {
    key: 'displayNameStyles',
    label: 'Display Name Styles',
    hint: 'Enable display name styles — including font, effect, and color — across Quorvane.',
  },
]
/**
 * Shown below the speech rate, in the section for audio and screen readers.
 */
const screenReader: Rows = [
  {
    key: 'showImageDescriptions',
    label: 'Show image descriptions',
    hint: 'Image descriptions are used to describe images for screen readers.',
  },
  {
    key: 'useLegacyChatInput',
    label: 'Use the legacy chat input',
    hint: 'Disables most chat features but may work better with screen readers.',
  },
]

export default function AccessibilitySettingsPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  // The whole group is handed down, not just its values, so that sections can store their own
  // changes and show their own problems.
  const accessibility = useSettingsGroup('accessibility')
  const { values, change, problemOf } = accessibility
  /** Where the sliders are while they move: for the preview alone. */
  const [tried, setTried] = useState<Partial<Accessibility>>({})

  // Gathers what a slider row needs for one numeric setting. `value` stays the stored one during a
  // drag, and `usual` is the default for the same key.
  const slider = (key: 'chatFontSize' | 'spaceMessageGroups' | 'zoomLevel' | 'saturationLevel'): SliderValue => ({
    value: values[key],
    usual: defaultUserSettings.accessibility[key],
    problem: problemOf(key),
    // Replaces the whole object, so one slider is tried at a time. No step of the drag is stored.
    onChange: (value: number) => setTried({ [key]: value }),
    onSettle(value: number) {
      // Dropping the tried value hands the preview back to the stored ones; left in place, it
      // would go on covering them. Dragging the text size from 16 to 20 shows 20 through `tried`,
      // then clears it and passes 20 to `change`.
      setTried({})
      change({ [key]: value })
    },
  })

  // `tried` is spread after `values` so that it wins in the preview while a slider moves. The text
  // size runs from 12 to 24 pixels, which the preview draws as 0.75 to 1.5rem. A tried zoom level
  // is passed along too, but the preview makes no use of it.
  return (
    <>
      <AccessibilityChatPreview {...values} {...tried} />
      {/* What is jumped to or reached by keyboard stops below the preview. */}
      <div className="max-w-3xl **:scroll-mt-[min(16rem,25dvh+6rem)]">
        <SettingsSection id="accessibility-text-readability" title={t('Text Readability')}>
          <SliderRow
            label={t('Text size in chat')}
            hint={t('Adjust the size of the chat font.')}
            min={12}
            max={24}
            format={pixels}
            marks={marksAt([12, 14, 16, 18, 20, 24], pixels)}
            {...slider('chatFontSize')}
          />
          <SwitchRows settings={accessibility} rows={text} />
        </SettingsSection>

        <DensitySection accessibility={accessibility} space={slider('spaceMessageGroups')} zoom={slider('zoomLevel')} />
        <ColorContrastSection accessibility={accessibility} saturation={slider('saturationLevel')} onNavigateSection={onNavigateSection} />
        <ReducedMotionSection accessibility={accessibility} />

        <SettingsSection id="accessibility-audio-screen-reader" title={t('Audio & Screen Reader')} isKept>
          <SpeechRate
            rate={values.textToSpeechRate}
            onChange={(textToSpeechRate) => change({ textToSpeechRate })}
            problem={problemOf('textToSpeechRate')}
          />
          <SwitchRows settings={accessibility} rows={screenReader} />
        </SettingsSection>
      </div>
    </>
  )
}
