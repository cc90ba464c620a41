/*
 * Draws one staged file with its preview, name, size and tools. The parent holds both the file and
 * whether its name is being edited, so the tools only report what was asked for. The name field
 * keeps a draft of its own and hands it over on Enter or when the focus leaves.
 */
import { AudioLines, Eye, EyeOff, FileText, Film, type LucideIcon, Pencil, Trash2 } from 'lucide-react'
import { type KeyboardEvent, useRef, useState } from 'react'
import type { Attachment } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { isComposing } from '@/ui/isComposing'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'

type StagedAttachmentProps = {
  attachment: Attachment
  isEdited: boolean
  onEdit(isEdited: boolean): void
  /**
   * A change carries one property, and the parent merges it into the file.
   */
  onChange(changes: Pick<Attachment, 'name'> | Pick<Attachment, 'isSpoiler'>): void
  onRemove(): void
}

export function StagedAttachment({ attachment, isEdited, onEdit, onChange, onRemove }: StagedAttachmentProps) {
  const { t } = useTranslation()
  // A file without the mark counts as not hidden, so the first press on the spoiler tool sends
  // true.
  const { type, name, size, isSpoiler = false } = attachment
  return (
    <li className="flex w-73 max-w-[85vw] shrink-0 items-center gap-2.5 rounded-lg bg-muted p-1.5">
      <Preview attachment={attachment} />
      <div className="min-w-0 flex-1">
        {isEdited ? (
          <NameField name={name} onCommit={(text) => onChange({ name: text })} onClose={() => onEdit(false)} />
        ) : (
          <p title={name} className="truncate text-[0.8125rem]/4.5 font-semibold">
            {name}
          </p>
        )}
        {size && <p className="text-xs text-quiet">{size}</p>}
      </div>
      <div className="flex shrink-0">
        {['image', 'video'].includes(type) && (
          <Tool
            icon={isSpoiler ? Eye : EyeOff}
            label={t(isSpoiler ? 'Hapus Spoiler' : 'Tandai sebagai Spoiler')}
            onClick={() => onChange({ isSpoiler: !isSpoiler })}
          />
        )}
        <Tool icon={Pencil} label={t('Ubah Nama Lampiran')} onClick={() => onEdit(true)} />
        <Tool icon={Trash2} label={t('Hapus Lampiran')} onClick={onRemove} />
      </div>
    </li>
  )
}

const Tool = (props: { icon: LucideIcon; label: string; onClick(): void }) => (
  <IconButton {...props} size="icon-xs" iconClassName="size-3.75" className="pointer-coarse:size-9" />
)

/**
 * The endings are alternatives of a pattern that ignores case and lets a query follow:
 * "foto.JPG?w=80" is a picture, "foto.jpg.zip" is not.
 */
const hasEnding = (url: string, endings: string): boolean => new RegExp(`\\.(${endings})(\\?.*)?$`, 'i').test(url)
const isPicture = ({ type, url }: Attachment) => type === 'image' || hasEnding(url, 'jpe?g|gif|png|webp|svg')
const isFilm = ({ type, url }: Attachment) => type === 'video' || hasEnding(url, 'mp4|webm|mov')
const isSound = ({ type }: Attachment) => type === 'audio' || type === 'voice-note'

/**
 * A picture shows itself, other files an icon. The tests go by type or by the ending of the
 * address, so a file of another type that ends in ".mp4" still gets the film icon. A hidden
 * picture is blurred and slightly enlarged within a box that clips it; the SPOILER label covers
 * pictures and films alone.
 */
function Preview({ attachment }: { attachment: Attachment }) {
  const { url, isSpoiler } = attachment
  const isShown = isPicture(attachment)
  const Icon = isFilm(attachment) ? Film : isSound(attachment) ? AudioLines : FileText
  return (
    <span className="relative grid h-12 w-18 shrink-0 place-items-center overflow-hidden rounded-md bg-press text-quiet">
      {isShown ? (
        <img src={url} alt="" className={mergeClassNames('size-full object-cover', isSpoiler && 'scale-105 blur-md')} />
      ) : (
        <Icon aria-hidden className="size-5" strokeWidth={1.75} />
      )}
      {isSpoiler && (isShown || isFilm(attachment)) && (
        <span className="absolute inset-0 grid place-items-center bg-black/60 text-3xs font-bold tracking-wide text-white">SPOILER</span>
      )}
    </span>
  )
}

/**
 * The closing follows every commit, also one that hands over no name.
 */
type NameFieldProps = { name: string; onCommit(name: string): void; onClose(): void }

function NameField({ name, onCommit, onClose }: NameFieldProps) {
  const { t } = useTranslation()
  // Starts from the current name and is not reset when the prop changes while the field is open.
  const [text, setText] = useState(name)
  const isGivenUp = useRef(false) // a field that goes loses the focus as well
  // Runs on Enter, on Escape and on blur. A draft of blanks alone leaves the old name in place,
  // and " peta " is handed over as "peta".
  const commit = () => {
    if (!isGivenUp.current && text.trim()) onCommit(text.trim())
    onClose()
  }
  const onKeyDown = (event: KeyboardEvent) => {
    // While an input method is composing, Enter and Escape belong to it and must not close the
    // field.
    if (isComposing(event) || !['Enter', 'Escape'].includes(event.key)) return
    event.preventDefault()
    // Has to be set before commit, which reads it. As a ref it also holds at once for a blur that
    // follows, where state would wait for the next draw.
    isGivenUp.current = event.key === 'Escape'
    commit()
  }
  return (
    <input
      // biome-ignore lint/a11y/noAutofocus: the person has just asked to write here
      autoFocus
      value={text}
      aria-label={t('Ubah Nama Lampiran')}
      className="h-4.5 w-full min-w-0 rounded-sm bg-field text-[0.8125rem] font-semibold outline-offset-1 pointer-coarse:text-[16px]"
      onChange={(event) => setText(event.target.value)}
      onKeyDown={onKeyDown}
      onBlur={commit}
    />
  )
}
