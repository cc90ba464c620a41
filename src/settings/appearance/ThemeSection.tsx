/*
 * Offers the theme choices: following the device, a base theme, and a colour theme on top. What is
 * chosen and how a choice is made come from look, while problems and the plain switches come from
 * the settings group. The preview button just calls onPreview; the page knows which theme to start
 * with.
 */
import { Eye, RefreshCw } from 'lucide-react'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { ChoiceTiles } from '@/ui/settings-shell/ChoiceTiles'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { baseThemes } from './baseThemes'
import { ColorThemeTiles } from './LookTiles'
import { useTranslation } from './texts'
import type { useAppearance } from './useAppearance'

type Rows = SwitchSetting<AllUserSettings['appearance']>[]

/**
 * These stand below the colour tiles and are ordinary switches, so they go through the settings
 * group and not through look.
 */
const otherDevices: Rows = [
  { key: 'syncThemeDevices', label: 'Sync theme across my devices' },
  { key: 'applyThemeToProfiles', label: "Apply theme to other users' profiles", isKept: true },
]

type ThemeSectionProps = {
  appearance: SettingsOf<'appearance'>
  /**
   * Typed after whatever the hook returns, so a change there shows up here at once. The import is
   * for the type alone: the page calls the hook and hands over the result, so both work with the
   * same choices.
   */
  look: ReturnType<typeof useAppearance>
  onPreview(): void
  onNavigateSection: PageProps['onNavigateSection']
}

export function ThemeSection({ appearance, look, onPreview, onNavigateSection }: ThemeSectionProps) {
  const { t } = useTranslation()
  const { problemOf } = appearance
  // Read once because it is used twice. When the base theme has a problem, the one for the colour
  // theme is held back, so a failure that touches both settings is told once, under the base
  // tiles.
  const baseProblem = problemOf('selectedDefaultTheme')

  // The base tiles go by id and not by theme, since 'dark' and 'navy' both lead to the theme
  // 'dark'. Pressing the tile labelled Darker therefore hands 'navy' to chooseBase, and
  // look.baseTheme has to be a tile's id for the right one to be marked. The 'system' tile shows
  // its arrows just while it isn't the chosen one. The five columns match the five entries of
  // baseThemes.
  return (
    <SettingsSection id="appearance-theme" title={t('Theme')}>
      <SwitchRow
        label={t('Same as Device Theme')}
        hint={t("Match your device's light or dark mode.")}
        checked={look.followsDevice}
        onChange={look.followDevice}
      />
      <SettingsGroup title={t('Default Themes')}>
        <ChoiceTiles
          label={t('Default Themes')}
          options={baseThemes.map(({ id, label, ground }) => ({
            value: id,
            title: t(label),
            preview: (
              <span className="grid size-full place-items-center text-white" style={{ background: ground }}>
                {id === 'system' && id !== look.baseTheme && <RefreshCw aria-hidden className="size-4.5" />}
              </span>
            ),
          }))}
          value={look.baseTheme}
          onChange={look.chooseBase}
          className="max-w-md grid-cols-5"
        />
        <FormProblem isPlain text={baseProblem} />
      </SettingsGroup>
      <SettingsGroup
        title={t('Color Themes')}
        action={
          <Button variant="secondary" size="sm" onClick={onPreview}>
            <Eye aria-hidden />
            {t('Preview Theme')}
          </Button>
        }
      >
        <ColorThemeTiles value={look.colorTheme} onChange={look.chooseColorTheme} />
        <FormProblem isPlain text={baseProblem ? '' : problemOf('selectedColorTheme')} />
        <SwitchRows settings={appearance} rows={otherDevices} />
      </SettingsGroup>
      <RelatedSettings>
        <LeadRow
          label={t('Accessibility')}
          hint={t('Change saturation of colors, enable high-contrast mode, and more')}
          onClick={() => onNavigateSection('accessibility-color-contrast')}
        />
      </RelatedSettings>
    </SettingsSection>
  )
}
