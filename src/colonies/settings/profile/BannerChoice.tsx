/*
 * Offers the banner presets as a grid of buttons and marks the one that matches the given colour.
 * It keeps no state: a press hands the preset's colour to onChange, and the mark moves once that
 * colour comes back as a prop.
 */
import { Check } from 'lucide-react'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { bannerStyle } from '../../colonyBanner'
import { useTranslation } from '../texts'
import { bannerOf, colonyBannerPresets } from './colonyBannerPresets'

export function BannerChoice({ color, onChange }: { color?: string; onChange(color: string): void }) {
  const { t } = useTranslation()
  // The comparison with === below works because bannerOf returns an object out of
  // colonyBannerPresets itself, not a copy. A colour that matches no preset marks Dark Noir, but
  // onChange is not called for it, so the colour stays as it is until somebody presses a button.
  const chosen = bannerOf(color)
  return (
    <SettingsGroup title={t('Banner')} hint={t('Tampil saat menyambut anggota baru.')}>
      <div className="grid grid-cols-5 gap-2.5">
        {colonyBannerPresets.map((banner) => (
          <button
            key={banner.id}
            type="button"
            title={t(banner.name)}
            aria-label={t(banner.name)}
            aria-pressed={banner === chosen}
            onClick={() => onChange(banner.color)}
            style={bannerStyle(banner.color)}
            className="grid h-12 place-items-center rounded-lg text-white inset-ring inset-ring-white/15 aria-pressed:ring-2 aria-pressed:ring-link aria-pressed:ring-offset-2 aria-pressed:ring-offset-background disabled:cursor-not-allowed disabled:opacity-50"
          >
            {banner === chosen && <Check aria-hidden className="size-5 drop-shadow-md" strokeWidth={3} />}
          </button>
        ))}
      </div>
    </SettingsGroup>
  )
}
