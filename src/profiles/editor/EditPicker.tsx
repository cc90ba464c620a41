/*
 * Turns a picker's name into its dialog, filled from the profile's fields, and turns the dialog's
 * answer into a change for the parent. Choices about looks go out through onChange as a part with
 * one key, while pictures go through onAvatar and onBanner. It keeps no state of its own, and
 * relies on the parent to take it away when onClose is called.
 */
import { Dialog, DialogContent } from '@/ui/Dialog'
import { AvatarDecorationPicker } from '../decorations/AvatarDecorationPicker'
import { NameplatePicker } from '../decorations/NameplatePicker'
import { DisplayNameStyleDialog } from '../name-style/DisplayNameStyleDialog'
import { ProfileImagePicker } from '../pictures/ProfileImagePicker'
import { customTheme, themeColors } from '../theme/profileTheme'
import { ThemeColorPicker } from '../theme/ThemeColorPicker'
import type { ProfileFields } from './profileFields'
import { useTranslation } from './texts'

/**
 * 'primary' and 'accent' are also the keys by which the theme's colours are read and written in
 * EditPicker.
 */
export type PickerName = 'nameplate' | 'decoration' | 'avatar' | 'banner' | 'name' | 'primary' | 'accent'

export type Wardrobe = {
  fields: ProfileFields
  onChange(part: Partial<ProfileFields>): void
  currentUserName: string
  username: string
  /**
   * Kept apart from fields, unlike the banner's url.
   */
  avatar?: string | null
  /** It is stored already. */
  onAvatar(url: string): void
  /** So is it. */
  onBanner(url: string): void
}

type EditPickerProps = Wardrobe & { picker: PickerName; onClose(): void }

/** The dialog in which one thing of the card is chosen. */
export function EditPicker(props: EditPickerProps) {
  const { picker, fields, onChange, currentUserName: name, username, avatar, onAvatar, onBanner, onClose } = props
  const { t } = useTranslation()
  const colors = themeColors(fields.theme)
  switch (picker) {
    case 'nameplate':
      return (
        <NameplatePicker
          currentNameplate={fields.nameplate}
          avatarUrl={avatar}
          userName={name}
          avatarDecoration={fields.avatarDecoration}
          onApply={(nameplate) => onChange({ nameplate })}
          onClose={onClose}
        />
      )
    case 'decoration':
      return (
        <AvatarDecorationPicker
          currentDecoration={fields.avatarDecoration}
          avatarUrl={avatar}
          onApply={(avatarDecoration) => onChange({ avatarDecoration })}
          onClose={onClose}
        />
      )
    // picker is narrowed to 'avatar' here, so it serves as the mode too.
    case 'avatar':
      return <ProfileImagePicker mode={picker} currentImageUrl={avatar} onSelectImage={onAvatar} onClose={onClose} />
    case 'banner':
      return <ProfileImagePicker mode={picker} currentImageUrl={fields.bannerUrl} onSelectImage={onBanner} onClose={onClose} />
    case 'name':
      return (
        <DisplayNameStyleDialog
          currentUserName={name}
          username={username}
          avatarUrl={avatar}
          bannerColor={fields.bannerColor}
          bannerUrl={fields.bannerUrl}
          initialStyle={fields.displayNameStyle}
          onApply={(displayNameStyle) => onChange({ displayNameStyle })}
          onClose={onClose}
        />
      )
  }
  // Each case above returns, so 'primary' and 'accent' alone get this far, and TypeScript can
  // accept colors[picker] below. A new name in PickerName needs its own case, or it would land in
  // the colour dialog.
  const title = t(picker === 'primary' ? 'Warna Utama' : 'Warna Aksen')
  // There is no apply step here: each change of colour goes to onChange at once. The spread keeps
  // the other colour, so picking an accent calls customTheme with the old primary and the new
  // accent.
  return (
    <Dialog open onOpenChange={onClose}>
      <DialogContent
        aria-label={title}
        showCloseButton={false}
        overlayClassName="bg-black/20"
        // Beside the card, which shows every step.
        className="w-fit p-4 sm:w-fit sm:p-4 md:right-1/2 xl:right-[62%]"
      >
        <ThemeColorPicker
          title={title}
          color={colors[picker]}
          onChange={(color) => onChange({ theme: customTheme({ ...colors, [picker]: color }) })}
          onClose={onClose}
        />
      </DialogContent>
    </Dialog>
  )
}
