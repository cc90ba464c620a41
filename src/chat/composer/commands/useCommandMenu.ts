import { type RefObject, useState } from 'react'
import type { LiveValue } from '@/core/liveValue'
import type { Colony } from '@/core/records'
import { writeAt } from '../placeCaret'
import { findSlashCommands } from './slashCommands'

type Input = { text: string; inputText: LiveValue<string>; field: RefObject<HTMLTextAreaElement | null>; activeColony?: Colony }

/** The commands of the colony's apps while the text begins with "/". */
export function useCommandMenu({ text, inputText, field, activeColony }: Input) {
  const [isEnabled, setEnabled] = useState(true)
  const [highlight, setHighlight] = useState(0)
  const isCommand = isEnabled && text.startsWith('/')
  const entries = isCommand ? findSlashCommands(text, activeColony) : []
  const close = () => setEnabled(false)

  return {
    isCommand,
    entries,
    highlight,
    close,
    closeFromMenu: () => {
      close()
      field.current?.focus()
    },
    /** A closed menu comes back with the next change of a command. */
    followText: (next: string) => next.startsWith('/') && setEnabled(true),
    move: (step: 1 | -1) => setHighlight(Math.max(0, Math.min(highlight + step, entries.length - 1))),
    pick: (command: string) => writeAt(field, inputText, `${command} `),
  }
}
