import { useEffect, useState } from 'react'
import { createComposerState } from '@/chat/sending/composerState'
import { listen } from '@/core/windowEvents'

const key = 'quorvane_draft' // for this tab alone

/** A reload takes no words along, whoever asked for it: the page itself does when a newer version of it is out. */
function resumeDraft() {
  const draft = createComposerState()
  try {
    draft.inputText.write(sessionStorage.getItem(key) ?? '')
  } catch {
    // Storage is forbidden here: the text begins anew.
  }
  return draft
}

export function useComposerState() {
  const [draft, setDraft] = useState(resumeDraft)

  useEffect(() => {
    const keep = () => {
      try {
        sessionStorage.setItem(key, draft.inputText.read())
      } catch {
        // Forbidden, or full.
      }
    }
    window.addEventListener('pagehide', keep)
    return () => window.removeEventListener('pagehide', keep)
  }, [draft])

  // Whoever signs in next must not find, or send, what somebody else was writing.
  useEffect(() => listen('quorvane_logout', () => setDraft(createComposerState())), [])
  return draft
}
