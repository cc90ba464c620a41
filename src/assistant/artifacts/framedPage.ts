import type { Artifact } from './artifact'
import { previewPage } from './previewPage'

/** What the sandboxed frame is told: the page to show, and whether the theme around it is light or dark. */
type FramedPage = { page: string; scheme: string }

export const framedPage = (artifact: Artifact): FramedPage => ({
  page: previewPage(artifact),
  scheme: getComputedStyle(document.documentElement).colorScheme,
})
