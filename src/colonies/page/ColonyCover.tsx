/*
 * Draws the band across the top of a card, with the colony's icon overlapping its lower edge. The
 * band is the colony's own picture, enlarged and blurred, or a gradient chosen by its name.
 */
import type { Colony } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { avatarGradient } from '@/ui/people/avatarGradient'
import { HubIcon } from '@/ui/people/HubIcon'

/** The colony's tile on the colours of its picture. */
export function ColonyCover({ colony }: { colony: Colony }) {
  // An empty `iconUrl` counts as no picture in both checks, so the band gets either the gradient
  // or the image and never both.
  const { name, iconUrl } = colony
  return (
    <div className="mb-2 shrink-0">
      <div className={mergeClassNames('h-14 overflow-hidden sm:h-16', !iconUrl && `${avatarGradient(name)} opacity-60`)}>
        {iconUrl && (
          <img src={iconUrl} alt="" loading="lazy" className="size-full scale-150 object-cover opacity-70 blur-lg saturate-150" />
        )}
      </div>
      <span className="relative -mt-6 ml-3 grid size-12 place-items-center overflow-hidden rounded-tile bg-raised ring-3 ring-card">
        <HubIcon hub={colony} />
      </span>
    </div>
  )
}
