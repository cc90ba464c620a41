import type { Artifact } from './artifact'
import { framedPage } from './framedPage'

const key = 'quorvane_artifact_tab' // read by public/artifact/around.js

/**
 * Opens a page of ours that holds nothing but the sandboxed frame. A new tab starts with a copy of this one's session storage:
 * that is how the artifact gets there.
 */
export function openArtifactTab(artifact: Artifact): void {
  try {
    sessionStorage.setItem(key, JSON.stringify({ title: artifact.title, ...framedPage(artifact) }))
    const tab = window.open('/artifact/around.html', '_blank')
    if (tab) tab.opener = null
  } finally {
    sessionStorage.removeItem(key)
  }
}
