/*
 * Draws the visual density block: two card choices stored in the accessibility group, and two
 * sliders whose values the parent manages. A card choice is read from `values`, saved through
 * `change` under its own key, and followed by a FormProblem for that key. The sliders instead
 * receive their problem along with the value.
 */
import { FormProblem } from '@/ui/FormProblem'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { marksAt, percent, pixels, type SliderValue } from './sliderScale'
import { useTranslation } from './texts'

/**
 * `space` and `zoom` come in as finished slider values, so this component needn't know where they
 * are stored or when they are saved.
 */
type DensitySectionProps = { accessibility: SettingsOf<'accessibility'>; space: SliderValue; zoom: SliderValue }

/**
 * Both choices offer 'compact' and 'default', but under separate keys: `uiDensity` and
 * `chatMessageDisplay` can differ freely.
 */
export function DensitySection({ accessibility: { values, change, problemOf }, space, zoom }: DensitySectionProps) {
  const { t } = useTranslation()
  // Marks needn't follow the steps. Spacing moves by 4 from 0 to 24, so 12 and 20 can be chosen
  // though they carry no label. The zoom marks pass no formatter, so `marksAt` falls back on
  // String: 125 is marked "125", while `format` turns the same value into "125%".
  return (
    <SettingsSection id="accessibility-visual-density" title={t('Visual Density')}>
      <SettingsGroup title={t('UI Density')} hint={t('Atur jarak di daftar colony, channel, dan anggota.')}>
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
          {...space}
        />
        <SliderRow
          label={t('Zoom level')}
          hint={t('Adjust the size of the interface. You can also change this with ctrl +/-.')}
          min={50}
          max={200}
          step={5}
          format={percent}
          marks={marksAt([50, 75, 100, 125, 150, 175, 200])}
          {...zoom}
        />
      </SettingsGroup>
    </SettingsSection>
  )
}
