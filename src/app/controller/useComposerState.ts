import { useState } from 'react'
import { createLiveValue } from '@/core/liveValue'
import type { Attachment, Message } from '@/core/records'

/** What is being written: one text, one answered message and one tray of files, wherever the person goes meanwhile. */
export function useComposerState() {
  const [inputText] = useState(() => createLiveValue<string>(''))
  const [replyingToMessage, setReplyingToMessage] = useState<Message | null>(null)
  const [stagedAttachments, setStagedAttachments] = useState<Attachment[]>([])
  const [isTemplatePopoverOpen, setIsTemplatePopoverOpen] = useState(false)
  return {
    inputText,
    setInputText: inputText.write,
    replyingToMessage,
    setReplyingToMessage,
    stagedAttachments,
    setStagedAttachments,
    isTemplatePopoverOpen,
    setIsTemplatePopoverOpen,
  }
}
