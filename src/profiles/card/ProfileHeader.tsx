/*
 * Draws the head of a profile card: banner and effect behind, a chip for the person's standing in
 * the corner, name, handle and avatar at the bottom. The caller turns a role into a standing with
 * standingOf and passes it in, together with the stored look. Style and frame are resolved here
 * from their stored text and id.
 */
import { Crown, type LucideIcon, ShieldCheck } from 'lucide-react'
import type { ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import { entryOf } from '@/core/shapes'
import { displayNameTextStyle, parseDisplayNameStyle } from '@/ui/people/name-style/displayNameStyle'
import { type PresenceStatus, UserAvatar } from '@/ui/people/UserAvatar'
import type { ProfileFields } from '../editor/profileFields'
import { useTranslation } from '../texts'
import { BannerGround } from './BannerGround'
import { ProfileEffect } from './ProfileEffect'
import { PROFILE_FRAMES } from './profileLooks'

/**
 * Both texts are translation keys; the header shows chip and icon, not line.
 */
type Standing = { chip: KnownText; line: KnownText; icon?: LucideIcon }

/**
 * Keys are in small letters because standingOf lowers the role before the lookup: 'Owner' finds
 * owner.
 */
const standings: Record<string, Standing> = {
  owner: { chip: 'Pemilik', line: 'Pemilik Platform', icon: Crown },
  admin: { chip: 'Admin', line: 'Administrator', icon: ShieldCheck },
}

/**
 * Also what a missing role gets: it becomes an empty text, which has no entry.
 */
const usual: Standing = { chip: 'Member', line: 'Anggota Komunitas' }

/** On the whole service. */
export const standingOf = (role = ''): Standing => entryOf(standings, role.toLowerCase()) ?? usual

type ProfileHeaderProps = {
  name: string
  /**
   * A node rather than a text, so the caller decides on the markup below the name.
   */
  handle: ReactNode
  picture?: string | null | undefined
  status?: PresenceStatus | undefined
  standing: Standing
  /**
   * Just the fields that are drawn, so a caller needs no complete ProfileFields.
   */
  look: Pick<ProfileFields, 'bannerColor' | 'bannerUrl' | 'profileEffect' | 'profileFrame' | 'displayNameStyle' | 'avatarDecoration'>
}

/** The person below their banner: so they see themselves in the editor, and so others see them. */
export function ProfileHeader({ name, handle, picture, status, standing, look }: ProfileHeaderProps) {
  const { t } = useTranslation()
  // Banner and effect come first because later layers are painted over them. A frame id that is
  // not in PROFILE_FRAMES falls back to a ring in the card's colour, which sets the avatar off
  // from the banner.
  return (
    <header className="relative flex h-44 flex-col justify-end px-4">
      <BannerGround color={look.bannerColor} url={look.bannerUrl} />
      <ProfileEffect id={look.profileEffect} />
      <span className="absolute top-3 right-3 flex items-center gap-1 rounded-md bg-background/85 px-2 py-0.5 text-xs font-semibold">
        {standing.icon && <standing.icon aria-hidden className="size-3.5 text-link" />}
        <span>{t(standing.chip)}</span>
      </span>
      <div className="relative flex items-end gap-3">
        <div className="min-w-0 flex-1 pb-0.5">
          <h3 className="-mx-2 truncate px-2 text-lg/7 font-bold">
            <span style={displayNameTextStyle(parseDisplayNameStyle(look.displayNameStyle), name)}>{name}</span>
          </h3>
          {handle}
        </div>
        <UserAvatar
          name={name}
          imageUrl={picture}
          size={72}
          status={status}
          showStatus
          decoration={look.avatarDecoration}
          className={PROFILE_FRAMES.find(({ id }) => id === look.profileFrame)?.ring ?? 'ring-4 ring-card'}
        />
      </div>
    </header>
  )
}
