/*
 * Turns the lists of colour themes and app icons into tiles, for both the settings page and the
 * narrower preview panel. The options are built once when the module loads; value and onChange
 * come from the caller, so nothing is remembered here.
 */
import { retiredAppIcon } from '@/core/appIconChoice'
import { AppIcon } from '@/ui/brand/AppIcon'
import { appIconOptions } from '@/ui/brand/appIconOptions'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { ChoiceTiles } from '@/ui/settings-shell/ChoiceTiles'
import { colorThemePresets } from '@/ui/theme/colorThemePresets'
import { useTranslation } from './texts'

type LookTilesProps = { value: string; onChange(id: string): void; isNarrow?: boolean }

/**
 * Four columns are the base. Unless narrow, the grid grows to six and then eight with the width of
 * its container, not of the window. Leaving isNarrow out counts as wide.
 */
const columns = (isNarrow = false) => mergeClassNames('grid-cols-4', !isNarrow && '@lg:grid-cols-6 @2xl:grid-cols-8')

const presets = colorThemePresets.map(({ id, name, gradient }) => ({
  value: id,
  title: name,
  preview: <span className="block size-full" style={{ background: gradient }} />,
}))

/**
 * isNarrow is taken out before the rest is spread, so only value and onChange reach ChoiceTiles.
 */
export function ColorThemeTiles({ isNarrow, ...choice }: LookTilesProps) {
  const { t } = useTranslation()
  return <ChoiceTiles isBare label={t('Color Themes')} options={presets} className={columns(isNarrow)} {...choice} />
}

/**
 * The retired icon isn't offered any more. If it is still the stored value, no tile here has a
 * matching id.
 */
const icons = appIconOptions
  .filter(({ id }) => id !== retiredAppIcon)
  .map(({ id, name }) => ({ value: id, title: name, preview: <AppIcon iconId={id} /> }))

export function AppIconTiles({ isNarrow, ...choice }: LookTilesProps) {
  const { t } = useTranslation()
  return <ChoiceTiles isBare label={t('App Icons')} options={icons} className={columns(isNarrow)} {...choice} />
}
