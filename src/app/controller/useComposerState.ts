import { useEffect, useState } from 'react'
import { createComposerState } from '@/chat/sending/composerState'
import { listen } from '@/core/windowEvents'

export function useComposerState() {
  const [draft, setDraft] = useState(createComposerState)
  const [isTemplatePopoverOpen, setIsTemplatePopoverOpen] = useState(false)
  // Whoever signs in next must not find, or send, what somebody else was writing.
  useEffect(() => listen('quorvane_logout', () => setDraft(createComposerState())), [])
  return { draft, isTemplatePopoverOpen, setIsTemplatePopoverOpen }
}
