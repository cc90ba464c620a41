/*
 * Draws the top of a profile card from the editor's fields: banner, effect picture, theme label,
 * then name and avatar. The effect field has two uses: a value starting with 'http' is laid over
 * the whole header as a picture, while CardAvatar gets the same value and draws the effects it
 * knows by id.
 */
import { Palette } from 'lucide-react'
import type { ProfileFields } from '../editor/profileFields'
import { useTranslation } from '../editor/texts'
import { StyledName } from '../name-style/StyledName'
import { BannerGround } from './BannerGround'
import { CardAvatar } from './CardAvatar'

type PreviewHeaderProps = { name: string; avatar?: string | null; fields: ProfileFields }

/** The person, before their banner. */
export function PreviewHeader({ name, avatar, fields }: PreviewHeaderProps) {
  const { t } = useTranslation()
  // The layers have no z-index and stack by their order. The row with the name is relative for
  // that reason: unpositioned, it would be painted beneath the banner.
  return (
    <header className="relative flex h-44 flex-col justify-end px-4.5 pb-1 sm:h-48">
      <BannerGround color={fields.bannerColor || '#1e1f22'} url={fields.bannerUrl} />
      {fields.profileEffect.startsWith('http') && (
        <img src={fields.profileEffect} alt="" className="absolute inset-0 size-full object-cover opacity-80 mix-blend-screen" />
      )}
      <span className="absolute top-3 right-3 flex items-center gap-1.5 rounded-md bg-black/60 px-2 py-1 text-xs font-medium text-white">
        <Palette aria-hidden className="size-3.5" />
        {t('Tema Profil')}
      </span>
      <div className="relative flex items-center gap-3">
        <div className="min-w-0 flex-1">
          <h3 className="flex text-lg/7 font-bold">
            <StyledName styleText={fields.displayNameStyle} className="truncate">
              {name}
            </StyledName>
          </h3>
          <p className="truncate text-sm">{`@${name.toLowerCase().replace(/\s+/g, '')}`}</p>
        </div>
        <CardAvatar
          name={name}
          picture={avatar}
          decoration={fields.avatarDecoration}
          frame={fields.profileFrame}
          effect={fields.profileEffect}
        />
      </div>
    </header>
  )
}
