import { createContext, type ReactNode, useContext, useState } from 'react'
import { escapePattern } from '@/core/escapePattern'
import type { Colony, Emoji } from '@/core/records'
import { useSame } from '@/core/useSame'
import { isPictureAddress } from '@/ui/people/isPictureAddress'

/** The emoji by their codes, and what finds these in a text. */
type Known = { byCode: Map<string, Emoji>; codes: RegExp }

const isCode = (text: string): boolean => /^:[^\s:]+:$/.test(text)
/** Most texts with a colon have none. */
export const mayHoldEmoji = (text: string): boolean => /:[^\s:]+:/.test(text)
/** Nobody's words are replaced by other words. */
const isSymbol = (text: string): boolean => /^\P{L}{1,20}$/u.test(text)

function know(emojis: Emoji[] = []): Known | undefined {
  const usable = emojis.filter(({ code, url }) => isCode(code) && (isPictureAddress(url) || isSymbol(url)))
  const byCode = new Map(usable.reverse().map((emoji) => [emoji.code, emoji])) // of two with one code the older one counts
  const codes = [...byCode.keys()].map(escapePattern).join('|')
  return codes ? { byCode, codes: new RegExp(`(${codes})`) } : undefined
}

const OwnEmojisContext = createContext<Known | undefined>(undefined)

/** Lets the texts within show a colony's own emoji. */
export function OwnEmojis({ emojis, children }: { emojis: Colony['emojis']; children: ReactNode }) {
  const same = useSame(emojis)
  return <OwnEmojisContext value={know(same)}>{children}</OwnEmojisContext>
}

/** Splits a text into words and emoji. */
export function useOwnEmojis(text: string): (string | Emoji)[] {
  const known = useContext(OwnEmojisContext)
  return known ? text.split(known.codes).map((part) => known.byCode.get(part) ?? part) : [text]
}

/** As high as the text around it. Where a picture is missing, its code says what is meant. */
export function OwnEmoji({ code, url }: Emoji) {
  const [isMissing, setMissing] = useState(false)
  if (!isPictureAddress(url)) {
    return (
      <span role="img" aria-label={code} title={code}>
        {url}
      </span>
    )
  }
  return (
    <span>
      {isMissing ? (
        code
      ) : (
        <img
          src={url}
          alt={code}
          title={code}
          loading="lazy"
          onError={() => setMissing(true)}
          className="inline-block size-[1.2em] object-contain align-[-0.28em]"
        />
      )}
    </span>
  )
}
