import { type RefObject, useEffect, useState } from 'react'
import type { LiveValue } from '@/core/liveValue'
import type { Person } from '@/core/records'
import { writeAt } from '../placeCaret'
import { buildMentionSuggestions, type MentionRole, type MentionSuggestion } from './buildMentionSuggestions'
import { findMentionQuery, insertMention, startMention } from './mentionText'

type Input = {
  inputText: LiveValue<string>
  field: RefObject<HTMLTextAreaElement | null>
  members: Person[]
  roles: MentionRole[]
  mayCallEverybody: boolean
}

export type MentionMenuState = ReturnType<typeof useMentionMenu>

/** Whom the "@" before the caret may mean, and which of them is lit. */
export function useMentionMenu({ inputText, field, members, roles, mayCallEverybody }: Input) {
  const [query, setQuery] = useState<string | null>(null)
  const [highlight, setHighlight] = useState(0)
  const suggestions = query === null ? [] : buildMentionSuggestions(query, members, roles, mayCallEverybody)

  const close = () => setQuery(null)

  // A text that has been sent takes its mention along, and so does one that waits in another channel.
  useEffect(() => {
    const stop = inputText.watch(() => inputText.read() === '' && setQuery(null))
    return () => {
      stop()
      setQuery(null)
    }
  }, [inputText])

  const pick = ({ value }: MentionSuggestion) => {
    const { text, caret } = insertMention(inputText.read(), field.current?.selectionStart ?? inputText.read().length, value)
    close()
    setHighlight(0)
    writeAt(field, inputText, text, caret)
  }

  return {
    suggestions,
    highlight,
    setHighlight,
    close,
    pick,
    pickHighlighted: () => {
      const suggestion = suggestions[highlight] ?? suggestions[0]
      if (suggestion) pick(suggestion)
    },
    /** Moves up or down, and from one end to the other. */
    move: (step: 1 | -1) => setHighlight((highlight + step + suggestions.length) % suggestions.length),
    /** Looks for a mention before the caret. */
    detect: (text: string, caret: number | null) => {
      const typed = findMentionQuery(text, caret ?? undefined)
      setQuery(typed?.query ?? null)
      if (!typed) setHighlight(0)
    },
    /** Begins one at the end of the text. */
    start: () => {
      setQuery('')
      setHighlight(0)
      writeAt(field, inputText, startMention(inputText.read()))
    },
  }
}
