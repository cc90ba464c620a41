import { ENCRYPTED_PREFIX } from '@/core/encryption'
import { useTranslation } from '../texts'
import { renderFormattedMessage, useIsFormatted } from './renderFormattedMessage'
import { useReadableText } from './useReadableText'

type MessageContentProps = {
  content: string
  /** Whose key opens an encrypted text. */
  channelId?: string
  /** For one line of text inside another one, such as a reply's excerpt. */
  inline?: boolean
}

const inOneLine = (text: string): string =>
  text
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean)
    .join(' ')

/** The text of a message. Nobody sees how it is stored. */
export function MessageContent({ content, channelId, inline = false }: MessageContentProps) {
  const text = useReadableText(content, channelId)
  const lines = inline ? text && inOneLine(text) : text
  const isFormatted = useIsFormatted(lines)
  const written = lines && isFormatted ? renderFormattedMessage(lines) : lines
  const shown = written ?? <Decrypting content={content} isShort={inline} />
  // Whoever answers another message instead gets a new element: no piece can be taken out of what the browser has translated.
  if (inline) return <bdi key={text}>{shown}</bdi>
  return (
    <div className="w-fit max-w-170 text-message wrap-anywhere whitespace-pre-wrap text-soft select-text [unicode-bidi:plaintext]">
      {shown}
    </div>
  )
}

const overhead = ENCRYPTED_PREFIX.length + 'initialisation..:'.length
const textLength = (encrypted: string) => Math.max(0, Math.floor(((encrypted.length - overhead) * 3) / 4) - 16)

/** As long as the text will be, so that the rows around it stand still; shown only when it takes a while. */
function Decrypting({ content, isShort }: { content: string; isShort: boolean }) {
  const { t } = useTranslation()
  const label = t('Mendekripsi pesan...')
  const rest = isShort ? 0 : textLength(content) - label.length
  return (
    <>
      <span aria-hidden className="animate-fade-in text-quiet [animation-delay:400ms] [animation-fill-mode:backwards]">
        {label}
      </span>
      {rest > 0 && (
        <span aria-hidden className="invisible">
          {' apa'.repeat(rest / 4)}
        </span>
      )}
    </>
  )
}
