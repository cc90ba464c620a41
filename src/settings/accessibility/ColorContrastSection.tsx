/*
 * Draws the color and contrast block of the accessibility settings and keeps no state of its own.
 * The switches are plain row data handed to SwitchRows together with the whole settings group,
 * while the two selects read from `values` and save through `change`. The saturation slider gets
 * its value and handlers ready-made from the parent, and the last row leaves for the theme page
 * through `onNavigateSection`.
 */
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { marksAt, percent, type SliderValue } from './sliderScale'
import { useTranslation } from './texts'

type Rows = SwitchSetting<AllUserSettings['accessibility']>[]

/**
 * Labels and hints stand here as source texts, since `t` exists only inside the component. They
 * double as keys in texts.ts, so rewording one means rewording it there too. The first hint speaks
 * of "the above setting", which holds only while this list is drawn right below the saturation
 * slider.
 */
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
    hint: 'Quorvane mengikuti pengaturan kontras komputer Anda.',
  },
]
/**
 * Kept apart from `contrast` because both selects are drawn between the two lists. Joined into
 * one, this switch would move up above Role Colors.
 */
const indicators: Rows = [
  {
    key: 'showOnOffIndicators',
    label: 'Show on/off indicators',
    hint: 'On forms, menus and settings, on/off toggles will have icons.',
  },
]

type ColorContrastSectionProps = {
  accessibility: SettingsOf<'accessibility'>
  /**
   * Spread over the slider row after its fixed props. SliderValue names just the value, the usual
   * value, the problem and the handlers, so by its type it leaves the range, step and format set
   * here alone.
   */
  saturation: SliderValue
  onNavigateSection: PageProps['onNavigateSection']
}

export function ColorContrastSection({ accessibility, saturation, onNavigateSection }: ColorContrastSectionProps) {
  const { t } = useTranslation()
  // Each select saves a patch with its own key: choosing the dot calls `change({
  // roleColorsDisplay: 'dot' })`. Asking `problemOf` for that same key keeps a problem next to the
  // select it belongs to.
  const { values, change, problemOf } = accessibility
  // The slider moves by 10 but is marked every 20, so 30 can be chosen without having a label of
  // its own.
  return (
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
        {...saturation}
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
        isKept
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
  )
}
