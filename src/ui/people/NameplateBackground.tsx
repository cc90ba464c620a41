import { mergeClassNames } from '../mergeClassNames'
import { Finery } from './finery/Finery'
import { isPictureAddress } from './isPictureAddress'

type NameplateBackgroundProps = {
  /** One of ours, or the address of a picture. */
  nameplateId?: string | null
  imageUrl?: string
  className?: string
}

/** Whether there is one to show: its ground is dark in every theme, so what stands on it needs `bg-plate`. */
export const isNameplate = (id?: string | null): id is string => Boolean(id) && id !== 'none'

/** The artwork behind somebody's name. Fills its positioned parent; what stands on it must lie above. */
export function NameplateBackground({ nameplateId, imageUrl, className }: NameplateBackgroundProps) {
  const id = isNameplate(nameplateId) ? nameplateId : ''
  const picture = imageUrl || (isPictureAddress(id) ? id : '')
  if (!id && !picture) return null
  return (
    <span
      data-slot="nameplate"
      className={mergeClassNames('pointer-events-none absolute inset-0 overflow-hidden rounded-lg select-none', className)}
    >
      {picture && (
        <img src={picture} alt="Nameplate Graphic" draggable={false} className="absolute inset-0 size-full object-cover opacity-90" />
      )}
      {id && !isPictureAddress(id) && (
        <span aria-hidden className="absolute inset-0">
          <Finery name={`nameplate-${id}`} />
        </span>
      )}
    </span>
  )
}
