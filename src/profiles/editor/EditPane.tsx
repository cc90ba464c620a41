/*
 * Lays out the sections in which a profile's looks are edited, and opens the dialogs for them. The
 * values come from the parent in fields. Simple controls send changes straight back through
 * onChange, while larger choices name a picker, and EditPicker then draws the matching dialog. A
 * single state holds that name, so no more than one of these dialogs is open at a time.
 */
import { Pencil } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { DialogPane } from '@/ui/DialogPane'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { isNameplate, NameplateBackground } from '@/ui/people/NameplateBackground'
import { displayNameTextStyle, parseDisplayNameStyle } from '@/ui/people/name-style/displayNameStyle'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { BannerGround } from '../card/BannerGround'
import { nameOfNameplate } from '../decorations/finery'
import { AvatarTiles } from './AvatarTiles'
import { BannerFields } from './BannerFields'
import { EditPicker, type PickerName, type Wardrobe } from './EditPicker'
import { LookSelects } from './LookSelects'
import { ThemeSwatches } from './ThemeSwatches'
import { useTranslation } from './texts'
import { tileGround } from './tileClasses'

/** What the card wears. Nothing here is stored before the editor saves, but for pictures. */
export function EditPane(props: Wardrobe) {
  // props is kept whole as well, to be handed on to EditPicker.
  const { fields, onChange, currentUserName: name, avatar } = props
  const { t } = useTranslation()
  // null means that no dialog is open. 'avatar' and 'banner' are each set from two places below,
  // and both lead to the same dialog.
  const [picker, setPicker] = useState<PickerName | null>(null)
  // Given to both DialogPane and the picker in it, so either can end the dialog. The picker is
  // unmounted with it, which drops a choice that wasn't applied.
  const close = () => setPicker(null)

  // Without the isNameplate check, nameOfNameplate would print the raw id of a nameplate that
  // isn't listed; a blank bar shows instead. ThemeSwatches gets setPicker itself, and so names the
  // picker to open. EditPicker is mounted only while a picker is named, so each opening starts
  // afresh from fields. The display name's px-2 is offset by -mx-2: the text stays in line, but
  // truncate clips 0.5rem further out on either side, which leaves room for styles that reach past
  // the letters.
  return (
    <div className="space-y-4">
      <Part title={t('Nameplate')}>
        <button
          type="button"
          title={t('Change Nameplate')}
          onClick={() => setPicker('nameplate')}
          className={mergeClassNames(
            'relative flex h-13 w-full items-center gap-3 rounded-lg px-2.5 text-left',
            isNameplate(fields.nameplate) ? 'bg-plate' : tileGround,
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
        <AvatarTiles
          face={<UserAvatar name={name} imageUrl={avatar} size={56} />}
          decorationId={fields.avatarDecoration}
          onPickAvatar={() => setPicker('avatar')}
          onPickDecoration={() => setPicker('decoration')}
        />
      </Part>

      <Part title={t('Banner Color & Image')}>
        <BannerFields fields={fields} onChange={onChange} onPick={() => setPicker('banner')} />
      </Part>

      <Part title={t('Profile Effect & Frame')}>
        <LookSelects fields={fields} onChange={onChange} />
      </Part>

      <Part title={t('Display Name Style')}>
        <button
          type="button"
          onClick={() => setPicker('name')}
          className={mergeClassNames('flex h-11 w-full items-center justify-between gap-3 rounded-lg px-3.5', tileGround)}
        >
          <span className="-mx-2 truncate px-2 text-base/8 font-bold">
            <span style={displayNameTextStyle(parseDisplayNameStyle(fields.displayNameStyle), name)}>{name}</span>
          </span>
          <Pencil aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
        </button>
      </Part>

      <Part title={t('Profile Theme')}>
        <ThemeSwatches theme={fields.theme} onPick={setPicker} />
      </Part>

      <Part title={t('Profile Banner')}>
        <button
          type="button"
          aria-label={t('Ubah Banner')}
          onClick={() => setPicker('banner')}
          className="group relative block h-16 w-full overflow-hidden rounded-lg"
        >
          <BannerGround color={fields.bannerColor} url={fields.bannerUrl} className="h-full mask-none" />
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
          className={mergeClassNames('flex h-12 w-full items-center justify-between rounded-lg px-3', tileGround)}
        >
          <UserAvatar name={name} imageUrl={avatar} size={32} />
          <Pencil aria-hidden className="size-4 text-quiet" strokeWidth={1.75} />
        </button>
      </Part>

      <DialogPane isOpen={picker !== null} onClose={close}>
        {picker && <EditPicker {...props} picker={picker} onClose={close} />}
      </DialogPane>
    </div>
  )
}

/**
 * Gives the sections one heading style and spacing. It can stand below its use, since EditPane
 * runs only after the module has loaded.
 */
const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="space-y-1.5">
    <h3 className="text-xs font-medium text-quiet">{title}</h3>
    {children}
  </section>
)
