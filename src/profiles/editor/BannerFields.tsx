/*
 * Edits the banner's colour in a swatch and a text field bound to the same value, and offers
 * choosing or removing the image. It keeps nothing itself: edits leave through onChange, and
 * onPick asks the parent for the image picker.
 */
import { Trash2 } from 'lucide-react'
import { defaultProfile } from '@/core/services/profileApi'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { usualColor } from '../card/BannerGround'
import type { Wardrobe } from './EditPicker'
import { useTranslation } from './texts'

type BannerFieldsProps = Pick<Wardrobe, 'fields' | 'onChange'> & { onPick(): void }

export function BannerFields({ fields: { bannerColor, bannerUrl }, onChange, onPick }: BannerFieldsProps) {
  const { t } = useTranslation()
  // The default colour counts as no choice of one's own, so both fields show usualColor in its
  // place. Nothing is written until an edit.
  const color = bannerColor === defaultProfile.bannerColor ? usualColor : bannerColor
  // The swatch is given only # with six hex digits. While '#12ab' is being typed it shows black,
  // but the text field keeps '#12ab', and onChange has already passed that on.
  return (
    <div className="flex items-center gap-2">
      <input
        type="color"
        aria-label={t('Warna banner')}
        value={/^#[0-9a-f]{6}$/i.test(color) ? color : '#000000'}
        onChange={({ target }) => onChange({ bannerColor: target.value })}
        className="size-8 shrink-0 cursor-pointer pointer-coarse:size-11 rounded-lg border border-border bg-transparent p-0 [&::-moz-color-swatch]:rounded-[7px] [&::-moz-color-swatch]:border-0 [&::-webkit-color-swatch]:rounded-[7px] [&::-webkit-color-swatch]:border-0 [&::-webkit-color-swatch-wrapper]:p-0"
      />
      <Input
        thin
        aria-label={t('Kode warna')}
        value={color}
        onChange={({ target }) => onChange({ bannerColor: target.value })}
        className="w-21 shrink-0 font-mono text-xs pointer-coarse:w-27"
      />
      <Button type="button" variant="secondary" size="sm" className="min-w-0 flex-1 pointer-coarse:h-11" onClick={onPick}>
        {t('Pilih Banner')}
      </Button>
      {bannerUrl && <IconButton icon={Trash2} label={t('Hapus Gambar Banner')} onClick={() => onChange({ bannerUrl: null })} />}
    </div>
  )
}
