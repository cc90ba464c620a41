import type { Artifact } from './artifact'
import { framedPage } from './framedPage'

/**
 * Runs an artifact in a page of ours that is sandboxed without our origin: it reaches neither the session nor storage. The frame
 * takes one page; give it a `key` that changes with the artifact's text.
 */
export function ArtifactFrame({ artifact }: { artifact: Artifact }) {
  const fill = (frame: HTMLIFrameElement | null) => {
    const send = () => {
      frame?.style.removeProperty('visibility')
      frame?.contentWindow?.postMessage(framedPage(artifact), window.location.origin)
      // The button that asked for it may have gone with the start screen, and the focus lie around the frame: keys then belong to
      // the game or calculator.
      if (document.activeElement?.contains(frame)) frame?.focus()
    }
    frame?.addEventListener('load', send, { once: true })
    return () => frame?.removeEventListener('load', send)
  }
  return (
    <iframe
      ref={fill}
      src="/artifact/around.html"
      title={artifact.title || 'Artifact Preview'}
      className="block size-full border-0"
      style={{ visibility: 'hidden' }} // an empty frame is white, whatever the theme
    />
  )
}
