import { mergeClassNames } from '../mergeClassNames'
import { Finery } from './finery/Finery'
import { isPictureAddress } from './isPictureAddress'

type AvatarDecorationOverlayProps = {
  /** One of ours, or the address of a picture. */
  decorationId?: string | null
  className?: string
}

/** What somebody wears around their face. Stands in the round box of the avatar and overhangs it a little. */
export function AvatarDecorationOverlay({ decorationId, className }: AvatarDecorationOverlayProps) {
  if (!decorationId || decorationId === 'none') return null
  return (
    <span
      aria-hidden
      data-slot="avatar-decoration"
      className={mergeClassNames('pointer-events-none absolute -inset-[12%] z-20 select-none @container/finery', className)}
    >
      {isPictureAddress(decorationId) ? (
        <img src={decorationId} alt="" draggable={false} className="size-full object-contain drop-shadow-[0_0_8px_rgb(0_0_0/0.8)]" />
      ) : (
        <Finery name={`decoration-${decorationId}`} />
      )}
    </span>
  )
}
