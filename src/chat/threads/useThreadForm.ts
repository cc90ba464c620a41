import { useRef, useState } from 'react'
import type { Message } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'
import { layOver, newThreadIn } from './threadTexts'

/** The dialog in which a thread is begun, of its own or on a message. */
export function useThreadForm(channelId: string, t: Translate) {
  const [isOpen, setIsOpen] = useState(false)
  const [start, setStart] = useState<Message>()
  const putBack = useRef<(() => void)[]>([])
  const newThread = newThreadIn(channelId)

  /** A thread on a message begins with it, so the form asks for no words: those that it held belong to another thread. */
  const open = (message?: Message) => {
    const name = message && t('Diskusi: {{text}}', { text: message.senderName })
    if (name) putBack.current.push(layOver(newThread.name, name), layOver(newThread.message, ''))
    setStart(message)
    setIsOpen(true)
  }
  const close = () => {
    for (const bringBack of putBack.current.splice(0)) bringBack()
    setIsOpen(false)
  }

  return { isOpen, start, newThread, open, close }
}
