import { use, useId } from 'react'
import { entryOf } from '@/core/shapes'
import './drawings.css'
import { StillFinery } from './StillFinery'
import { stillPicture } from './stillPicture'

const drawings = import.meta.glob<string>('./*.svg', { query: '?raw', import: 'default', eager: true })

/** One of our drawings, or nothing. */
export function FineryDrawing({ name }: { name: string }) {
  const isStill = use(StillFinery)
  const drawing = entryOf(drawings, `./${name}.svg`)
  if (!drawing) return null
  return isStill ? <StillDrawing name={name} drawing={drawing} /> : <LiveDrawing drawing={drawing} />
}

/** Its gradients get names of their own, since the same one may stand on the page often. */
function LiveDrawing({ drawing }: { drawing: string }) {
  const id = useId()
  const own = drawing.replaceAll('id="', `id="${id}`).replaceAll('url(#', `url(#${id}`)
  // biome-ignore lint/security/noDangerouslySetInnerHtml: only files of this folder get here
  return <span className="finery block size-full" dangerouslySetInnerHTML={{ __html: own }} />
}

function StillDrawing({ name, drawing }: { name: string; drawing: string }) {
  const picture = use(stillPicture(name, drawing))
  const place = name.startsWith('decoration-') ? 'absolute -inset-[10%] size-[120%] max-w-none' : 'size-full object-contain object-right'
  return <img src={picture} alt="" draggable={false} className={place} />
}
