/*
 * Draws the reduced motion block, where all controls work on the one accessibility group passed
 * in. Switches are described as row data and handed to SwitchRows with that group; the
 * notification slider and the sticker cards read `values` and save a patch through `change`.
 */
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { FormProblem } from '@/ui/FormProblem'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { useTranslation } from './texts'

type Rows = SwitchSetting<AllUserSettings['accessibility']>[]

/**
 * Drawn first, outside any SettingsGroup. The texts are also keys in texts.ts and have to match
 * them exactly, including the hint that is written in Indonesian.
 */
const motion: Rows = [
  {
    key: 'enableReducedMotion',
    label: 'Enable Reduced Motion',
    hint: 'Kurangi animasi, efek sorot, dan efek bergerak lainnya.',
  },
  { key: 'syncReducedMotionComputer', label: 'Sync with computer setting' },
]
/**
 * A list of its own because these switches belong below the notification slider, inside the same
 * group. Without hints, their labels have to explain themselves.
 */
const pictures: Rows = [
  { key: 'playGifsFocused', label: 'Play GIFs when Quorvane is focused' },
  { key: 'playAnimatedEmoji', label: 'Play animated emoji' },
]

type ReducedMotionSectionProps = { accessibility: SettingsOf<'accessibility'> }

export function ReducedMotionSection({ accessibility }: ReducedMotionSectionProps) {
  const { t } = useTranslation()
  // The slider and the cards take their value, their saving and their problem from here, each
  // under one key, so a rename in the settings has to reach all three places.
  const { values, change, problemOf } = accessibility
  // The duration counts in seconds, from 3 to 20, with 3 as both the lowest and the usual value; a
  // mark at 5 reads "5s". Only `onSettle` is given, so this component saves a settled value and
  // does nothing with those passed on the way. The sticker cards have no problem prop here, hence
  // the FormProblem after them.
  return (
    <SettingsSection id="accessibility-reduced-motion" title={t('Reduced Motion')}>
      <SwitchRows settings={accessibility} rows={motion} />
      <SettingsGroup isKept>
        <SliderRow
          label={t('Minimum notification duration')}
          hint={t('Keep pop up notifications on screen for at least this long. Notifications that already stay longer are unaffected.')}
          value={values.notificationDuration}
          min={3}
          max={20}
          usual={3}
          format={(value) => `${value}s`}
          marks={[3, 5, 10, 15, 20].map((value) => ({ value, label: `${value}s` }))}
          onSettle={(notificationDuration) => change({ notificationDuration })}
          problem={problemOf('notificationDuration')}
        />
        <SwitchRows settings={accessibility} rows={pictures} />
      </SettingsGroup>
      <SettingsGroup title={t('Play sticker animations')} isKept>
        <ChoiceCards
          label={t('Play sticker animations')}
          options={[
            { value: 'always', title: t('Always animate') },
            {
              value: 'interaction',
              title: t('Animate on interaction'),
              hint: t(
                'On the desktop client, stickers will animate on hover or focus. On mobile clients, stickers will animate on long-press.',
              ),
            },
            { value: 'never', title: t('Never animate') },
          ]}
          value={values.stickerAnimationMode}
          onChange={(stickerAnimationMode) => change({ stickerAnimationMode })}
        />
        <FormProblem isPlain text={problemOf('stickerAnimationMode')} />
      </SettingsGroup>
    </SettingsSection>
  )
}
