import { defaultProfile } from '@/core/services/profileApi'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { isPictureAddress } from '@/ui/people/isPictureAddress'

type BannerGroundProps = { color: string; url?: string | null | undefined; className?: string }

/** Ours, for whoever has chosen none. */
export const usualColor = '#0f8a74'
const usual = `radial-gradient(circle at 12% 0, #ffffff38 0 28%, #fff0 28.5%), radial-gradient(circle at 92% 8%, #ffffff2e 0 34%, #fff0 34.5%), linear-gradient(120deg, ${usualColor}, #10b981)`

/** A profile's banner above its name: it fades into the card before the text begins. */
export const BannerGround = ({ color, url, className }: BannerGroundProps) => (
  <span aria-hidden className={mergeClassNames('absolute inset-x-0 top-0 block h-34 mask-b-from-45%', className)}>
    {url && isPictureAddress(url) ? (
      <img src={url} alt="" draggable={false} className="size-full object-cover" />
    ) : (
      <span className="block size-full" style={color === defaultProfile.bannerColor ? { background: usual } : { backgroundColor: color }} />
    )}
  </span>
)
