import { mergeClassNames } from '../mergeClassNames'
import { AppLogo } from './AppLogo'
import { type AppIconStyle, appIconStyles } from './appIconStyles'
import { LogoDrawing } from './LogoDrawing'

type AppIconProps = { iconId?: string; className?: string /** The class of the tile's corners. */; rounded?: string }

const logoArea = 'relative size-[62%]'

function StyledTile({ overlay, paint, logo, front }: AppIconStyle) {
  return (
    <>
      {overlay}
      <LogoDrawing paint={paint} className={mergeClassNames(logoArea, logo)} />
      {front}
    </>
  )
}

/** The product's icon in the style that a person chose; it fills the box that it stands in. */
export function AppIcon({ iconId = 'classic', className, rounded = 'rounded-xl' }: AppIconProps) {
  const id = iconId.toLowerCase()
  const style = id === 'default' ? null : (appIconStyles.get(id) ?? appIconStyles.get('classic'))
  return (
    <span
      aria-hidden
      data-slot="app-icon"
      className={mergeClassNames(
        'relative grid size-full place-items-center overflow-hidden bg-origin-border select-none [&>*]:pointer-events-none',
        style?.tile ?? 'bg-sidebar-accent shadow-xs',
        rounded,
        className,
      )}
    >
      {style ? <StyledTile {...style} /> : <AppLogo className={logoArea} />}
    </span>
  )
}
