import { useId } from 'react'
import './drawings.css'

const drawings = import.meta.glob<string>('./*.svg', { query: '?raw', import: 'default', eager: true })

/** One of our drawings, or nothing. Its gradients get names of their own, since the same one may stand on the page often. */
export function FineryDrawing({ name }: { name: string }) {
  const id = useId()
  const drawing = Object.hasOwn(drawings, `./${name}.svg`) ? drawings[`./${name}.svg`] : undefined
  if (!drawing) return null
  const own = drawing.replaceAll('id="', `id="${id}`).replaceAll('url(#', `url(#${id}`)
  // biome-ignore lint/security/noDangerouslySetInnerHtml: only files of this folder get here
  return <span className="finery block size-full" dangerouslySetInnerHTML={{ __html: own }} />
}
