import { Pencil, Plus, Trash2 } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { Button } from '@/ui/Button'
import { DialogPane } from '@/ui/DialogPane'
import { FormSelect } from '@/ui/FormSelect'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { isNameplate, NameplateBackground } from '@/ui/people/NameplateBackground'
import { PROFILE_EFFECTS, PROFILE_FRAMES } from '../card/profileLooks'
import { DecoratedAvatar } from '../decorations/DecoratedAvatar'
import { nameOfNameplate } from '../decorations/finery'
import { displayNameTextStyle, parseDisplayNameStyle } from '../name-style/displayNameStyle'
import { themeColors } from '../theme/profileTheme'
import { EditPicker, type PickerName, type Wardrobe } from './EditPicker'
import { useTranslation } from './texts'

/** What the card wears. Nothing here is stored before the editor saves, but for pictures. */
export function EditPane(props: Wardrobe) {
  const { fields, onChange, currentUserName: name, avatar } = props
  const { t } = useTranslation()
  const [picker, setPicker] = useState<PickerName | null>(null)
  const close = () => setPicker(null)
  const colors = themeColors(fields.theme)
  const initials = [...name].slice(0, 2).join('').toUpperCase() || 'U'
  const face = avatar ? <img src={avatar} alt="" className="size-full object-cover" /> : initials

  return (
    <div className="space-y-4">
      <Part title={t('Nameplate')}>
        <button
          type="button"
          title={t('Change Nameplate')}
          onClick={() => setPicker('nameplate')}
          className={mergeClassNames(
            'relative flex h-13 w-full items-center gap-3 rounded-lg px-2.5 text-left',
            isNameplate(fields.nameplate) ? 'bg-plate' : tile,
          )}
        >
          <NameplateBackground nameplateId={fields.nameplate} />
          <span aria-hidden className="relative size-8 shrink-0 rounded-full bg-foreground/20" />
          {isNameplate(fields.nameplate) ? (
            <span className="relative truncate text-sm font-semibold">{nameOfNameplate(fields.nameplate)}</span>
          ) : (
            <span className="h-2.5 w-24 rounded-full bg-foreground/20" />
          )}
        </button>
      </Part>

      <Part title={t('Avatar & Decoration')}>
        <div className="grid grid-cols-2 gap-2">
          <button type="button" title={t('Pilih Avatar')} onClick={() => setPicker('avatar')} className={mergeClassNames(tile, large)}>
            <span className={mergeClassNames(round, 'size-14')}>{face}</span>
            <PencilMark />
          </button>
          <button
            type="button"
            title={t('Pilih Dekorasi Avatar')}
            onClick={() => setPicker('decoration')}
            className={mergeClassNames(tile, large)}
          >
            <span className="relative">
              <DecoratedAvatar alt="" decorationId={fields.avatarDecoration} className="size-14 sm:size-14" />
              {fields.avatarDecoration === 'none' && (
                <>
                  <span className="absolute -inset-1.5 animate-[spin_20s_linear_infinite] rounded-full border-2 border-dashed border-edge" />
                  <span className="absolute -right-1 -bottom-1 grid size-5 place-items-center rounded-full bg-fill text-primary-foreground">
                    <Plus aria-hidden className="size-3" strokeWidth={2.5} />
                  </span>
                </>
              )}
            </span>
            <PencilMark />
          </button>
        </div>
      </Part>

      <Part title={t('Banner Color & Image')}>
        <div className="flex items-center gap-2">
          <input
            type="color"
            aria-label={t('Warna banner')}
            value={/^#[0-9a-f]{6}$/i.test(fields.bannerColor) ? fields.bannerColor : '#000000'}
            onChange={({ target }) => onChange({ bannerColor: target.value })}
            className="size-8 shrink-0 cursor-pointer pointer-coarse:size-11 rounded-lg border border-border bg-transparent p-0 [&::-moz-color-swatch]:rounded-[7px] [&::-moz-color-swatch]:border-0 [&::-webkit-color-swatch]:rounded-[7px] [&::-webkit-color-swatch]:border-0 [&::-webkit-color-swatch-wrapper]:p-0"
          />
          <Input
            thin
            aria-label={t('Kode warna')}
            value={fields.bannerColor}
            onChange={({ target }) => onChange({ bannerColor: target.value })}
            className="w-21 shrink-0 font-mono text-xs pointer-coarse:w-27"
          />
          <Button
            type="button"
            variant="secondary"
            size="sm"
            className="min-w-0 flex-1 pointer-coarse:h-11"
            onClick={() => setPicker('banner')}
          >
            {t('Pilih Banner')}
          </Button>
          {fields.bannerUrl && <IconButton icon={Trash2} label={t('Hapus Gambar Banner')} onClick={() => onChange({ bannerUrl: null })} />}
        </div>
      </Part>

      <Part title={t('Profile Effect & Frame')}>
        <div className="grid grid-cols-2 gap-2">
          <FormSelect
            size="sm"
            className="[&_label]:font-normal [&_label]:text-quiet"
            label={t('Avatar Frame')}
            options={PROFILE_FRAMES.map(({ id, label }) => ({ value: id, label: t(label) }))}
            value={fields.profileFrame}
            onChange={(profileFrame) => onChange({ profileFrame })}
          />
          <FormSelect
            size="sm"
            className="[&_label]:font-normal [&_label]:text-quiet"
            label={t('Visual Effect')}
            options={PROFILE_EFFECTS.map(({ id, label }) => ({ value: id, label: t(label) }))}
            value={fields.profileEffect}
            onChange={(profileEffect) => onChange({ profileEffect })}
          />
        </div>
      </Part>

      <Part title={t('Display Name Style')}>
        <button
          type="button"
          onClick={() => setPicker('name')}
          className={mergeClassNames(
            'flex h-11 w-full items-center justify-between gap-3 rounded-lg px-3.5 in-data-[ground=light]:bg-plate',
            tile,
          )}
        >
          <span className="truncate text-base font-bold" style={displayNameTextStyle(parseDisplayNameStyle(fields.displayNameStyle))}>
            {name}
          </span>
          <Pencil aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
        </button>
      </Part>

      <Part title={t('Profile Theme')}>
        <div
          className="relative h-16 rounded-lg pointer-coarse:h-24 inset-ring inset-ring-line"
          style={{ background: `linear-gradient(to bottom, ${colors.primary}, ${colors.accent})` }}
        >
          <Swatch color={colors.primary} label={t('Pilih Warna Utama')} onClick={() => setPicker('primary')} className="top-2" />
          <Swatch color={colors.accent} label={t('Pilih Warna Aksen')} onClick={() => setPicker('accent')} className="bottom-2" />
        </div>
      </Part>

      <Part title={t('Profile Banner')}>
        <button
          type="button"
          aria-label={t('Ubah Banner')}
          onClick={() => setPicker('banner')}
          className="group relative block h-16 w-full overflow-hidden rounded-lg"
          style={{ backgroundColor: fields.bannerColor }}
        >
          {fields.bannerUrl && <img src={fields.bannerUrl} alt="" className="size-full object-cover" />}
          <span className="absolute inset-0 grid place-items-center bg-black/50 text-sm font-medium text-white opacity-0 transition-opacity group-hover:opacity-100 group-focus-visible:opacity-100">
            {t('Ubah Banner')}
          </span>
        </button>
      </Part>

      <Part title={t('Animated Avatar')}>
        <button
          type="button"
          aria-label={t('Pilih Avatar')}
          onClick={() => setPicker('avatar')}
          className={mergeClassNames('flex h-12 w-full items-center justify-between rounded-lg px-3', tile)}
        >
          <span className={mergeClassNames(round, 'size-8 text-xs')}>{face}</span>
          <Pencil aria-hidden className="size-4 text-quiet" strokeWidth={1.75} />
        </button>
      </Part>

      <DialogPane isOpen={picker !== null} onClose={close}>
        {picker && <EditPicker {...props} picker={picker} onClose={close} />}
      </DialogPane>
    </div>
  )
}

const tile = 'bg-press hover:bg-raised-hover'
const large = 'relative grid h-22 place-items-center rounded-lg'
const round = 'grid shrink-0 place-items-center overflow-hidden rounded-full bg-tint font-semibold text-link'

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="space-y-1.5">
    <h3 className="text-xs font-medium text-quiet">{title}</h3>
    {children}
  </section>
)

const PencilMark = () => (
  <span className="absolute right-2 bottom-2 grid size-6 place-items-center rounded-md bg-press">
    <Pencil aria-hidden className="size-3.5" />
  </span>
)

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
