import { type ComponentType, lazy, useState } from 'react'
import { loadSoon } from './loadSoon'

/**
 * A part that the first screen can do without: it is loaded when it is first shown, or in the first quiet moment before.
 * One that is here already is drawn at once: where React has to wait for a part, even for a moment, it shows it 300 ms later.
 */
export function loadLater<P extends object>(load: () => Promise<ComponentType<P>>) {
  let loaded: ComponentType<P> | undefined
  const loadNow = loadSoon(load, (part) => {
    loaded = part
  })
  const Awaited = lazy(async () => ({ default: await loadNow() }))
  // biome-ignore lint/correctness/noComponentHookFactories: each part is made once, when its file is read
  function Part(props: P) {
    const [Shown] = useState(() => loaded ?? Awaited)
    return <Shown {...props} />
  }
  return Object.assign(Part, { load: loadNow })
}
