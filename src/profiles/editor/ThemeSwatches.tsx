/*
 * Shows the two colours of a profile theme as a vertical gradient, with a round button for each at
 * its own end. Nothing is changed here: a click only tells the caller which of the two is to be
 * picked, and the new colour comes back inside `theme`.
 */
import { mergeClassNames } from '@/ui/mergeClassNames'
import { themeColors } from '../theme/profileTheme'
import { useTranslation } from './texts'

type ThemeSwatchesProps = { theme: string; onPick(color: 'primary' | 'accent'): void }

/** The card's colours, from the first to the second. */
export function ThemeSwatches({ theme, onPick }: ThemeSwatchesProps) {
  const { t } = useTranslation()
  const { primary, accent } = themeColors(theme)
  return (
    <div
      className="relative h-16 rounded-lg pointer-coarse:h-24 inset-ring inset-ring-line"
      style={{ background: `linear-gradient(to bottom, ${primary}, ${accent})` }}
    >
      <Swatch color={primary} label={t('Pilih Warna Utama')} onClick={() => onPick('primary')} className="top-2" />
      <Swatch color={accent} label={t('Pilih Warna Aksen')} onClick={() => onPick('accent')} className="bottom-2" />
    </div>
  )
}

/**
 * `className` is required because the swatch is positioned absolutely and sets only its distance
 * from the right. Without a `top` or `bottom` from the caller, both would land in the same place.
 */
type SwatchProps = { color: string; label: string; onClick(): void; className: string }

const Swatch = ({ color, label, onClick, className }: SwatchProps) => (
  <button
    type="button"
    title={label}
    aria-label={label}
    onClick={onClick}
    className={mergeClassNames('absolute right-2 size-5.5 rounded-full border-2 border-white shadow-near pointer-coarse:size-7', className)}
    style={{ backgroundColor: color }}
  />
)
