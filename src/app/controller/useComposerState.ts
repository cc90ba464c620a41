import { useState } from 'react'
import { createComposerState } from '@/chat/sending/composerState'

export function useComposerState() {
  const [draft] = useState(createComposerState)
  const [isTemplatePopoverOpen, setIsTemplatePopoverOpen] = useState(false)
  return { draft, isTemplatePopoverOpen, setIsTemplatePopoverOpen }
}
