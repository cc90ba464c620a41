import { useState } from 'react'
import { type AllUserSettings, defaultUserSettings } from '@/core/services/defaultUserSettings'
import { FormProblem } from '@/ui/FormProblem'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { AccessibilityChatPreview } from './AccessibilityChatPreview'
import { ReducedMotionSection } from './ReducedMotionSection'
import { SpeechRate } from './SpeechRate'
import { useTranslation } from './texts'

type Accessibility = AllUserSettings['accessibility']
type Rows = SwitchSetting<Accessibility>[]

const text: Rows = [
  { key: 'alwaysUnderlineLinks', label: 'Always underline links', hint: 'Make links stand out more.' },
  {
    key: 'displayNameStyles',
    label: 'Display Name Styles',
    hint: 'Enable display name styles — including font, effect, and color — across Quorvane.',
  },
]
const contrast: Rows = [
  {
    key: 'applySaturationCustomColors',
    label: 'Apply saturation setting to custom colors',
    hint: 'Apply the above setting to custom color choices, like role colors.',
  },
  { key: 'enableHighContrast', label: 'Enable High Contrast Mode', hint: 'Enhance visibility with bold colors and sharp contrast.' },
  {
    key: 'syncContrastSettings',
    label: 'Sync contrast settings',
    hint: "This allows Quorvane to use your computer's contrast theme. Learn more about contrast settings.",
  },
]
const indicators: Rows = [
  {
    key: 'showOnOffIndicators',
    label: 'Show on/off indicators',
    hint: 'On forms, menus and settings, on/off toggles will have icons.',
  },
]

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

const pixels = (value: number) => `${value}px`
const percent = (value: number) => `${value}%`
const marksAt = (values: number[], format: (value: number) => string = String) => values.map((value) => ({ value, label: format(value) }))

export default function AccessibilitySettingsPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  const accessibility = useSettingsGroup('accessibility')
  const { values, change, problemOf } = accessibility
  /** Where the sliders are while they move: for the preview alone. */
  const [tried, setTried] = useState<Partial<Accessibility>>({})

  const slider = (key: 'chatFontSize' | 'spaceMessageGroups' | 'zoomLevel' | 'saturationLevel') => ({
    value: values[key],
    usual: defaultUserSettings.accessibility[key],
    problem: problemOf(key),
    onChange: (value: number) => setTried({ [key]: value }),
    onSettle(value: number) {
      setTried({})
      change({ [key]: value })
    },
  })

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

        <SettingsSection id="accessibility-visual-density" title={t('Visual Density')}>
          <SettingsGroup title={t('UI Density')} hint={t('Adjust the space between server, channel, and member lists.')}>
            <ChoiceCards
              label={t('UI Density')}
              options={[
                { value: 'compact', title: t('Compact') },
                { value: 'default', title: t('Default') },
                { value: 'spacious', title: t('Spacious') },
              ]}
              value={values.uiDensity}
              onChange={(uiDensity) => change({ uiDensity })}
            />
            <FormProblem isPlain text={problemOf('uiDensity')} />
          </SettingsGroup>
          <SettingsGroup title={t('Chat Message Display')} hint={t('Change the appearance of chat messages.')}>
            <ChoiceCards
              label={t('Chat Message Display')}
              options={[
                { value: 'default', title: t('Default'), hint: t('Beautiful, spacious, and shows user avatars') },
                { value: 'compact', title: t('Compact'), hint: t('Fits more messages on screen at once, hides avatars') },
              ]}
              value={values.chatMessageDisplay}
              onChange={(chatMessageDisplay) => change({ chatMessageDisplay })}
            />
            <FormProblem isPlain text={problemOf('chatMessageDisplay')} />
          </SettingsGroup>
          <SettingsGroup>
            <SliderRow
              label={t('Space Between Message Groups')}
              hint={t('Adjust the spacing between message groups.')}
              min={0}
              max={24}
              step={4}
              format={pixels}
              marks={marksAt([0, 4, 8, 16, 24], pixels)}
              {...slider('spaceMessageGroups')}
            />
            <SliderRow
              label={t('Zoom level')}
              hint={t('Adjust the size of the interface. You can also change this with ctrl +/-.')}
              min={50}
              max={200}
              step={5}
              format={percent}
              marks={marksAt([50, 75, 100, 125, 150, 175, 200])}
              {...slider('zoomLevel')}
            />
          </SettingsGroup>
        </SettingsSection>

        <SettingsSection id="accessibility-color-contrast" title={t('Color & Contrast')}>
          <SliderRow
            label={t('Saturation')}
            hint={t(
              'Reduce the saturation of colors within the app, for those with color sensitivities. This does not affect the saturation of images, videos, role colors or other user content.',
            )}
            min={0}
            max={100}
            step={10}
            format={percent}
            marks={marksAt([0, 20, 40, 60, 80, 100], percent)}
            {...slider('saturationLevel')}
          />
          <SwitchRows settings={accessibility} rows={contrast} />
          <SelectRow
            label={t('Role Colors')}
            hint={t('Choose how you would like role colors to be displayed.')}
            options={[
              { value: 'names', label: t('In names') },
              { value: 'dot', label: t('As dot next to names') },
              { value: 'none', label: t('None') },
            ]}
            value={values.roleColorsDisplay}
            onChange={(roleColorsDisplay) => change({ roleColorsDisplay })}
            problem={problemOf('roleColorsDisplay')}
          />
          <SelectRow
            label={t('Official Messages')}
            hint={t('Choose how official developer messages look on verified servers that support it.')}
            options={[
              { value: 'default', label: t('Default') },
              { value: 'contrast', label: t('High Contrast') },
              { value: 'plain', label: t('Plain') },
            ]}
            value={values.officialMessagesStyle}
            onChange={(officialMessagesStyle) => change({ officialMessagesStyle })}
            problem={problemOf('officialMessagesStyle')}
          />
          <SwitchRows settings={accessibility} rows={indicators} />
          <RelatedSettings>
            <LeadRow label={t('Appearance')} hint={t('Change your app theme')} onClick={() => onNavigateSection('appearance-theme')} />
          </RelatedSettings>
        </SettingsSection>

        <ReducedMotionSection accessibility={accessibility} />

        <SettingsSection id="accessibility-audio-screen-reader" title={t('Audio & Screen Reader')}>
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
