import { Trash2 } from 'lucide-react'
import { type LiveValue, useLiveValue } from '@/core/liveValue'
import { CopyButton } from './CopyButton'
import { IconButton } from './IconButton'
import { useTranslation } from './texts'

/** What somebody has begun to write where they can't send it any more: to copy, or to let go. */
export function KeptWords({ title, words }: { title: string; words: LiveValue<string> }) {
  const { t } = useTranslation()
  const text = useLiveValue(words)
  if (!text) return null
  return (
    <section aria-label={title} className="flex animate-fade-in items-center gap-1 pr-1 pb-1.5 pl-3.5">
      <div className="min-w-0 flex-1 text-xs">
        <p className="text-quiet">{title}</p>
        <p className="truncate text-soft">{text}</p>
      </div>
      <CopyButton text={text} label={t('Salin')} variant="ghost" size="xs" />
      <IconButton icon={Trash2} size="icon-xs" label={t('Hapus')} onClick={() => words.write('')} />
    </section>
  )
}
