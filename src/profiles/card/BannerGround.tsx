type BannerGroundProps = { color: string; url?: string | null }

/** A profile's banner behind its name: it fades into the card below, so that text stays readable on any picture. */
export const BannerGround = ({ color, url }: BannerGroundProps) => (
  <span aria-hidden className="absolute inset-0 mask-b-from-35% mask-b-to-95% opacity-90">
    {url ? (
      <img src={url} alt="" draggable={false} className="size-full object-cover" />
    ) : (
      <span className="block size-full" style={{ backgroundColor: color }} />
    )}
  </span>
)
