import { useState } from 'react'
import type { Colony } from '@/core/records'
import { findSlashCommands } from './slashCommands'

/** The commands of the colony's apps while the text begins with "/". */
export function useCommandMenu(text: string, activeColony?: Colony) {
  const [isEnabled, setEnabled] = useState(true)
  const [highlight, setHighlight] = useState(0)
  const isCommand = isEnabled && text.startsWith('/')
  const entries = isCommand ? findSlashCommands(text, activeColony) : []

  return {
    isCommand,
    entries,
    highlight,
    close: () => setEnabled(false),
    /** A closed menu comes back with the next change of a command. */
    followText: (next: string) => next.startsWith('/') && setEnabled(true),
    move: (step: 1 | -1) => setHighlight(Math.max(0, Math.min(highlight + step, entries.length - 1))),
  }
}
