import { type ComponentProps, useId } from 'react'
import { logoBox, logoPath } from './logoPath'

/** Colours and where they stand, from the top (or the top left corner) on. */
export type Gradient = { stops: Record<string, number>; diagonal?: true }

type LogoDrawingProps = Omit<ComponentProps<'svg'>, 'fill'> & { paint: string | Gradient }

export function LogoDrawing({ paint, ...props }: LogoDrawingProps) {
  // Many logos share a page: each needs a gradient of its own name.
  const id = useId()
  return (
    <svg role="img" aria-label="Quorvane Logo" viewBox={`0 0 ${logoBox.width} ${logoBox.height}`} {...props}>
      {typeof paint !== 'string' && (
        <defs>
          <linearGradient id={id} x1="0" y1="0" x2={paint.diagonal ? 1 : 0} y2="1">
            {Object.entries(paint.stops).map(([colour, offset]) => (
              <stop key={offset} offset={offset} stopColor={colour} />
            ))}
          </linearGradient>
        </defs>
      )}
      <path d={logoPath} fillRule="evenodd" fill={typeof paint === 'string' ? paint : `url(#${id})`} />
    </svg>
  )
}
