/*
 * A text area for the channel topic with two buttons that put marks around the selection. The text
 * belongs to the parent; the ref is there only to read the selection and to set it again once the
 * marked text has been rendered.
 */
import { Bold, type LucideIcon, Sparkles } from 'lucide-react'
import { useId, useRef } from 'react'
import { IconButton } from '@/ui/IconButton'
import { Textarea } from '@/ui/Textarea'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '../texts'

/**
 * Shared by the text area and the countdown below it: a topic of 1000 characters shows 24.
 */
const limit = 1024

type Marker = { icon: LucideIcon; label: string; mark: string }

const bold: Marker = { icon: Bold, label: 'Bold', mark: '**' }
/**
 * Goes through `wrap` like the bold marker, so the sign lands on both sides of the words.
 */
const sparkles: Marker = { icon: Sparkles, label: 'Emoji / Sticker', mark: '✨' }

/** What the channel is for, with marks around the words that are selected. */
export function TopicField({ value, onChange }: { value: string; onChange(topic: string): void }) {
  const { t } = useTranslation()
  const id = useId()
  const field = useRef<HTMLTextAreaElement>(null)

  // With "rules" selected in "read rules" (5 to 10), bold gives "read **rules**" and then selects
  // 7 to 12, the word without its marks. With nothing selected, the word "text" is inserted and
  // selected, ready to be typed over.
  const wrap = (mark: string) => {
    const { selectionStart = 0, selectionEnd = 0 } = field.current ?? {}
    const inner = value.slice(selectionStart, selectionEnd) || 'text'
    onChange(value.slice(0, selectionStart) + mark + inner + mark + value.slice(selectionEnd))
    const start = selectionStart + mark.length
    setTimeout(() => {
      field.current?.focus()
      field.current?.setSelectionRange(start, start + inner.length)
    }, 10) // the new text has to stand there first
  }
  const tool = ({ icon, label, mark }: Marker) => (
    <IconButton key={label} icon={icon} label={label} size="icon-sm" onClick={() => wrap(mark)} />
  )

  return (
    <div>
      <label htmlFor={id} className={TYPOGRAPHY.LABEL_INPUT}>
        {t('Channel Topic')}
      </label>
      <div className="mb-1 flex items-center gap-0.5">
        {tool(bold)}
        <span className="flex-1" />
        {tool(sparkles)}
      </div>
      <Textarea
        id={id}
        ref={field}
        rows={4}
        maxLength={limit}
        placeholder={t('Let everyone know how to use this channel!')}
        value={value}
        onChange={({ target }) => onChange(target.value)}
      />
      <p className="mt-1 text-right text-2xs text-quiet tabular-nums">{limit - value.length}</p>
    </div>
  )
}
