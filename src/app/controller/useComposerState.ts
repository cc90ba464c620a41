/*
 * Resumes the text kept in this tab on mount, keeps it again on pagehide, and starts an empty
 * draft at sign-out.
 */
import { useEffect, useState } from 'react'
import { createComposerState } from '@/chat/sending/composerState'
import { readTabText, writeTabText } from '@/core/tabText'
import { listen } from '@/core/windowEvents'

const key = 'quorvane_draft'

function resumeDraft() {
  const draft = createComposerState()
  draft.inputText.write(readTabText(key))
  return draft
}

export function useComposerState() {
  const [draft, setDraft] = useState(resumeDraft)

  // Runs again for a new draft: a listener left on the old one would keep the text from before the
  // sign-out.
  useEffect(() => {
    const keep = () => writeTabText(key, draft.inputText.read())
    window.addEventListener('pagehide', keep)
    return () => window.removeEventListener('pagehide', keep)
  }, [draft])

  // Whoever signs in next must not find, or send, what somebody else was writing.
  useEffect(() => listen('quorvane_logout', () => setDraft(createComposerState())), [])
  return draft
}
